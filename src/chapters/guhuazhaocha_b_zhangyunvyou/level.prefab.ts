import { figure, mask, node, type Prefab, Skeleton, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { bright } from '#game/kit/style';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { animation } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { draggable, hitArea, slidable } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { atWork, flyingTool, toolBar } from '../kinds/choice/choice.prefab.ts';
import { level_guhuazhaocha_b_zhangyunvyou } from './level.ts';

const NAME = 'guhuazhaocha_b_zhangyunvyou';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;
const tool = (key: string) => part(`tool/${key}`);
/** Places of the girl, the door and the toilet. */
const HER = { x: -140, y: -205 };
const DOOR = { x: 205, y: -33 };
const TOILET = { x: -302, y: -33 };
const HEAD = 110;

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_b_zhangyunvyou();
  const girl = figure('spine_girl', spine('girl'), { scale: 1.5, active: false });
  const boy = figure('spine_boy', spine('boy'), { x: DOOR.x - 20, y: DOOR.y + 4, scale: 1.22, play: 'idle' });
  const octopus = figure('octopus', spine('octopus'));
  const effect = (name: string, picture: string, y = HER.y) =>
    figure(name, spine(picture), { x: HER.x, y, active: false });
  const furnace = effect('spine_lu', 'furnace');
  const light = effect('spine_efx', 'flash');
  const smoke = effect('spine_yanwu', 'smoke');
  const fist = effect('spine_fist', 'fist', HER.y + 300);
  const hers = chatBubble('tip0', '', { wrap: 300 });
  const his = chatBubble('tip1', '', { wrap: 280 });
  const hearts = animation('fly', {
    '': {
      x: [0, DOOR.x, 1, HER.x],
      y: [0, 200, 1, 120],
      scale: [0, 0.3, 1, 1.6],
      opacity: [0, 255, 0.8, 255, 1.1, 0],
    },
  });

  const node_gl = node('node_gl', HER, [girl]);
  level.speakers = {
    girl: speaker(hers, octopus.get(Skeleton)),
    boy: speaker(his, boy.get(Skeleton)),
  };
  const drag_new_shoe = draggable(level, sprite('drag_new_shoe', part('boots'), { x: -265, y: -150, active: false }));
  const toiletDoor = slidable(
    level,
    'right',
    // its place is that of its right edge, which needn't go farther than the door is wide
    sprite('drag_door', part('toiletDoor'), { x: TOILET.x + 69, y: TOILET.y, anchor: [1, 0] }),
    { sign: { x: -69, y: 84 } },
  );

  const shoes = sprite('shoes', part('shoes'));
  const root1 = toolBar(level);
  const target = node('target', {}, [
    sprite('room', part('room'), { use: [new CoverScreen()] }),
    mask('corridor', { x: DOOR.x, y: DOOR.y + 200, w: 180, h: 400 }, [sprite('outside', part('outside'))]),
    node('door_cs1', { ...TOILET, active: false }, [sprite('inside', part('toilet'))]),
    node('door_cs2', TOILET),
    hitArea('matong', TOILET.x, TOILET.y + 70, 130, 160),
    toiletDoor,
    boy,
    sprite('door1', part('door'), DOOR),
    sprite('door2', part('openDoor'), { ...DOOR, active: false }),
    sprite('coat', part('coat'), { x: 50, y: 176 }),
    sprite('contact_1', part('furnace'), { x: 30, y: -140 }),
    node_gl,
    furnace,
    smoke,
    light,
    fist,
    hitArea('contact_2', HER.x, HER.y + 230, 220, 420),
    // shoes count anywhere on her, not only at her feet, but a tap on the boots beside her puts none on
    hitArea('contact_3', HER.x, HER.y + 200, 130, 480, { active: false }),
    atWork('1a', part('trowel'), { x: HER.x + 20, y: HEAD, move: 40 }),
    atWork('1b', tool('1b'), { x: HER.x + 80, y: HEAD - 10, move: 6, turn: 4 }),
    atWork('2a', tool('2a'), { x: HER.x + 100, y: HEAD + 50, move: 10, turn: 30 }),
    atWork('2b', tool('2b'), { x: HER.x + 130, y: HEAD + 60, move: 6, turn: 10 }),
    atWork('3a', tool('3a'), { x: HER.x + 50, y: HEAD - 50, move: 8, turn: 8 }),
    atWork('4a', part('jars'), { x: HER.x, y: HEAD - 150, move: 3, turn: 5 }),
    atWork('4c', tool('4c'), { x: HER.x + 90, y: HEAD - 110, move: 26, turn: 36 }),
    node('drag_shoe', { x: 290, y: -180, w: 140, h: 110 }, [shoes]),
    sprite('drag_book', part('book'), { x: -60, y: -345 }, [
      bright('title', '变人大法', 0x8e1b20, { size: 25, y: 12, wrap: 60, line: 28 }),
    ]),
    node('drag_1', { x: 252, y: -345, w: 190, h: 190 }, [octopus]),
    sprite('drag_coat', part('coat'), { x: 50, y: 176, opacity: 0 }),
    drag_new_shoe,
    sprite('single', part('hearts'), { active: false, use: [hearts] }),
    node('win', { y: -190, active: false }, [
      sprite('heart', part('heart'), { y: 250 }),
      figure('lover', spine('boy'), { x: 95, scale: 1.55, play: 'she' }),
      figure('beauty', spine('beauty'), { x: -95, scale: 1.55 }),
    ]),
    flyingTool(),
  ]);
  for (const name of ['drag_1', 'drag_book', 'drag_coat', 'drag_shoe']) draggable(level, target.child(name));
  level.fillWith({
    spine_girl: girl.get(Skeleton),
    octopus: octopus.get(Skeleton),
    spine_lu: furnace.get(Skeleton),
    spine_efx: light.get(Skeleton),
    spine_yanwu: smoke.get(Skeleton),
    spine_fist: fist.get(Skeleton),
    spine_boy: boy.get(Skeleton),
    node_gl,
    drag_new_shoe,
    shoes,
    root1,
    target,
  });
  return levelRoot(NAME, level, [target, root1, hers, his]);
};
