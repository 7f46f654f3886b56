// Big words and bursts of the fight.
import { splash } from '#art/carwash';
import { grow } from '#art/figures/clips';
import { puppet } from '#art/figures/props';
import { icon } from '#art/icons';
import {
  type Art,
  at,
  both,
  fade,
  flat,
  label,
  line,
  mirrored,
  oval,
  polygon,
  rect,
  ring,
  shape,
  times,
} from '#art/paint';
import { cloud } from '#art/scenery';
import { glitter, STAR } from '#art/signs';
import type { Clip } from '#pictures/list';

const word = (text: string, size: number, edge: string, ink = '#ffffff') =>
  label(text, size, { color: ink, edge, edgeWidth: size * 0.16 });
const show = (...alpha: number[]) => ({ alpha });
const star = (size: number, color = '#ffd23f') =>
  at(0, 0, shape(STAR, color, { depth: 10, shine: 0.9 }), { scale: size / 96 });

// ---------------------------------------------------------------- before the fight

export const ready = () =>
  puppet({
    splash: { art: splash(430) },
    v: { art: word('V', 230, '#154c8c', '#7fd8ff'), x: -78, y: -14 },
    s: { art: word('S', 230, '#8e1b20', '#ffd23d'), x: 84, y: 18 },
    steady: { art: word('准备', 150, '#154c8c'), alpha: 0 },
    go: { art: word('开喷！', 190, '#a3201f', '#ffe27a'), alpha: 0 },
  });
const vs = { v: show(0, 1), s: show(0, 1), steady: show(0, 0), go: show(0, 0) };
export const READY: Record<string, Clip> = {
  vs_go: {
    time: 1.17,
    bones: {
      v: { x: [0, -620, 0.3, 26, 0.42, 0], rotation: [0, -30, 0.3, 8, 0.42, 0] },
      s: { x: [0, 620, 0.3, -26, 0.42, 0], rotation: [0, 30, 0.3, -8, 0.42, 0] },
      splash: grow(0, 0, 0.28, 0, 0.42, 1.15, 0.6, 1),
      whole: grow(0, 1, 0.3, 1, 0.36, 1.16, 0.5, 0.96, 0.62, 1),
    },
    slots: { ...vs, splash: show(0, 0, 0.28, 0, 0.29, 1) },
    events: [[0.3, 'clash']],
  },
  vs_idle: {
    time: 0.9,
    loop: true,
    bones: { whole: grow(0, 1, 0.45, 1.05, 0.9, 1), splash: { rotation: [0, 0, 0.45, 4, 0.9, 0] } },
    slots: { ...vs, splash: show(0, 1) },
  },
  readygo: {
    time: 1.77,
    bones: {
      steady: grow(0, 0, 0.16, 1.2, 0.26, 1, 0.8, 0.94, 0.92, 0),
      go: grow(0, 0, 0.92, 0, 1.08, 1.25, 1.2, 1, 1.6, 1.04, 1.77, 1.7),
      splash: grow(0, 0, 0.92, 0, 1.1, 1.3, 1.3, 1.15),
    },
    slots: {
      v: show(0, 0),
      s: show(0, 0),
      steady: show(0, 1, 0.86, 1, 0.92, 0),
      go: show(0, 0, 0.91, 0, 0.92, 1, 1.6, 1, 1.77, 0),
      splash: show(0, 0, 0.91, 0, 0.92, 1, 1.5, 1, 1.7, 0),
    },
    events: [[0.95, 'go']],
  },
};

// ---------------------------------------------------------------- after it

