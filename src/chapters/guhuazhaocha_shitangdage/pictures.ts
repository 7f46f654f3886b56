import { attach } from '#art/figures/attach';
import { draw, figure, type Person } from '#art/figures/figure';
import { board, counter, frame as windowFrame } from '#art/furniture';
import { type IconName, icon, standing as standingIcon } from '#art/icons';
import { type Art, at, box, fade, flat, greyed, line, mirrored, oval, raised, rect, shape, times } from '#art/paint';
import { ROOM_WIDTH } from '#art/rooms';
import { hills, sky } from '#art/scenery';
import { willow } from '#art/willow';
import { backdrop, CLIPS, type Clip, pictures, piece, skeleton, standing } from '#pictures/list';
import { breathing, CAST, feels, rubbing, unarmed } from '../kinds/dragtarget/art/faces.ts';

// ------------------------------------------------------------ a long canteen in three parts that join without a seam

const TILE = 100;
const ROWS = [700, 742, 796, 862, 942, 1036, 1146, 1274, 1424, 1600];
const part = (things: Art) => [
  flat(rect(0, -150, ROOM_WIDTH, 860), fade('down', '#fff0c4', '#ffdc92')),
  times(10, (i) => flat(rect(i * TILE, 470, TILE, 200), i % 2 ? '#7fd0b8' : '#8fdac4')),
  flat(rect(0, 456, ROOM_WIDTH, 18), '#ffffff'),
  ROWS.slice(1).map((y, row) =>
    times(10, (i) => flat(rect(i * TILE, ROWS[row], TILE, y - ROWS[row]), (i + row) % 2 ? '#f7dcc0' : '#ffeeda')),
  ),
  flat(rect(0, 700, ROOM_WIDTH, 24), '#c89a78', 0.28),
  flat(rect(0, -150, ROOM_WIDTH, 266), fade('down', '#fff9ec', '#f2dcb4')),
  flat(rect(0, 110, ROOM_WIDTH, 18), fade('down', '#fff3dc', '#e4cfc4')),
  things,
];
const food = (names: IconName[], x: number, y: number) =>
  names.map((name, i) => at(x + i * 84, y, standingIcon(name, 64)));
const hatch = (x: number, words: string, color: string, dishes: IconName[]) => [
  at(x, 466, [
    box(-146, -176, 292, 176, '#ffffff', { r: 10, depth: 9 }),
    flat(rect(-130, -160, 260, 160), fade('down', '#f7a86a', '#ffd8a0')),
    box(-130, -122, 260, 10, '#fff3dc', { r: 4, depth: 4 }),
    times(3, (i) => at(-78 + i * 78, -150, icon(['cooking', 'pot-of-food', 'steaming-bowl'][i] as IconName, 58))),
  ]),
  at(x, 286, board(words, 236, 66, { color })),
  food(dishes, x - 84, 468),
];
const first = () =>
  part([
    hatch(340, '盖浇饭', '#e8604c', ['curry-rice', 'steaming-bowl', 'cooked-rice']),
    at(640, 400, board('光盘行动', 200, 64, { color: '#3fae6a' })),
    at(640, 708, counter(250, 112, { color: '#ff9a7a' })),
    food(['bento-box', 'watermelon'], 655, 594),
  ]);
const second = () =>
  part([
    hatch(560, '饺子馆', '#3f9ad8', ['dumpling', 'steaming-bowl', 'dumpling']),
    at(
      302,
      430,
      windowFrame(140, 170, {
        view: [sky('day', { y: 600, clouds: 2 }), hills(520, '#a9dfb8')],
        panes: 1,
        cross: false,
      }),
    ),
  ]);
const third = () =>
  part([
    at(
      620,
      430,
      windowFrame(250, 200, {
        view: [sky('day', { y: 600, clouds: 3 }), hills(500, '#a9dfb8'), flat(rect(0, 560, 750, 200), '#8fd07a')],
      }),
    ),
    at(300, 330, frame([])),
  ]);

/** On the wall, with or without somebody in it. */
function frame(who: Art): Art {
  return [
    box(-84, -118, 168, 236, '#c8903a', { r: 8, depth: 9 }),
    flat(rect(-70, -104, 140, 208), fade('down', '#eef4e2', '#d5e2c2')),
    line('M-60 70Q-20 40 10 66T62 58', '#a9c29a', 6),
    who,
  ];
}

