import { figure, node, type Prefab, particles, Skeleton, sprite } from '#engine';
import { looping } from '../common/clips.ts';
import { draggable, edgeFill } from '../common/sceneParts.ts';
import { dragScene } from '../kinds/dragtarget/scene.ts';
import { level_guhuazhaocha_shitangdage } from './level.ts';

const NAME = 'guhuazhaocha_shitangdage';
const part = (name: string) => `${NAME}/texture/${name}`;
const spine = (name: string) => `${NAME}/spine/${name}`;
const SIZE = 1.02;
/** Middles of the three parts of the canteen. */
const [, SECOND, THIRD] = [0, 800, 1600];
const PARTS = [
  ['part3', THIRD],
  ['part2', SECOND],
  ['part1', 0],
] as const;
const LEADER = { x: 252, y: -392 };
const SHELF = -520;
const LINE = 10;

export const levelPrefab: Prefab = () => {
  const level = new level_guhuazhaocha_shitangdage();
  const person = (n: number, x: number, y: number, more = {}) =>
    figure(n === 6 ? 'spine_6' : `person${n}`, spine(`${n}`), { x, y, scale: SIZE, play: 'wait', ...more });
  const people = [
    person(0, LEADER.x, LEADER.y, { play: 'idle1', z: LINE }),
    person(1, -282, -140),
    person(2, -112, -140),
    person(3, 62, -140),
    person(4, SECOND - 90, -140, { slots: { 8: 0 } }),
    person(5, SECOND - 268, -338),
    person(6, THIRD + 70, -80, { play: 'idle1', active: false }),
    person(7, THIRD + 262, -22),
  ];
  const spine_n = people.map((one) => one.get(Skeleton));
  const [leader, ...guests] = people;

  const painting = { x: THIRD - 200, y: 337 };
  const inTree = { x: THIRD + 96, y: 150 };
  const canteen = node('root', {}, [
    ...PARTS.map(([name, x]) => edgeFill(part(name), x)),
    ...PARTS.map(([name, x]) => sprite(name, part(name), { x })),
    // the woman in the painting can hardly keep still
    sprite('png6', part('painting'), {
      ...painting,
      use: [
        looping({
          '': { angle: [0, -1.5, 0.3, 1.5, 0.6, -1.5], y: [0, 337, 0.15, 342, 0.3, 337, 0.45, 342, 0.6, 337] },
        }),
      ],
    }),
    sprite('tree', part('tree'), { x: THIRD + 70, y: -80 }),
    // the balloon wants to rise, and the tree pulls it back
    sprite('png7', part('balloon'), {
      ...inTree,
      use: [looping({ '': { y: [0, inTree.y, 0.7, inTree.y + 16, 0.85, inTree.y - 4, 1.6, inTree.y] } })],
    }),
    ...guests,
    sprite('5', part('stove'), { x: SECOND - 268, y: -400 }),
    draggable(
      level,
      figure('6', spine('painted'), {
        x: painting.x,
        y: painting.y - 98,
        w: 130,
        h: 310,
        anchor: [0.5, 0],
        scale: 0.62,
        active: false,
      }),
    ),
    draggable(level, sprite('7', part('balloon'), { ...inTree, active: false })),
    leader,
  ]);

  const thing = (name: string, x: number, y: number, more = {}) =>
    draggable(level, sprite(name, part(name), { x, y, ...more }));
  const lent = { opacity: 0 };
  level.fillWith({
    spine_n,
    talkers: { leader: { x: LEADER.x, y: -130, figure: spine_n[0] } },
    canteen,
  });
  return dragScene(NAME, level, [
    canteen,
    sprite('tray', part('tray'), { y: SHELF }),
    particles('notes', {
      picture: part('note'),
      x: LEADER.x - 40,
      y: LEADER.y + 130,
      rate: 2.5,
      life: [2, 2.6],
      active: false,
      speed: [230, 280],
      direction: 126,
      spread: 16,
      size: [34, 46],
      spin: [-40, 40],
    }),
    thing('3', 102, 10, lent),
    thing('yinxiang', LEADER.x, LEADER.y + 114, lent),
    thing('4', -255, SHELF, { active: false }),
    thing('1', -85, SHELF),
    thing('5', 85, SHELF, { active: false }),
    thing('2', 255, SHELF),
  ]);
};
