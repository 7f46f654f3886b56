import { figure, mask, node, type Prefab, Skeleton, sprite } from '#engine';
import { heading } from '#game/kit/style';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { animation, fidgeting, looping } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { draggable, hitArea, tappable } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { darkOverlay } from '../common/transitions.ts';
import { atWork, MAP, mapWindow, toolBar } from '../kinds/choice/choice.prefab.ts';
import { level_guhuazhaocha_b_huLiJing2352 } from './level.ts';
import { CHAT } from './lines.ts';

const NAME = 'guhuazhaocha_b_huLiJing2352';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;
const HER = { x: -30, y: -240 };
const DOOR = { x: 215, y: -33 };
const WARDROBE = { x: -270, y: -40 };
const HEAD = 80;

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_b_huLiJing2352();
  const girl = figure('spine_girl', spine('girl'), { scale: 1.45 });
  const boy = figure('spine_boy', spine('boy'), { x: DOOR.x - 18, y: DOOR.y + 4, scale: 1.2 });
  const door = figure('spine_door', spine('door'), DOOR);
  const fox = figure('spine_huLi', spine('fox'), { y: -80, scale: 1.5 });
  const hers = chatBubble('qipao', '', { x: HER.x, y: 200, wrap: 300 });
  const his = chatBubble('boySays', '', { x: DOOR.x, y: 318, wrap: 280 });
  level.speakers = {
    girl: speaker(hers, fox.get(Skeleton)),
    boy: speaker(his, boy.get(Skeleton)),
  };
  const away = animation('girlFail', {
    '': { x: [0, HER.x, 0.8, -1200], y: [0, HER.y, 0.8, 1100], angle: [0, 0, 0.8, 600] },
  });
  const message = (text: string, i: number) =>
    sprite(
      `xin${i + 1}`,
      'communal2/texture/card',
      { x: i % 2 ? 26 : -26, y: 210 - i * 98, w: 330, h: 82, active: false },
      [heading('text', text, { size: 27, shrink: 300 })],
    );
  const tool = (key: string, x: number, y: number) => atWork(key, part(`tool/${key}`), { x: HER.x + x, y });

  const root1 = toolBar(level);
  const target = node('bg', MAP, [
    sprite('room', part('room')),
    mask('outside', { x: DOOR.x, y: DOOR.y + 200, w: 180, h: 400 }, [sprite('evening', part('outside'))]),
    boy,
    door,
    hitArea('doorClick', DOOR.x, 160, 180, 400),
    sprite('doorOpen', part('openDoor'), { ...DOOR, active: false }),
    sprite('yiGuiClose', part('wardrobe'), WARDROBE),
    sprite('yiGuiOpen', part('openWardrobe'), { ...WARDROBE, active: false }),
    tappable(level, hitArea('yiGuiClick', WARDROBE.x, 130, 190, 340, { active: false })),
    node('xiaohuLi', { x: HER.x, y: HER.y + 80, w: 220, h: 200 }, [fox]),
    tappable(level, hitArea('huLiJingClick', HER.x, HER.y + 150, 220, 300)),
    node('girlNode', { ...HER, w: 200, h: 420, anchor: [0.5, 0], active: false, use: [away] }, [girl]),
    figure('yanWu', spine('smoke'), { ...HER, active: false }),
    figure('yanWu2', spine('smoke'), { ...HER, active: false }),
    tool('1a', 70, HEAD),
    tool('1b', 70, HEAD),
    tool('1c', 60, HEAD - 10),
    tool('2a', 60, HEAD + 90),
    tool('3a', 70, -70),
    tool('3b', 130, HEAD),
    tool('3c', 50, -70),
    tool('4a', 90, -60),
    tool('5c', 80, 0),
    sprite('bookDrag', part('book'), { x: 190, y: -352 }),
    sprite('shouJiDrag', part('phone'), { x: 184, y: -322, use: [fidgeting()] }),
    sprite('yiFuDrag', part('clothes'), { x: WARDROBE.x, y: 120, active: false }),
    his,
    sprite('jieSuanBg', part('evening'), { active: false }),
    node('jieSuanJie', { y: -200, active: false }, [
      figure('beauty', spine('beauty'), { x: -95, scale: 1.5 }),
      figure('lover', spine('boy'), { x: 100, scale: 1.5, play: 'win' }),
    ]),
    hers,
    tappable(level, darkOverlay('daShouJiBg', { active: false })),
    sprite('daShouJiTu', part('screen'), { active: false }, [
      ...CHAT.map(message),
      node(
        'more',
        {},
        [-24, 0, 24].map((x, i) => {
          const hop = { y: [0, 0, 0.1 + i * 0.15, 0, 0.25 + i * 0.15, 10, 0.4 + i * 0.15, 0, 1.2, 0] };
          return sprite('dot', part('dot'), { x, use: [looping({ '': hop })] });
        }),
      ),
    ]),
  ]);
  for (const name of ['bookDrag', 'shouJiDrag', 'yiFuDrag']) draggable(level, target.child(name));
  level.fillWith({
    spine_girl: girl.get(Skeleton),
    spine_boy: boy.get(Skeleton),
    spine_door: door.get(Skeleton),
    spine_huLi: fox.get(Skeleton),
    root1,
    target,
  });
  return levelRoot(NAME, level, [mapWindow(target), root1]);
};
