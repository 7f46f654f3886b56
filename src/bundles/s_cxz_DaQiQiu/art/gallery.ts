import { counter, curtain, garland, shelf } from '#art/furniture';
import {
  type Art,
  at,
  dark,
  fade,
  flat,
  glow,
  light,
  line,
  oval,
  polygon,
  raised,
  rect,
  ring,
  shape,
  times,
} from '#art/paint';
import { onTablets, ROOM_WIDTH, roomWall } from '#art/rooms';
import { BOTTOM, pair, TOP, vignette } from '#art/scenery';
import { STAR } from '#art/signs';
import { FACE, WHEEL } from '../places.ts';

const w = ROOM_WIDTH;
const GOLD = '#ffc83d';
const COUNTER = 1086;

/** Prizes on both sides, the wheel hangs between them. */
export const gallery = (): Art => [
  roomWall('wallpaper', '#2f8f9e', { y: COUNTER, size: 84, skirting: '' }),
  at(w / 2, 600, glow(520, { color: '#ffe9a8', strength: 0.5 })),
  onTablets([
    pair(318, (x) =>
      at(x, 336, shelf(230, 150, [['teddy-bear', 'wrapped-gift']], { color: '#e8a04f', shadow: false })),
    ),
    pair(330, (x) => at(x, 1070, shelf(220, 170, [['rocket', 'game-die']], { color: '#e8a04f', shadow: false }))),
    pair(440, (x) => at(x, 700, shelf(170, 330, [['panda'], ['unicorn']], { color: '#e8a04f', shadow: false }))),
    at(375, -20, curtain(1040, 210, { color: '#e8453c', gap: 1.1 })),
    garland([-130, 118], [880, 118], { sag: 40 }),
  ]),
  flat(rect(0, COUNTER - 10, w, 40), fade('down', '#1d0c3a00', '#1d0c3a66')),
  at(
    w / 2,
    BOTTOM + 40,
    counter(w + 60, BOTTOM + 40 - COUNTER, { color: '#f0574f', top: '#ffe2a8', doors: 5, knob: '' }),
  ),
  flat(rect(0, TOP, w, 120), fade('down', '#3a0f4a88', '#3a0f4a00')),
  vignette('#5a2f8a', { w, strength: 0.35 }),
];

/** Turns; (0, 0) is its hub. */
export function wheel(): Art {
  const R = WHEEL.radius;
  const sector = (i: number) => {
    const [a, b] = [i, i + 1].map((k) => (k * Math.PI) / 8);
    return flat(
      polygon(0, 0, R * 1.02 * Math.cos(a), R * 1.02 * Math.sin(a), R * 1.02 * Math.cos(b), R * 1.02 * Math.sin(b)),
      i % 2 ? '#fff3d6' : '#ffd3a0',
    );
  };
  return [
    flat(oval(8, 18, R + 26), '#1d0c3a', 0.3),
    shape(oval(0, 0, R + 24), '#9a4fd8', { depth: 12 }),
    shape(oval(0, 0, R + 6), GOLD, { depth: 5 }),
    flat(oval(0, 0, R), '#fff3d6'),
    times(16, sector),
    ring(24, [flat(oval(0, -R - 15, 11), '#ffb84d', 0.5), flat(oval(0, -R - 15, 6.5), '#fffbe0')]),
    [225, 150, 78].map((r) => line(oval(0, 0, r), '#e8a860', 3, 0.35)),
    flat(oval(0, 0, R), fade('glow', '#ffffff00', '#ffffff00', '#8a3a1a30')),
  ];
}
/** The hostess looks out of the hub. */
export const hub = (): Art => [
  shape(oval(0, 0, 62), GOLD, { depth: 7 }),
  flat(oval(0, 0, 52), fade('glow', '#7a4fd0', '#4a2a9a')),
  ring(8, at(0, -57, flat(STAR, '#ffffff', 0.9), { scale: 0.07 })),
  flat(oval(0, FACE.h * 0.36, 40, 12), '#2a1460', 0.4),
];

export const crosshair = (): Art => [
  line(oval(0, 0, 44), '#ffffff', 13),
  line('M0 -64V-26M0 64V26M-64 0H-26M64 0H26', '#ffffff', 13),
  line(oval(0, 0, 44), '#e8253c', 7),
  line('M0 -64V-26M0 64V26M-64 0H-26M64 0H26', '#e8253c', 7),
  flat(oval(0, 0, 7), '#ffffff'),
  flat(oval(0, 0, 4.5), '#e8253c'),
];

/** A cork gun that leans away from the viewer; (0, 0) is its muzzle. */
export function gun(): Art {
  const red = '#ff5a4f';
  const wood = '#c9824a';
  return at(
    0,
    0,
    raised([
      shape('M-20 176Q-24 250 -44 322Q-40 346 0 346Q40 346 44 322Q24 250 20 176Z', wood, { depth: 12 }),
      shape(rect(-27, 84, 54, 128, 18), red, { depth: 12 }),
      shape(rect(-17, 12, 34, 92, 8), light('#5c8fe8', 0.1), { depth: 8 }),
      [34, 58].map((y) => shape(rect(-20, y, 40, 11, 5), GOLD, { depth: 3 })),
      shape(rect(-23, 0, 46, 22, 8), GOLD, { depth: 5 }),
      flat(oval(0, 5, 13, 5), dark(wood, 0.5)),
      at(0, 146, shape(STAR, GOLD, { depth: 7 }), { scale: 0.36 }),
      shape(rect(-5, 78, 10, 18, 5), '#fff6e3', { depth: 3 }),
    ]),
    { rotate: -28 },
  );
}
export const cork = (): Art => [
  shape('M-17 -14Q-16 4 -12 17Q0 24 12 17Q16 4 17 -14Z', '#c47a3e', { depth: 6 }),
  line('M-9 2h4M3 8h5M-4 14h3M8 -3h2', '#8a4f28', 2.6, 0.6),
  flat(oval(0, -14, 17, 7), '#f0bd86'),
  flat(oval(0, -14, 11, 4), '#e0a468'),
];
export const flash = (): Art => [
  flat(oval(0, 0, 46), fade('glow', '#ffffff', '#ffe27acc', '#ffb84d00')),
  ring(8, flat('M-6 -16L0 -48L6 -16Z', '#fff3b8')),
];
/** On the bullet counter. */
export const corks = (): Art => raised([at(-13, 3, cork(), { rotate: -14 }), at(12, 1, cork(), { rotate: 12 })]);