const leaf = shape('M0 0Q34 -14 62 6Q30 26 0 0Z', '#ffc83d', { depth: 5 });
const laurel = both(
  times(7, (i) => {
    const angle = 36 + i * 22;
    const [x, y] = [Math.sin((angle * Math.PI) / 180) * 196, Math.cos((angle * Math.PI) / 180) * 150];
    return at(x, y, leaf, { rotate: -angle - 12 });
  }),
);
const ribbon = (color: string, edge: string): Art => [
  both(shape('M150 -20H292L262 26L292 72H150Z', edge, { depth: 8 })),
  shape(mirrored('0,-62 120,-60 206,-50! 206,58! 120,50 0,48'), color, { depth: 12 }),
];
export const verdict = () =>
  puppet({
    rays: { art: ring(12, flat(polygon(0, 0, -32, -330, 32, -330), fade('down', '#fff3b000', '#ffe27ac0'))) },
    laurel: { art: laurel },
    ribbon: { art: ribbon('#ff6b5e', '#b82b2b'), y: 20 },
    cup: { art: icon('trophy', 170), y: -124 },
    win: { art: word('胜利', 118, '#8e1b20', '#ffe27a'), y: 16 },
    star1: { art: star(84), x: -164, y: -130 },
    star2: { art: star(84), x: 164, y: -130 },
    cloud: { art: cloud(250, '#b9c0dc'), y: -130, alpha: 0 },
    rain: {
      art: times(7, (i) => line(`M${i * 30 - 84} ${(i % 2) * 20}l-8 34`, '#7cc8ff', 8)),
      y: -84,
      alpha: 0,
    },
    ribbonFail: { art: ribbon('#7f8fc0', '#55618f'), y: 20, alpha: 0 },
    fail: { art: word('惜败', 118, '#3a4468'), y: 16, alpha: 0 },
  });
const WON = ['rays', 'laurel', 'ribbon', 'cup', 'win', 'star1', 'star2'];
const LOST = ['cloud', 'rain', 'ribbonFail', 'fail'];
const only = (shown: string[], hidden: string[]): Clip['slots'] => ({
  ...Object.fromEntries(shown.map((name) => [name, show(0, 1)])),
  ...Object.fromEntries(hidden.map((name) => [name, show(0, 0)])),
});
const pop = (from: number, size = 1) =>
  grow(0, 0, from, 0, from + 0.16, size * 1.25, from + 0.28, size * 0.94, from + 0.38, size);
export const VERDICT: Record<string, Clip> = {
  win: {
    time: 1.27,
    bones: {
      ribbon: pop(0),
      win: pop(0.16),
      laurel: pop(0.1),
      cup: { ...pop(0.4), y: [0, 60, 0.4, 60, 0.56, -18, 0.7, 0] },
      star1: { ...pop(0.6), rotation: [0, -160, 0.9, -14] },
      star2: { ...pop(0.74), rotation: [0, 160, 1.04, 14] },
      rays: { ...grow(0, 0, 0.4, 0, 0.7, 1), rotation: [0, 0, 1.27, 25] },
    },
    slots: only(WON, LOST),
  },
  win_idle: {
    time: 2,
    loop: true,
    bones: {
      cup: { y: [0, 0, 1, -10, 2, 0] },
      star1: { rotation: [0, -14, 1, -2, 2, -14] },
      star2: { rotation: [0, 14, 1, 2, 2, 14] },
      rays: { rotation: [0, 25, 2, 55] },
    },
    slots: only(WON, LOST),
  },
  fail: {
    time: 1.6,
    bones: {
      ribbonFail: { y: [0, -700, 0.4, 14, 0.5, -12, 0.62, 0] },
      fail: { y: [0, -700, 0.4, 14, 0.5, -12, 0.62, 0], rotation: [0, 0, 0.8, 0, 1, 5, 1.1, 3] },
      cloud: { x: [0, 480, 0.6, 480, 1.1, 0] },
      rain: { y: [0, 0, 1.2, 0, 1.6, 16] },
    },
    slots: { ...only(LOST, WON), rain: show(0, 0, 1.1, 0, 1.2, 1) },
  },
  fail_idle: {
    time: 0.5,
    loop: true,
    bones: { fail: { rotation: [0, 3] }, rain: { y: [0, 0, 0.5, 16] }, cloud: { y: [0, 0, 0.25, -3, 0.5, 0] } },
    slots: { ...only(LOST, WON), rain: show(0, 0.4, 0.15, 1, 0.4, 1, 0.5, 0.4) },
  },
};

