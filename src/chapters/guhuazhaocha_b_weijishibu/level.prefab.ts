import { figure, node, type Prefab, Skeleton, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { animation } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { speaker } from '../common/speaker.ts';
import { flyingTool, toolBar } from '../kinds/choice/choice.prefab.ts';
import { level_guhuazhaocha_b_weijishibu } from './level.ts';

const NAME = 'guhuazhaocha_b_weijishibu';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;
const HIM = { x: -195, y: -230 };
const DOOR = { x: 180, y: -33 };

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_b_weijishibu();
  const flight = animation('fly', { '': { x: [0, HIM.x, 1, -700], y: [0, HIM.y, 1, 500], angle: [0, 0, 1, 400] } });
  const boy = figure('spine_boy', spine('boy'), { ...HIM, scale: 1.35, use: [flight] }, [
    sprite('penquan1', part('burp'), { x: 130, y: 215, active: false }),
  ]);
  const girl = figure('spine_girl', spine('girl'), { x: DOOR.x - 50, y: DOOR.y + 4, scale: 1.15 });
  const pest = figure('spine_oldman', spine('pest'), { x: DOOR.x + 42, y: DOOR.y + 14, scale: 0.94 });
  const rattle = animation('rattle', { '': { x: [0, DOOR.x, 0.05, DOOR.x + 5, 0.1, DOOR.x - 4, 0.16, DOOR.x] } });
  const his = chatBubble('tip1', '', { x: HIM.x, y: 250, wrap: 330 });
  const hers = chatBubble('tip2', '', { x: DOOR.x - 60, y: 306, wrap: 270 });

  const door1 = sprite('door1', part('door'), { ...DOOR, use: [rattle] });
  level.speakers = {
    boy: speaker(his, boy.get(Skeleton)),
    girl: speaker(hers, girl.get(Skeleton)),
  };
  const root1 = toolBar(level, true);
  const target = node('target', {}, [
    sprite('flat', part('flat'), { use: [new CoverScreen()] }),
    sprite('outside', part('outside'), { x: DOOR.x, y: DOOR.y + 200 }),
    pest,
    girl,
    door1,
    sprite('door2', part('openDoor'), { ...DOOR, active: false }),
    node('douqi1', { ...HIM, scale: 1.35, active: false }, [sprite('flames', part('aura'), { y: 170, opacity: 190 })]),
    boy,
    figure('efx_hand', spine('hand'), { active: false }),
    sprite('win', part('burst'), { active: false, use: [new CoverScreen()] }),
    node('single', { y: -190, active: false }, [
      figure('beaten', spine('pest'), { x: 345, y: 430, scale: 0.75, angle: 60, play: 'beaten' }),
      figure('fan', spine('girl'), { x: -235, scale: 1.3, play: 'cheer' }),
      figure('champion', spine('champion'), { x: 0, scale: 1.75 }),
    ]),
    flyingTool(),
  ]);
  level.fillWith({
    spine_boy: boy.get(Skeleton),
    spine_girl: girl.get(Skeleton),
    spine_oldman: pest.get(Skeleton),
    door1,
    root1,
    target,
  });
  return levelRoot(NAME, level, [target, root1, his, hers]);
};
