// The water guns, each grander than the one before. They lean like the one in the player's hand: the muzzle lies at
// MUZZLE, seen from the middle of the grip.
import { icon } from './icons.ts';
import {
  type Art,
  at,
  dark,
  fade,
  flat,
  GOLD,
  light,
  line,
  outline,
  oval,
  polygon,
  raised,
  rect,
  ring,
  shape,
  times,
} from './paint.ts';

export const MUZZLE: [number, number] = [-170, -250];
const LENGTH = Math.hypot(...MUZZLE);
const LEAN = (Math.atan2(-MUZZLE[1], -MUZZLE[0]) * 180) / Math.PI;

/** Drawn level, pointing to the left: the muzzle at x = -LENGTH, the barrel's axis at y = 0. */
const hold = (art: Art) => at(0, 0, raised(art), { rotate: LEAN });

const grip = (color: string, x = 40) => [
  line(`M${x - 62} 40Q${x - 66} 108 ${x - 4} 104`, dark(color, 0.25), 13),
  shape(outline(`${x - 52},44! ${x - 40},44! ${x - 34},84 ${x - 46},88`), '#fff3dc', { depth: 5 }),
  shape(outline(`${x - 24},30! ${x + 54},30! ${x + 78},150 ${x + 66},172 ${x + 18},172 ${x + 4},154`), color, {
    over: times(4, (i) => line(`M${x - 10 + i * 6} ${74 + i * 24}H${x + 90}`, dark(color, 0.3), 6, 0.5)),
  }),
];
const nozzle = (color: string, w = 30, long = 46) => [
  shape(rect(-LENGTH, -w / 2, long + 12, w, 7), color),
  shape(rect(-LENGTH + long, -w * 0.9, 26, w * 1.8, 9), dark(color, 0.15)),
];
const barrel = (x: number, h: number, color: string, over?: Art, to = 130) =>
  shape(rect(x, -h / 2, to - x, h, h * 0.42), color, { depth: 14, over });
const water = fade('down', '#c8f4ff', '#4cb8f8');
const tank = (x: number, y: number, w: number, h: number, cap: string) => [
  shape(rect(x, y, w, h, Math.min(w, h) * 0.45), water, {
    over: [
      flat(rect(x, y, w, h * 0.3), '#ffffff', 0.5),
      flat(oval(x + w * 0.3, y + h * 0.6, 7), '#ffffff', 0.7),
      flat(oval(x + w * 0.6, y + h * 0.7, 5), '#ffffff', 0.7),
    ],
  }),
  shape(rect(x + w - 16, y + h * 0.2, 30, h * 0.6, 8), cap),
];
const bands = (xs: number[], h: number, color: string) => xs.map((x) => flat(rect(x, -h / 2, 16, h), color));

