import { icon } from '#art/icons';
import { at, both, clear, dark, fade, flat, floorShadow, GOLD, line, oval, rect, shape } from '#art/paint';
import { TUBES } from '../items/tubes.ts';

const TEAL = '#1fb3a4';
const ORANGE = '#ff9a3d';

/** As tall as two heroes: boots, a boiler of a chest, and beside it a tower of six tubes, one for each lane. */
export const mecha = () => [
  floorShadow(210),
  both([
    shape(rect(14, -62, 34, 50, 12), dark(TEAL, 0.25), { depth: 7 }),
    shape('M8 0V-16Q10 -28 32 -28T62 -14V0Z', ORANGE, { depth: 8 }),
  ]),
  shape(rect(-92, -156, 34, 76, 17), ORANGE, { depth: 8 }),
  at(-76, -74, shape(oval(0, 0, 20), dark(TEAL, 0.15), { depth: 7 })),
  shape(rect(-64, -176, 128, 122, 36), TEAL, {
    depth: 13,
    over: [flat(rect(-70, -92, 140, 14), '#fff3dc', 0.85), flat(oval(-34, -160, 20, 8), '#ffffff', 0.35)],
  }),
  at(-4, -128, [flat(oval(0, 0, 27), '#fff3dc'), icon('droplet', 40)]),
  at(0, -214, icon('robot', 104)),
  shape(rect(60, -326, 62, 330, 20), ORANGE, { depth: 9, over: [flat(rect(60, -206, 62, 10), '#fff3dc', 0.85)] }),
  shape(rect(52, -148, 30, 34, 12), dark(TEAL, 0.15), { depth: 6 }),
  TUBES.map(({ x, y }) => [flat(oval(x, -y, 17), '#fff3dc'), flat(oval(x, -y, 13), '#3a2a5a')]),
];
export const muzzleLight = () => [
  flat(oval(0, 0, 26), fade('glow', '#ffffff', clear('#ffe27a', 0.85), clear('#ff9a3d', 0))),
  flat(oval(0, 0, 8), '#ffffff'),
];
export const missile = () => [
  at(-30, 0, flat('M4 -9Q-34 -6 -40 0Q-34 6 4 9Z', fade('right', clear('#ffe27a', 0), '#ffb020'))),
  shape('M-28 -9H8Q24 -7 30 0Q24 7 8 9H-28Z', '#ffffff', { depth: 5 }),
  flat('M8 -9Q24 -7 30 0Q24 7 8 9Z', '#ff5a4e'),
  shape('M-30 -9L-38 -17H-22L-12 -9ZM-30 9L-38 17H-22L-12 9Z', '#3f9aff', { depth: 3 }),
  line('M-20 -4H4', GOLD, 3),
];
export const waterJet = () => [
  flat('M-36 0Q-8 -11 8 -9A9.5 9.5 0 0 1 8 9Q-8 11 -36 0Z', '#3aa8f8'),
  flat('M-24 0Q-4 -7 8 -6A6 6 0 0 1 8 6Q-4 7 -24 0Z', '#bdebff'),
  flat(oval(9, -2, 3.6), '#ffffff'),
];