const tray = () => [
  flat(rect(-353, -92, 706, 200, 36), '#7a4a3a', 0.25),
  shape(rect(-353, -104, 706, 200, 34), '#6fc0b0', { depth: 13 }),
  line(rect(-334, -86, 668, 164, 24), '#b5e8dc', 5, 0.8),
];
const stove = () => [counter(190, 92, { color: '#a9b8d0', top: '#e8eef8', doors: 2, knob: '#5a6a8a' })];
const speaker = (size: number) =>
  at(
    0,
    0,
    [
      shape(rect(-56, -36, 112, 74, 14), '#4a4a78', { depth: 8 }),
      line('M-34 -38V-54H34V-38', '#ffc83d', 7),
      [-28, 28].map((x) => [
        shape(oval(x, 4, 22), '#ffc83d', { depth: 5 }),
        flat(oval(x, 4, 13), '#3a3558'),
        flat(oval(x, 4, 5), '#ffffff'),
      ]),
      flat(rect(-14, -28, 28, 9, 4), '#7cf0ff'),
    ],
    { scale: size },
  );
const drum = () => [
  shape(mirrored('0,-34! 50,-34! 46,30 0,40'), '#e8453c', { depth: 9 }),
  times(5, (i) => line(`M${-42 + i * 21} -28L${-32 + i * 16} 34`, '#ffe27a', 4)),
  shape(oval(0, -34, 50, 17), '#fff6e3', { depth: 5 }),
];
const potted = () => [
  at(0, -104, willow(), { scale: 0.82 }),
  shape(mirrored('0,-52! 62,-52! 48,0! 0,4'), '#e88a5a', { depth: 10 }),
  box(-70, -62, 140, 24, '#f7a070', { r: 8, depth: 6 }),
];

// ------------------------------------------------------------ dancers

/** All of them in the same time, so that the line keeps step. */
const DANCE: Clip = {
  time: 1.2,
  loop: true,
  bones: {
    whole: {
      x: [0, -9, 0.6, 9, 1.2, -9],
      y: [0, 0, 0.15, -12, 0.3, 0, 0.45, -12, 0.6, 0, 0.75, -12, 0.9, 0, 1.05, -12, 1.2, 0],
      rotation: [0, -4, 0.6, 4, 1.2, -4],
    },
    head: { rotation: [0, 8, 0.6, -8, 1.2, 8] },
    armL: { rotation: [0, 118, 0.3, 96, 0.6, 30, 0.9, 52, 1.2, 118] },
    foreL: { rotation: [0, 24, 0.6, -70, 1.2, 24] },
    armR: { rotation: [0, -30, 0.3, -52, 0.6, -118, 0.9, -96, 1.2, -30] },
    foreR: { rotation: [0, 70, 0.6, -24, 1.2, 70] },
    legL: { rotation: [0, 0, 0.3, 24, 0.6, 0] },
    legR: { rotation: [0, 0, 0.6, 0, 0.9, -24, 1.2, 0] },
    tail: { rotation: [0, -14, 0.6, 14, 1.2, -14] },
  },
  slots: feels({ eyes: 'happy', brows: 'up', mouth: 'open' }),
};
const withSlot = (clip: Clip, name: string): Clip => ({ ...clip, slots: { ...clip.slots, [name]: { alpha: [0, 1] } } });
const dancer =
  (who: Person, name?: string, art?: Art, extra: Parameters<typeof attach>[3] = {}) =>
  () => {
    const doll = figure(who);
    return name && art ? attach(doll, name, art, extra) : doll;
  };
const PAINTED = unarmed(CAST.daiyu);
const painted = () => draw(figure(PAINTED), { clip: 'stand', only: ({ name }) => name !== 'shadow' && name !== 'fx' });
const SAD = { eyes: 'sad', brows: 'sad', mouth: 'sad' };
const pulls: Clip = {
  time: 1.5,
  bones: {
    whole: { y: [0, 0, 0.3, 8, 0.8, -26, 1.1, 0], rotation: [0, -5, 0.15, 5, 0.3, -5, 0.45, 5, 0.8, 0] },
    armR: { rotation: [0, -30, 0.5, -36, 0.9, -108, 1.5, -108] },
    foreR: { rotation: [0, -60, 0.9, -26] },
    handR: { rotation: [0, 96, 0.9, 142] },
    armL: { rotation: [0, 30, 0.9, 36] },
    foreL: { rotation: [0, 40, 0.9, -92] },
  },
  slots: { ...feels({ eyes: 'angry', brows: 'angry', mouth: 'teeth' }), willow: { alpha: [0, 1] } },
};
const HANDS_FULL: Clip = { ...DANCE, bones: { ...DANCE.bones, ...rubbing('high', 16, 1.2) } };

