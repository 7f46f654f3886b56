// What drivers do to somebody who sticks paper on their faces. Each drawing fills much of the screen.
import { puppet } from '#art/figures/props';
import { icon } from '#art/icons';
import { type Art, at, clear, fade, flat, line, oval, rect, ring, shape, soft } from '#art/paint';
import type { Clip } from '#pictures/list';

export const slapping = () =>
  puppet({
    flash: { art: icon('collision', 660), alpha: 0 },
    hand: { art: icon('raised-hand-light', 520) },
    star1: { art: icon('glowing-star', 90), x: -190, y: -150, alpha: 0 },
    star2: { art: icon('glowing-star', 120), x: 200, y: -180, alpha: 0 },
    star3: { art: icon('dizzy', 110), x: 170, y: 190, alpha: 0 },
  });
const TEA = '#f0cda2';
const stars = (turn: number) => ({
  rotation: [0.3, 0, 1.4, turn],
  scaleX: [0.3, 0.2, 0.5, 1.1, 1.3, 0.9],
  scaleY: [0.3, 0.2, 0.5, 1.1, 1.3, 0.9],
});
const shown = { alpha: [0.28, 0, 0.34, 1, 1.15, 1, 1.45, 0] };
/** From far away to very near. */
export const ATTACK: Clip = {
  time: 1.5,
  bones: {
    hand: {
      x: [0, 620, 0.2, 380, 0.3, 0, 0.7, -20, 1, -640],
      y: [0, 60, 0.2, -40, 0.3, 0, 0.7, 12, 1, 60],
      rotation: [0, 50, 0.2, 64, 0.3, -8, 0.7, -12, 1, -70],
      scaleX: [0, 0.8, 0.2, 0.9, 0.3, 1.25, 0.4, 1.1, 0.7, 1.12, 1, 0.8],
      scaleY: [0, 0.8, 0.2, 0.9, 0.3, 1.15, 0.4, 1.1, 0.7, 1.12, 1, 0.8],
    },
    flash: { scaleX: [0.28, 0.3, 0.42, 1.15, 0.8, 1], scaleY: [0.28, 0.3, 0.42, 1.15, 0.8, 1] },
    star1: stars(-90),
    star2: stars(120),
    star3: stars(60),
  },
  slots: { flash: { alpha: [0.28, 0, 0.32, 1, 0.7, 0.9, 0.95, 0] }, star1: shown, star2: shown, star3: shown },
};

const pearl = (x: number, y: number, r: number): Art =>
  at(x, y, [shape(oval(0, 0, r), '#5a2f2a', { depth: 5 }), flat(oval(-r * 0.3, -r * 0.35, r * 0.25), '#ffffff', 0.7)]);
const runs = (x: number, length: number, w: number) => flat(rect(x - w / 2, 0, w, length, w / 2), TEA);
/** Bubble tea, all over the glass. */
export const splat = (): Art => [
  soft(
    [
      [
        [0, 0, 118, 92],
        [-92, -34, 58, 48],
        [88, -42, 64, 50],
        [-70, 44, 66, 48],
        [84, 36, 62, 52],
        [10, -76, 62, 40],
      ].map(([x, y, rx, ry]) => flat(oval(x, y, rx, ry), TEA)),
      runs(-86, 176, 34),
      runs(-22, 138, 30),
      runs(50, 214, 38),
      runs(108, 128, 26),
    ],
    { depth: 12, shine: 0.9 },
  ),
  line('M-104 -56Q-84 -78 -56 -74M-20 -94Q8 -106 34 -98', '#ffffff', 10, 0.75),
  pearl(-46, -22, 21),
  pearl(34, 10, 23),
  pearl(-8, 46, 18),
  pearl(74, -44, 17),
  pearl(51, 190, 14),
];
export const drop = (): Art => [
  soft([flat(oval(0, 0, 50, 44), TEA), runs(-10, 104, 26), runs(22, 66, 20)], { depth: 9, shine: 0.9 }),
  line('M-28 -18Q-18 -30 -4 -30', '#ffffff', 7, 0.8),
  pearl(8, 4, 17),
];
export const rocket = (): Art => at(0, 0, icon('rocket', 260), { rotate: -45 });
export const blast = (): Art => [
  flat(oval(0, 0, 380), fade('glow', clear('#fff3b0', 0.95), clear('#ff9a3c', 0))),
  ring(9, at(0, -214, flat(oval(0, 0, 84), '#fff0e0', 0.85))),
  ring(9, at(60, -190, shape(oval(0, 0, 70), '#ffd9c0', { depth: 12 }))),
  icon('collision', 560),
];
