import { splat } from '#art/carwash';
import { grow } from '#art/figures/clips';
import { puppet } from '#art/figures/props';
import { icon } from '#art/icons';
import { at, fade, flat, line, oval, shape, soft } from '#art/paint';
import { dust } from '#art/signs';
import type { Clip } from '#pictures/list';

/** (0, 0) is the end of its cord. */
export const lamp = () =>
  puppet({
    light: { y: 40, art: flat(oval(0, 0, 150), fade('glow', '#fff3b0d0', '#ffe08a60', '#ffe08a00')) },
    cord: { art: line('M0 -160V0', '#5b4a60', 5) },
    bulb: { on: 'cord', art: at(0, 40, icon('light-bulb', 74), { rotate: 180 }) },
    stump: { on: 'cord', alpha: 0, art: [shape('M-15 -4H15V22L8 32L2 20L-6 34L-15 22Z', '#8a93ad', { depth: 5 })] },
    flash: { y: 40, alpha: 0, art: icon('collision', 170) },
    bits: {
      y: 40,
      alpha: 0,
      art: [-70, -40, -8, 30, 64].map((x, i) => flat(`M${x} ${i * 9}l14 6l-8 18Z`, i % 2 ? '#fff3b0' : '#d5efff')),
    },
  });
const off: Clip['slots'] = { light: { alpha: [0, 0] }, bulb: { alpha: [0, 0] }, stump: { alpha: [0, 1] } };
const swing = { rotation: [0, -4, 1.2, 4, 2.4, -4] };
export const LAMP: Record<string, Clip> = {
  idle: {
    time: 2.4,
    loop: true,
    bones: { cord: swing },
    slots: { light: { alpha: [0, 1, 0.8, 0.9, 0.9, 0.3, 1, 1, 2.4, 1] } },
  },
  go: {
    time: 1.1,
    bones: {
      bulb: { ...grow(0, 1, 0.35, 1.4), x: [0, 0, 0.08, -4, 0.16, 4, 0.24, -4, 0.35, 0] },
      flash: grow(0, 0.2, 0.35, 0.2, 0.5, 1.3, 0.7, 1.5),
      bits: { y: [0, 0, 0.4, 0, 0.55, -20, 1.1, 460], rotation: [0, 0, 1.1, 60], scaleX: [0, 0.4, 0.4, 0.4, 1.1, 2] },
      cord: { rotation: [0, 0, 0.4, 0, 0.6, 16, 0.9, -10, 1.1, 0] },
    },
    slots: {
      light: { alpha: [0, 1, 0.1, 0.2, 0.2, 1, 0.3, 0.2, 0.38, 1, 0.4, 0] },
      bulb: { alpha: [0, 1, 0.39, 1, 0.4, 0] },
      stump: { alpha: [0, 0, 0.39, 0, 0.4, 1] },
      flash: { alpha: [0, 0, 0.37, 0, 0.4, 1, 0.55, 1, 0.75, 0] },
      bits: { alpha: [0, 0, 0.39, 0, 0.4, 1, 0.9, 1, 1.1, 0] },
    },
  },
  dark: { time: 2.4, loop: true, bones: { cord: swing }, slots: off },
};

export const explosion = () =>
  puppet({
    soot: {
      art: [
        [-90, 20, 1.2],
        [80, 30, 1.3],
        [-50, -60, 1.1],
        [60, -70, 1.2],
        [0, -10, 1.5],
      ].map(([x, y, s]) => at(x, y, dust(150), { scale: s })),
    },
    bang: { art: icon('collision', 330) },
    stars: {
      art: [
        [-150, -90, -20],
        [150, -110, 20],
        [170, 60, 10],
        [-170, 70, -10],
        [0, -170, 0],
      ].map(([x, y, r]) => at(x, y, icon('star', 62), { rotate: r })),
    },
  });
export const BANG: Clip = {
  time: 1.1,
  bones: {
    bang: { ...grow(0, 0.2, 0.12, 1.25, 0.3, 1.05, 0.5, 1.15), rotation: [0, -14, 0.5, 8] },
    stars: { ...grow(0, 0.3, 0.3, 1.1, 1.1, 1.5), rotation: [0, 0, 1.1, 30] },
    soot: { ...grow(0, 0.2, 0.35, 1.1, 1.1, 1.5), y: [0, 0, 1.1, -60] },
  },
  slots: {
    bang: { alpha: [0, 1, 0.45, 1, 0.6, 0] },
    stars: { alpha: [0, 1, 0.7, 1, 1, 0] },
    soot: { alpha: [0, 1, 0.6, 1, 1.1, 0] },
  },
};

const GOO = ['#7fc83a', '#93d94e', '#6db92e'];
const blot = (r: number, i: number) => soft(flat(splat(r), GOO[i % 3]), { depth: 10, shine: 0.9 });
/** Green goo on the screen. */
export const greenSplash = () =>
  puppet({
    a: { x: -160, y: -330, art: blot(200, 0) },
    b: { x: 190, y: -120, art: at(0, 0, blot(190, 1), { rotate: 60 }) },
    c: { x: -120, y: 170, art: at(0, 0, blot(170, 2), { rotate: 130 }) },
    d: { x: 170, y: 360, art: at(0, 0, blot(150, 0), { rotate: 200 }) },
  });
const land = (time: number) => ({
  ...grow(0, 0, time, 0, time + 0.12, 1.2, time + 0.2, 1),
  y: [0, 0, time + 0.3, 0, 1.8, 90],
});
const slide = { alpha: [0, 1, 1.3, 1, 1.8, 0] };
export const SPLASH: Clip = {
  time: 1.8,
  bones: { a: land(0), b: land(0.1), c: land(0.22), d: land(0.32) },
  slots: { a: slide, b: slide, c: slide, d: slide },
};