export const GUNS = {
  gun1: () => hold([grip('#ff5f7e'), nozzle('#ff5f7e'), barrel(-236, 84, '#7fd64a')]),
  gun2: () =>
    hold([
      tank(-70, -128, 150, 92, '#ffb020'),
      grip('#2f6fd0'),
      nozzle('#ffb020'),
      barrel(-240, 84, '#4aa8ff', bands([-190, -160], 84, '#ffffff')),
    ]),
  gun3: () =>
    hold([
      tank(-40, -138, 170, 104, '#e8453c'),
      grip('#5a3f9a', 60),
      nozzle('#ffd23d', 38),
      barrel(-240, 92, '#ff8a3c', line('M-230 -18H120', '#fff3dc', 9, 0.8)),
      shape(rect(-190, 20, 110, 46, 18), '#5a3f9a', {
        over: times(4, (i) => line(`M${-172 + i * 24} 10V80`, '#40297a', 7, 0.6)),
      }),
    ]),
  gun4: () =>
    hold([
      line('M120 10Q206 30 186 104T100 150', '#e8453c', 20),
      grip('#3a4468'),
      shape(rect(-LENGTH, -11, 220, 22, 8), '#d5dcec'),
      shape(rect(-LENGTH, -19, 40, 38, 8), '#ffc83d'),
      barrel(-130, 88, '#5a6a9a', [flat(rect(-140, 8, 300, 40), '#3a4468'), line('M-100 -18H110', '#ffffff', 8, 0.5)]),
      at(60, -64, [
        shape(oval(0, 0, 36), '#f4f7ff'),
        line('M0 2L16 -14', '#e8453c', 7),
        line('M-20 8A22 22 0 1 1 20 8', '#5a6a9a', 4),
      ]),
    ]),
  gun5: () =>
    hold([
      tank(-30, -150, 150, 84, '#ff5fae'),
      grip('#ff5fae', 56),
      [-34, 30].map((y) =>
        at(0, y, [
          shape(rect(-LENGTH + (y > 0 ? 22 : 0), -16, 130, 32, 9), '#ffd23d'),
          shape(rect(-220, -28, 330, 56, 24), '#a15bf2', { over: line('M-200 -10H90', '#ffffff', 7, 0.6) }),
        ]),
      ),
      bands([-130, 10], 116, '#ffd23d').map((band) => at(0, -2, band)),
      at(84, -2, icon('star', 62)),
    ]),
  gun6: () =>
    hold([
      shape(outline('60,-30! 190,-110! 150,-10!'), '#ff5a6e'),
      shape(outline('70,20! 176,70! 130,0!'), '#ff5a6e'),
      grip('#2a9ad8', 40),
      shape(rect(-LENGTH, -12, 130, 24, 9), '#ffffff'),
      [-246, -214, -182].map((x, i) =>
        shape(rect(x, -34 - i * 7, 15, 68 + i * 14, 7), ['#7bf0ff', '#4cc8ff', '#2f9af0'][i]),
      ),
      shape(outline('-160,-34 -60,-64 70,-60 150,0 70,58 -60,56 -160,34'), '#f1f4ff', {
        depth: 16,
        over: flat(rect(-200, 24, 400, 60), '#8ea4e8'),
      }),
      at(-14, -6, [
        shape(oval(0, 0, 46), '#3a4aa8'),
        shape(oval(0, 0, 36), water, { shine: 1 }),
        flat(oval(-12, -14, 10, 7), '#ffffff'),
      ]),
    ]),
  gun7: () =>
    hold([
      tank(-40, -150, 170, 104, '#e8283f'),
      grip('#d8203a', 56),
      shape(polygon(-LENGTH, -22, -LENGTH + 76, -46, -LENGTH + 76, 46, -LENGTH, 22), '#e8283f'),
      barrel(-236, 104, GOLD, [
        line('M-226 -24H120', '#fff6d0', 10),
        times(6, (i) => at(-186 + i * 52, 16, flat('M0 -17L15 0L0 17L-15 0Z', i % 2 ? '#ffffff' : '#e8283f', 0.95))),
      ]),
      at(134, 0, ring(8, at(0, -36, shape(outline('-11,10! 0,-34! 11,10!'), light(GOLD, 0.3), { depth: 4 })))),
      at(134, 0, shape(oval(0, 0, 42), '#e8283f')),
      at(134, 0, icon('gem-stone', 56), { rotate: -LEAN }),
      at(44, -178, icon('crown', 104)),
    ]),
} satisfies Record<string, () => string>;

const GLOVE = '#ffd94a';
const finger = (x: number, y: number, long: number, rotate = 0) =>
  at(x, y, shape(rect(-16, -16, long + 18, 32, 16), GLOVE, { depth: 7 }), { rotate });
/** The hero's hand in its rubber glove, for any of the guns: what is seen behind the gun, and what lies over it. */
export const palm = () =>
  at(
    0,
    0,
    [
      shape(outline('150,52! 620,20! 640,210! 150,146!'), '#fff3dc', { depth: 14 }),
      shape(outline('78,48 118,30 168,46 172,100 168,152 116,164 78,140'), GLOVE, { depth: 12 }),
      shape(rect(158, 36, 40, 128, 18), '#ffb52e', { depth: 9 }),
    ],
    { rotate: LEAN },
  );
export const fingers = () =>
  at(
    0,
    0,
    [
      finger(-6, 62, 52, 8),
      [0, 1, 2].map((i) => finger(36 + i * 6, 92 + i * 27, 48 - i * 4, 4)),
      at(142, 44, shape(outline('18,22 -10,20 -62,4 -74,-8 -62,-20 -6,-14 24,-2'), GLOVE, { depth: 8 })),
    ],
    { rotate: LEAN },
  );
