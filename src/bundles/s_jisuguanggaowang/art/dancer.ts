// 大哥, who dances for the dealer, and what becomes of him when the great move begins.
import { attach } from '#art/figures/attach';
import { mood } from '#art/figures/clips';
import { draw, type Figure, figure, type Person } from '#art/figures/figure';
import { type Art, at, clear, fade, flat, floorShadow, GOLD, light, line, oval, rect, ring, shape } from '#art/paint';
import type { Clip } from '#pictures/list';

const face = { hair: { style: 'curls', color: '#4a2f3a' }, moustache: { color: '#4a2f3a' } } as const;
export const DANCER: Person = {
  build: 'man',
  man: true,
  skin: 'tan',
  wear: {
    ...face,
    trousers: { color: '#fff6ec' },
    jacket: { color: '#ff5fa0', inner: '#ffe27a', cut: 'open' },
    pearls: { color: GOLD },
    shades: {},
    shoes: { cut: 'sneaker', color: '#3fb8e8' },
  },
};
export const HERO: Person = {
  ...DANCER,
  wear: {
    ...face,
    trousers: { color: '#6a3fe0' },
    shirt: { color: '#8a5fff', print: 'star', sleeve: 'long' },
    mask: { color: GOLD },
    gloves: { color: '#ffffff' },
    cape: { color: '#ff4f5e' },
    shoes: { cut: 'boot', color: '#ff4f5e' },
  },
};

export const DANCE: Record<string, Clip> = {
  dageIdle: {
    time: 1.04,
    loop: true,
    bones: {
      whole: { rotation: [0, -2, 0.52, 2, 1.04, -2] },
      hips: { x: [0, -4, 0.52, 4, 1.04, -4] },
      head: { rotation: [0, 4, 0.26, -2, 0.52, -4, 0.78, 2, 1.04, 4] },
      armL: { rotation: [0, 30, 0.52, 18, 1.04, 30] },
      foreL: { rotation: [0, -60, 0.52, -84, 1.04, -60] },
      armR: { rotation: [0, -18, 0.52, -30, 1.04, -18] },
      foreR: { rotation: [0, 84, 0.52, 60, 1.04, 84] },
    },
    slots: mood('open', 'up', 'smile'),
  },
  dageJump: {
    time: 0.52,
    loop: true,
    bones: {
      whole: { y: [0, 0, 0.13, -34, 0.26, 0, 0.39, -34, 0.52, 0], rotation: [0, -8, 0.26, 8, 0.52, -8] },
      shadow: { scaleX: [0, 1, 0.13, 0.7, 0.26, 1, 0.39, 0.7, 0.52, 1] },
      head: { rotation: [0, 10, 0.26, -10, 0.52, 10] },
      armL: { rotation: [0, 150, 0.26, 60, 0.52, 150] },
      foreL: { rotation: [0, 10, 0.26, 60, 0.52, 10] },
      armR: { rotation: [0, -60, 0.26, -150, 0.52, -60] },
      foreR: { rotation: [0, -60, 0.26, -10, 0.52, -60] },
      legL: { rotation: [0, 4, 0.26, 26, 0.52, 4] },
      legR: { rotation: [0, -26, 0.26, -4, 0.52, -26] },
    },
    slots: mood('happy', 'up', 'open'),
  },
};

/** He flies over the street, flyers in both hands. */
export function cardHero(): Figure {
  const doll = figure(HERO);
  const light = at(0, -150, [
    flat(oval(0, 0, 230), fade('glow', clear('#fff0a0', 0.95), clear('#ffd84a', 0))),
    ring(14, flat('M0 0L-15 -232H15Z', fade('down', clear('#fff6c8', 0), clear('#fff6c8', 0.75)))),
  ]);
  return attach(doll, 'light', light, { behind: true, alpha: 1, y: 0 });
}
const turn = (low: number, high: number) => [0, low, 0.1, high, 0.2, low, 0.4, low];
const later = (low: number, high: number) => [0, low, 0.2, low, 0.3, high, 0.4, low];
export const DEALING: Record<string, Clip> = {
  fan: {
    time: 0.43,
    bones: {
      whole: {
        rotation: [0, -360, 0.34, 14, 0.43, 0],
        scaleX: [0, 0.6, 0.34, 1.12, 0.43, 1],
        scaleY: [0, 0.6, 0.34, 1.12, 0.43, 1],
      },
      light: { scaleX: [0, 0.1, 0.43, 1], scaleY: [0, 0.1, 0.43, 1] },
    },
    slots: mood('happy', 'up', 'open'),
  },
  faka: {
    time: 0.4,
    loop: true,
    bones: {
      whole: { y: [0, 0, 0.1, -8, 0.2, 0, 0.3, -8, 0.4, 0] },
      light: { rotation: [0, 0, 0.4, 25.714] },
      armL: { rotation: turn(28, 84) },
      foreL: { rotation: turn(-96, -10) },
      armR: { rotation: later(-28, -84) },
      foreR: { rotation: later(96, 10) },
      head: { rotation: [0, 5, 0.2, -5, 0.4, 5] },
    },
    slots: mood('angry', 'up', 'teeth'),
  },
};

/** His smiling soul. */
export function soul(): Art {
  const doll = figure({ ...DANCER, wear: { ...DANCER.wear, wings: { color: '#ffffff' } } });
  return [
    flat(oval(0, -180, 190, 240), fade('glow', clear('#ffc53d', 0.95), clear('#ffb020', 0.5), clear('#ffb020', 0))),
    at(0, 0, draw({ ...doll, slots: doll.slots.filter(({ name }) => name !== 'shadow') }, { clip: 'wave' }), {
      alpha: 0.86,
    }),
    line(oval(0, -356, 50, 14), GOLD, 11),
    line(oval(0, -358, 50, 14), light(GOLD, 0.6), 4),
  ];
}

export const speaker = (): Art => [
  floorShadow(170, { h: 34 }),
  shape(rect(-62, -186, 124, 186, 18), '#5a4a90', { depth: 14 }),
  flat(rect(-50, -174, 100, 162, 12), '#40346e'),
  [
    [-134, 27],
    [-60, 42],
  ].map(([y, r]) => [
    shape(oval(0, y, r), '#ffb84a', { depth: 6 }),
    flat(oval(0, y, r * 0.78), '#2f2650'),
    shape(oval(0, y, r * 0.42), '#8a7fc8', { depth: 4 }),
  ]),
];
