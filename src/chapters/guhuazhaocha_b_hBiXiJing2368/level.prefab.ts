import { clip, figure, type Node, node, type Prefab, Skeleton, sprite } from '#engine';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { animation, clips, looping } from '../common/clips.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { draggable, hitArea, tappable } from '../common/sceneParts.ts';
import { speaker } from '../common/speaker.ts';
import { darkOverlay } from '../common/transitions.ts';
import { atWork, MAP, mapWindow, toolBar } from '../kinds/choice/choice.prefab.ts';
import { level_guhuazhaocha_b_hBiXiJing2368 } from './level.ts';

const NAME = 'guhuazhaocha_b_hBiXiJing2368';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;
const FLOOR = -250;
const NEW = 160;

const shaking = [0, 0, 0.1, -5, 0.2, 5, 0.3, -4, 0.42, 4, 0.55, -2, 0.67, 0];

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_b_hBiXiJing2368();
  const owner = figure('spine_girl', spine('owner'), { x: -170, y: FLOOR, scale: 1.5 });
  const spirit = figure('spine_bingXiang', spine('spirit'), { scale: 1.5 });
  const change = figure('spine_bianShen', spine('change'), { y: FLOOR, active: false });
  const friend = figure('friend', spine('friend'), { scale: 1.5 });
  const thrownOut = sprite('biXiang', part('oldFridge'), { y: -90, angle: 8 });
  const newFridge = sprite('biXiangNew', part('newFridge'), {
    x: NEW,
    y: -60,
    active: false,
    use: [animation('ani_bXshake', { '': { angle: shaking } })],
  });
  const bubble = (name: string) => chatBubble(name, '', { wrap: 300 });
  const says: Record<string, [Node, Node]> = {
    owner: [bubble('ownerSays'), owner],
    old: [bubble('oldSays'), thrownOut],
    spirit: [bubble('qipao'), spirit],
    new: [bubble('newSays'), friend],
    alarm: [bubble('alarmSays'), newFridge],
  };

  level.speakers = Object.fromEntries(
    Object.entries(says).map(([who, [tip, one]]) => [who, speaker(tip, one.tryGet(Skeleton) ?? one)]),
  );
  const spiritNode = node('biXiangNode', { y: FLOOR, active: false }, [
    sprite('saoDiRobOn', part('robot'), { active: false }),
    spirit,
  ]);
  const moves = clips({
    ani_shake: clip({ tracks: { '': { angle: shaking } } }),
    fly: clip({ tracks: { '': { x: [0, -120, 0.9, 760], y: [0, FLOOR, 0.9, 700], angle: [0, 0, 0.9, -500] } } }),
  });
  spiritNode.add(moves);

  const preBg = node('preBg', {}, [
    sprite('home', part('home')),
    sprite('biXiangOld', part('oldFridge'), { x: NEW, y: -60 }),
    newFridge,
    owner,
  ]);
  const root1 = toolBar(level);
  const target = node('bg', MAP, [
    preBg,
    node('bg2', { active: false }, [
      sprite('street', part('street')),
      thrownOut,
      hitArea('biXiangSC', 0, -160, 320, 420),
    ]),
    hitArea('bingXiangClick', 0, -90, 230, 380, { active: false }),
    change,
    figure('yanWu', spine('smoke'), { x: NEW, y: FLOOR, active: false }),
    node('saoDiRobOnNan', { x: NEW, y: FLOOR, active: false }, [
      sprite('saoDiR', part('robot'), { active: false }),
      friend,
    ]),
    spiritNode,
    node('saoDiRobOnWai', { x: -120, y: FLOOR, active: false }, [
      sprite('robot', part('robot')),
      ...['han1', 'han2', 'han3'].map((name) => sprite(name, part('sweat'), { active: false })),
    ]),
    sprite('guangDian', part('spark'), { x: 20, y: 60, active: false }),
    sprite('redDeng', part('siren'), { x: NEW, y: 170, active: false }),
    atWork('5b', part('tool/5b'), { x: 100, y: 190, turn: 6, move: 4 }),
    sprite('uPanDrag', part('usb'), { x: -235, y: -350, active: false }, [
      sprite('lamp', part('lamp'), { x: -36, y: 16, use: [looping({ '': { opacity: [0, 0, 0.3, 255, 0.6, 0] } })] }),
    ]),
    sprite('saoDiRobDrag', part('robot'), { x: 235, y: -350, active: false }),
    ...Object.values(says).map(([tip]) => tip),
  ]);
  for (const name of ['uPanDrag', 'saoDiRobDrag']) draggable(level, target.child(name));
  tappable(level, target.child('bingXiangClick'));
  const heiTu = darkOverlay('heiTu', { active: false });
  level.fillWith({
    spine_girl: owner.get(Skeleton),
    spine_bingXiang: spirit.get(Skeleton),
    spine_bianShen: change.get(Skeleton),
    preBg,
    root1,
    target,
    heiTu,
  });
  return levelRoot(NAME, level, [mapWindow(target), root1, heiTu]);
};
