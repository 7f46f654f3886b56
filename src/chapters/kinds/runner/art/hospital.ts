// A hospital seen from above, and what it treats people with.
import { icon, standing } from '#art/icons';
import { at, both, box, flat, line, oval, polygon, rect, shape, times } from '#art/paint';
import { BOTTOM, TOP } from '#art/scenery';
import type { Clip } from '#pictures/list';
import { road } from './road.ts';

export const corridor = (land = ['#bfe9e2', '#93d6cc', '#6fc2b8'], edge = '#4fb0a6') =>
  road({
    ground: ['#f6fffd', '#e4f6f4', '#cfece9'],
    land,
    edge,
    on: flat(polygon(345, TOP, 405, TOP, 560, BOTTOM, 190, BOTTOM), '#bfe6ff', 0.75),
    step: 190,
    beside: [
      () => standing('potted-plant', 130),
      () => [
        box(-60, -66, 120, 30, '#ff8f7a', { r: 12 }),
        box(-54, -40, 14, 40, '#8a93b0', { r: 4, depth: 4 }),
        box(40, -40, 14, 40, '#8a93b0', { r: 4, depth: 4 }),
      ],
      () => [line('M0 0V-170M-26 0H26', '#8f9ab8', 8), at(0, -176, icon('droplet', 52))],
      () => [box(-44, -150, 88, 150, '#ffffff', { r: 10 }), at(0, -100, icon('hospital', 56))],
    ],
  });
export const LAID: Clip = {
  time: 1,
  bones: { armL: { rotation: [0, 42] }, foreL: { rotation: [0, 14] }, armR: { rotation: [0, -10] } },
  slots: { eyes: { picture: [0, 'pain'] }, brows: { picture: [0, 'sad'] }, mouth: { picture: [0, 'wavy'] } },
};
export const plaster = () => [
  shape(oval(0, 26, 30, 34), '#ffffff', { depth: 8 }),
  line('M-20 16Q0 26 20 12M-22 34Q0 44 22 30', '#d8dcea', 4),
  at(0, 26, icon('red-heart', 18)),
];
const wheels = both([flat(oval(74, -300, 13), '#4a4f6a'), flat(oval(74, 10, 13), '#4a4f6a')]);
export const bed = () => [
  wheels,
  box(-88, -336, 176, 360, '#5a9be0', { r: 22 }),
  box(-76, -318, 152, 330, '#ffffff', { r: 16 }),
  shape(rect(-54, -300, 108, 84, 26), '#cfe6ff', { depth: 9 }),
];
export const hands = () =>
  both([
    shape(rect(34, 16, 28, 60, 10), '#ffffff', { depth: 6 }),
    shape(oval(48, 14, 17, 16), '#7fe0d0', { depth: 6 }),
  ]);
export const pole = () => line('M104 20V-330H86', '#8f9ab8', 8);
export const drip = () => [
  line('M0 -44V-34', '#8f9ab8', 6),
  shape(rect(-24, -36, 48, 66, 12), '#ffffff', { depth: 5 }),
  flat(rect(-18, -8, 36, 32, 8), '#6fc8ff'),
  line('M0 30V46', '#8fd0e8', 6),
];
export const mask = () => [
  line('M-38 -6Q0 -22 38 -6', '#8f9ab8', 5),
  shape(oval(0, 4, 27, 25), '#9fe8d8', { depth: 6 }),
  line('M0 26V44', '#6fb8b0', 9),
];
export const scalpel = () => [
  at(
    0,
    0,
    [box(-9, -6, 18, 66, '#8f9ab8', { r: 7, depth: 5 }), shape('M-9 -8Q-10 -56 12 -64L9 -8Z', '#eef3ff', { depth: 5 })],
    { rotate: 38 },
  ),
];
export const tray = () => [
  flat(oval(0, 14, 96, 30), '#4a8a86', 0.35),
  shape(oval(0, 0, 88, 34), '#d8e2f0', { depth: 9 }),
  flat(oval(0, -2, 68, 22), '#f4f8ff'),
];
/** A bandage: the end hangs loose. */
export const roll = () => [
  shape('M-4 40H44Q52 40 52 32V24H0Z', '#f4efe6', { depth: 4 }),
  line('M26 28V38M38 27V38', '#d8d2c8', 2),
  shape(rect(-34, -32, 68, 66, 30), '#ffffff', { depth: 8 }),
  times(3, (i) => line(`M${-28 + i * 3} ${-10 + i * 15}Q0 ${-2 + i * 15} ${28 - i * 3} ${-10 + i * 15}`, '#d8d2c8', 3)),
  flat(oval(0, -22, 20, 8), '#e8e0d4'),
  flat(oval(0, -22, 8, 3.4), '#b8aea0'),
];
/** A face under a wet sheet, with slices of cucumber. */
export const faceMask = () => [
  shape(oval(0, 0, 44, 50), '#ffcfae', { depth: 8 }),
  shape(oval(0, 2, 38, 43), '#f6fbff', { depth: 5 }),
  both([shape(oval(16, -8, 12), '#7fc95a', { depth: 4 }), flat(oval(16, -8, 8), '#d4f2a8')]),
  flat(polygon(-5, 14, 5, 14, 0, 4), '#d8e6f2'),
  flat(oval(0, 26, 13, 5), '#ff8a8f'),
  shape('M-44 -18Q-40 -56 0 -56Q40 -56 44 -18Q20 -40 0 -40Q-20 -40 -44 -18Z', '#ff9ec0', { depth: 6 }),
];