export default pictures(
  {
    'texture/note': piece(() => raised(icon('musical-note', 44))),
    'texture/part1': backdrop(first, { w: ROOM_WIDTH }),
    'texture/part2': backdrop(second, { w: ROOM_WIDTH }),
    'texture/part3': backdrop(third, { w: ROOM_WIDTH }),
    'texture/painting': piece(() => frame(at(0, 98, greyed(painted()), { scale: 0.62 }))),
    'texture/tree': standing(potted),
    'texture/stove': standing(stove),
    'texture/tray': piece(tray),
    'texture/1': piece(() => raised(icon('poultry-leg', 104))),
    'texture/2': piece(() => raised(icon('hot-beverage', 100))),
    'texture/3': piece(() => raised(icon('alarm-clock', 60))),
    'texture/4': piece(() => raised(drum())),
    'texture/5': piece(() => raised(icon('fire-extinguisher', 112))),
    'texture/yinxiang': piece(() => speaker(0.78)),
    'texture/balloon': piece(() => icon('balloon', 92)),
  },
  {
    'spine/0': skeleton(dancer(unarmed(CAST.boss10), '15', speaker(1), { on: 'torso', x: 0, y: -6, alpha: 1 }), {
      idle1: DANCE,
    }),
    'spine/1': skeleton(unarmed(CAST.butcher), { wait: breathing(CLIPS.carry.bones, SAD), idle2: DANCE }),
    'spine/2': skeleton(unarmed(CAST.courier), { wait: 'sleep', idle2: DANCE }),
    'spine/3': skeleton(
      dancer(unarmed(CAST.grandpa), '5', at(0, -8, icon('alarm-clock', 76)), { on: 'handR', alpha: 1 }),
      {
        wait: { ...CLIPS.sleep, bones: { ...CLIPS.sleep.bones, ...rubbing('hold', 2, 2.4) } },
        idle2: DANCE,
      },
    ),
    'spine/4': skeleton(dancer(unarmed(CAST.lady13), '8', at(0, 0, drum(), { scale: 0.9 }), { on: 'torso', y: 10 }), {
      wait: breathing({ ...CLIPS.carry.bones }, SAD),
      idle1: {
        ...DANCE,
        bones: {
          ...DANCE.bones,
          armL: { rotation: [0, 16, 0.15, 40, 0.3, 16, 0.6, 16, 0.75, 40, 0.9, 16] },
          foreL: { rotation: [0, -74] },
          armR: { rotation: [0, -16, 0.3, -16, 0.45, -40, 0.6, -16, 0.9, -16, 1.05, -40, 1.2, -16] },
          foreR: { rotation: [0, 74] },
        },
      },
    }),
    'spine/5': skeleton(
      dancer(unarmed(CAST.chef), 'pan', [at(0, -56, icon('fire', 86)), icon('cooking', 84)], { on: 'handR' }),
      {
        wait: withSlot(
          {
            ...CLIPS.shiver,
            time: 0.6,
            bones: {
              ...CLIPS.shiver.bones,
              whole: { x: [0, -3, 0.15, 3, 0.3, -3, 0.45, 3, 0.6, -3] },
              ...rubbing('hold', 12),
              armL: { rotation: [0, 60, 0.3, 90, 0.6, 60] },
              foreL: { rotation: [0, 30] },
            },
          },
          'pan',
        ),
        idle2: DANCE,
      },
    ),
    'spine/6': skeleton(
      dancer(PAINTED, 'willow', at(0, 0, willow(), { rotate: 8, scale: 0.8 }), { on: 'handR', behind: true }),
      { idle1: pulls, idle2: withSlot(HANDS_FULL, 'willow') },
    ),
    'spine/7': skeleton(dancer(unarmed(CAST.girl), 'balloon', at(8, -56, icon('balloon', 92)), { on: 'handR' }), {
      wait: 'cry',
      idle2: withSlot(HANDS_FULL, 'balloon'),
    }),
    'spine/painted': skeleton(PAINTED, { idle2: 'pop', idle3: 'wave' }),
  },
);
