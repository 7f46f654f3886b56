import { clip, figure, type Node, node, type Prefab, Skeleton, sprite } from '#engine';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { atWork, MAP, mapWindow, toolBar } from '../choice/choice.prefab.ts';
import { acting, clips } from '../common/clips.ts';
import { darkSheet } from '../common/curtains.ts';
import { levelRoot } from '../common/level.prefab.ts';
import { draggable, place, tappable } from '../common/pieces.ts';
import { speaker } from '../common/speaker.ts';
import { level_guhuazhaocha_b_hBiXiJing2368 } from './level.ts';

const NAME = 'guhuazhaocha_b_hBiXiJing2368';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;
const FLOOR = -250;
const NEW = 160;

const shaking = [0, 0, 0.1, -5, 0.2, 5, 0.3, -4, 0.42, 4, 0.55, -2, 0.67, 0];

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_b_hBiXiJing2368();
  const owner = figure('spine_girl', spine('owner'), { x: 190, y: FLOOR, scale: 1.5 });
  const spirit = figure('spine_bingXiang', spine('spirit'), { scale: 1.5 });
  const change = figure('spine_bianShen', spine('change'), { y: FLOOR, active: false });
  const bubble = (name: string, x: number, y: number, lean = 0) => chatBubble(name, '', { x, y, lean, wrap: 300 });
  const says: Record<string, Node> = {
    owner: bubble('ownerSays', 190, 220, -90),
    old: bubble('oldSays', 0, 100),
    spirit: bubble('qipao', 0, 475),
    new: bubble('newSays', NEW, 230, -60),
    alarm: bubble('alarmSays', NEW, 230, -60),
  };
  const speaks: Record<string, Skeleton | undefined> = {
    owner: owner.get(Skeleton)!,
    spirit: spirit.get(Skeleton)!,
  };

  level.spine_girl = owner.get(Skeleton)!;
  level.spine_bingXiang = spirit.get(Skeleton)!;
  level.spine_bianShen = change.get(Skeleton)!;
  level.speakers = Object.fromEntries(Object.entries(says).map(([who, tip]) => [who, speaker(tip, speaks[who])]));
  const spiritNode = node('biXiangNode', { y: FLOOR, active: false }, [
    sprite('saoDiRobOn', part('robot'), { active: false }),
    spirit,
    says.spirit,
  ]);
  const moves = clips({
    ani_shake: clip({ tracks: { '': { angle: shaking } } }),
    fly: clip({ tracks: { '': { x: [0, -120, 0.9, 760], y: [0, FLOOR, 0.9, 700], angle: [0, 0, 0.9, -500] } } }),
  });
  spiritNode.add(moves);

  level.preBg = node('preBg', {}, [
    sprite('home', part('home')),
    sprite('biXiangOld', part('oldFridge'), { x: -150, y: -60 }),
    sprite('biXiangNew', part('newFridge'), {
      ...{ x: NEW, y: -60, active: false, use: [acting('ani_bXshake', { '': { angle: shaking } })] },
    }),
    owner,
  ]);
  level.root1 = toolBar(level);
  level.target = node('bg', MAP, [
    level.preBg,
    node('bg2', { active: false }, [
      sprite('street', part('street')),
      sprite('biXiang', part('oldFridge'), { y: -90, angle: 8 }),
      place('biXiangSC', 0, -160, 320, 420),
    ]),
    place('bingXiangClick', 0, -90, 230, 380),
    change,
    figure('yanWu', spine('smoke'), { x: NEW, y: FLOOR, active: false }),
    node('saoDiRobOnNan', { x: NEW, y: FLOOR, active: false }, [
      sprite('saoDiR', part('robot'), { active: false }),
      figure('friend', spine('friend'), { scale: 1.5 }),
    ]),
    spiritNode,
    node('saoDiRobOnWai', { x: -120, y: FLOOR, active: false }, [
      sprite('robot', part('robot')),
      ...['han1', 'han2', 'han3'].map((name) => sprite(name, part('sweat'), { active: false })),
    ]),
    sprite('guangDian', part('spark'), { x: 20, y: 60, active: false }),
    sprite('redDeng', part('siren'), { x: NEW, y: 170, active: false }),
    atWork('5b', part('tool/5b'), { x: 100, y: 190, turn: 6, move: 4 }),
    sprite('uPanDrag', part('usb'), { x: -235, y: -350, active: false }),
    sprite('saoDiRobDrag', part('robot'), { x: 235, y: -350, active: false }),
    says.owner,
    says.old,
    says.new,
    says.alarm,
  ]);
  for (const name of ['uPanDrag', 'saoDiRobDrag']) draggable(level, level.target.child(name)!);
  tappable(level, level.target.child('bingXiangClick')!);
  level.heiTu = darkSheet('heiTu', { active: false });
  return levelRoot(NAME, level, [mapWindow(level.target), level.root1, level.heiTu]);
};