// ---------------------------------------------------------------- round the hero

const STREAKS = [-96, -62, -24, 20, 58, 94];
/** Whirling water during fast taps. */
export const frenzy = () =>
  puppet({
    glow: { art: flat(oval(0, 0, 150, 190), fade('glow', '#8fe4ffd0', '#8fe4ff70', '#8fe4ff00')), y: -150 },
    ring: { art: [line(oval(0, 0, 130, 34), '#8fdcff', 16, 0.9), line(oval(0, -3, 130, 34), '#ffffff', 5)], y: -24 },
    ring2: { art: [line(oval(0, 0, 104, 26), '#6fd0ff', 12, 0.8), line(oval(0, -2, 104, 26), '#ffffff', 4)], y: -60 },
    ...Object.fromEntries(
      STREAKS.map((x, i) => [
        `streak${i}`,
        { art: flat(rect(-5, -46, 10, 92, 5), fade('down', '#ffffff00', '#ffffff', '#6fd0ff')), x, y: -40 },
      ]),
    ),
  });
export const FRENZY: Clip = {
  time: 0.6,
  loop: true,
  bones: {
    glow: grow(0, 1, 0.3, 1.12, 0.6, 1),
    ring: { ...grow(0, 0.9, 0.3, 1.12, 0.6, 0.9), rotation: [0, -5, 0.3, 5, 0.6, -5] },
    ring2: { ...grow(0, 1.15, 0.3, 0.9, 0.6, 1.15), y: [0, 0, 0.3, -40, 0.6, 0], rotation: [0, 6, 0.3, -6, 0.6, 6] },
    ...Object.fromEntries(
      STREAKS.map((_, i) => {
        const start = (i * 0.17) % 0.4;
        return [`streak${i}`, { y: [0, 0, start, 0, start + 0.2, -260] }];
      }),
    ),
  },
  slots: Object.fromEntries(
    STREAKS.map((_, i) => {
      const start = (i * 0.17) % 0.4;
      return [`streak${i}`, show(0, 0, start, 0, start + 0.06, 0.9, start + 0.2, 0)];
    }),
  ),
};

/** Light behind a new weapon. */
export const blaze = () =>
  puppet({
    flash: { art: flat(oval(0, 0, 190), fade('glow', '#ffffff', '#fff3b0c0', '#ffe27a00')), y: -180 },
    ring: { art: line(oval(0, 0, 120), '#fff3b0', 14), y: -180 },
    ...Object.fromEntries(times8((i) => [`star${i}`, { art: i % 2 ? star(64) : at(0, 0, glitter(70)), y: -180 }])),
  });
function times8<T>(make: (i: number) => T): T[] {
  return Array.from({ length: 8 }, (_, i) => make(i));
}
export const BLAZE: Clip = {
  time: 1.1,
  bones: {
    flash: grow(0, 0, 0.4, 1.5, 0.6, 1.3, 1.1, 0),
    ring: grow(0, 0.1, 0.45, 0.3, 1, 2.6),
    ...Object.fromEntries(
      times8((i) => {
        const [x, y] = [Math.cos((i * Math.PI) / 4) * 240, Math.sin((i * Math.PI) / 4) * 230];
        return [
          `star${i}`,
          {
            x: [0, 0, 0.4, 0, 1, x],
            y: [0, 0, 0.4, 0, 1, y],
            rotation: [0, 0, 1.1, x],
            ...grow(0, 0, 0.4, 0, 0.6, 1.2, 1.1, 0),
          },
        ];
      }),
    ),
  },
  slots: { ring: show(0, 0, 0.45, 1, 0.7, 0.9, 1, 0) },
};

/** Pressed onto the win popup. */
export const stamp = (text: string, color: string) =>
  at(
    0,
    0,
    [
      flat(oval(0, 0, 74), '#ffffff', 0.85),
      line(oval(0, 0, 70), color, 7),
      line(oval(0, 0, 58), color, 3),
      label(text, 54, { color }),
    ],
    { rotate: -14 },
  );
