import { figure, node, type Prefab, Skeleton, sprite } from '#engine';
import { draggable } from '../common/pieces.ts';
import { dragScene } from '../dragtarget/scene.ts';
import { level_guhuazhaocha_shitangdage } from './level.ts';

const NAME = 'guhuazhaocha_shitangdage';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;
const SIZE = 0.82;
/** Middles of the three parts of the canteen. */
const [, SECOND, THIRD] = [0, 800, 1600];
const LEADER = { x: 252, y: -392 };
const SHELF = -520;
const LINE = 10;

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_shitangdage();
  const person = (n: number, x: number, y: number, more = {}) =>
    figure(n === 6 ? 'spine_6' : `person${n}`, spine(`${n}`), { x, y, scale: SIZE, play: 'wait', ...more });
  const people = [
    person(0, LEADER.x, LEADER.y, { play: 'idle1', z: LINE }),
    person(1, -290, -70),
    person(2, -135, -70),
    person(3, 40, -70),
    person(4, SECOND - 90, -70, { slots: { 8: 0 } }),
    person(5, SECOND - 268, -338),
    person(6, THIRD + 70, -80, { play: 'idle1', active: false }),
    person(7, THIRD + 262, -22),
  ];
  level.spine_n = people.map((one) => one.get(Skeleton)!);
  level.mouths = { leader: { x: LEADER.x, y: -130, figure: level.spine_n[0] } };
  const [leader, ...guests] = people;

  const painting = { x: THIRD - 200, y: 337 };
  const inTree = { x: THIRD + 96, y: 150 };
  level.canteen = node('root', {}, [
    sprite('part3', part('part3'), { x: THIRD }),
    sprite('part2', part('part2'), { x: SECOND }),
    sprite('part1', part('part1')),
    sprite('png6', part('painting'), painting),
    sprite('tree', part('tree'), { x: THIRD + 70, y: -80 }),
    sprite('png7', part('balloon'), inTree),
    ...guests,
    sprite('5', part('stove'), { x: SECOND - 268, y: -400 }),
    draggable(
      level,
      figure('6', spine('painted'), {
        ...{ x: painting.x, y: painting.y - 98, w: 130, h: 310, anchor: [0.5, 0], scale: 0.62, active: false },
      }),
    ),
    draggable(level, sprite('7', part('balloon'), { ...inTree, active: false })),
    leader,
  ]);

  const thing = (name: string, x: number, y: number, more = {}) =>
    draggable(level, sprite(name, part(name), { x, y, ...more }));
  const lent = { opacity: 0 };
  return dragScene(NAME, level, [
    level.canteen,
    sprite('tray', part('tray'), { y: SHELF }),
    thing('3', 72, 50, lent),
    thing('yinxiang', LEADER.x, LEADER.y + 92, lent),
    thing('4', -255, SHELF),
    thing('1', -85, SHELF),
    thing('5', 85, SHELF),
    thing('2', 255, SHELF),
  ]);
};
