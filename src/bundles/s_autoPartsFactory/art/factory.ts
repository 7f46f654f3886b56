import { icon } from '#art/icons';
import {
  type Art,
  at,
  box,
  clipped,
  dark,
  fade,
  flat,
  glow,
  HEIGHT,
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
import { ROOM_WIDTH } from '#art/rooms';
import { BOTTOM, TOP, vignette } from '#art/scenery';
import { FLOOR } from '../places.ts';

const WALL = '#4a63b8';
const STEEL = '#8a93c8';
const AMBER = '#ffc02e';
const NIGHT = '#2c2358';
const w = ROOM_WIDTH;
const GROUND = HEIGHT / 2 - FLOOR;

/** Slanting stripes that fill a box; x, y = its upper left corner. */
const hazard = (x: number, y: number, width: number, height: number): Art =>
  clipped(rect(x, y, width, height, height * 0.2), [
    flat(rect(x, y, width, height), AMBER),
    times(Math.ceil(width / (height * 1.8)) + 1, (i) => {
      const left = x + i * height * 1.8;
      return flat(
        polygon(left, y + height, left + height * 0.9, y + height, left + height * 1.8, y, left + height * 0.9, y),
        NIGHT,
      );
    }),
    flat(rect(x, y, width, height * 0.25), '#ffffff', 0.25),
  ]);
const bolt = (x: number, y: number) => at(x, y, shape(oval(0, 0, 8), '#c9cfe6', { depth: 4 }));
/** Pale, so that the parts in the bin stand out. */
const cog = (x: number, y: number, r: number, color: string): Art =>
  at(x, y, [
    ring(10, flat(rect(-r * 0.14, -r * 1.18, r * 0.28, r * 0.4, r * 0.06), color)),
    flat(oval(0, 0, r), color),
    flat(oval(0, 0, r * 0.62), WALL),
    ring(5, flat(rect(-r * 0.08, -r * 0.66, r * 0.16, r * 0.66), color)),
    flat(oval(0, 0, r * 0.24), color),
  ]);
const window = (x: number): Art =>
  at(x, 330, [
    flat(rect(-92, -66, 184, 132, 18), dark(WALL, 0.3)),
    flat(rect(-84, -58, 168, 116, 12), fade('down', '#9fe0ff', '#d8f6ff')),
    clipped(rect(-84, -58, 168, 116, 12), [
      flat(oval(-40, 52, 70, 34), '#8fd6a0'),
      flat(oval(54, 58, 80, 30), '#7cc98e'),
      flat(polygon(-60, 60, 0, -60, 34, -60, -26, 60), '#ffffff', 0.35),
    ]),
    flat(rect(-4, -58, 8, 116), dark(WALL, 0.3)),
  ]);
const lamp = (x: number): Art =>
  at(x, 180, [
    line('M0 -200V0', NIGHT, 6),
    shape('M-44 22Q-40 -14 0 -16Q40 -14 44 22Z', '#ff7b5e', { depth: 7 }),
    flat(oval(0, 22, 40, 8), '#fff6c8'),
    at(0, 90, glow(190, { color: '#ffdf8a', strength: 0.32, ry: 150 })),
  ]);

/** The hall down to the bin's floor, and below it the front of the machine, where the tools lie. */
export const hall = (): Art => [
  flat(rect(0, TOP, w, GROUND - TOP), fade('down', '#3a4c9c', WALL, '#5a76cc')),
  times(13, (i) => [
    flat(rect(i * 80, TOP, 4, GROUND - TOP), dark(WALL, 0.35), 0.35),
    flat(rect(i * 80 + 4, TOP, 3, GROUND - TOP), '#ffffff', 0.1),
  ]),
  [130, 370, 630, 870].map(window),
  cog(180, 640, 104, light(WALL, 0.12)),
  cog(344, 744, 74, dark(WALL, 0.08)),
  cog(806, 700, 128, light(WALL, 0.1)),
  cog(612, 590, 66, dark(WALL, 0.08)),
  // the belt that brought the parts
  flat(rect(0, 930, w, 14, 7), dark(WALL, 0.22)),
  flat(rect(0, 980, w, 14, 7), dark(WALL, 0.22)),
  times(15, (i) => flat(oval(36 + i * 68, 962, 17), dark(WALL, 0.12))),
  [250, 750].map(lamp),
  flat(rect(0, GROUND - 150, w, 150), fade('down', '#2c235800', '#2c235866')),

  flat(rect(0, GROUND, w, BOTTOM - GROUND), fade('down', '#5d4f9c', '#463a82', '#332a66')),
  times(7, (i) => [
    flat(rect(i * 166 - 82, GROUND + 30, 4, BOTTOM), '#2c2358', 0.45),
    bolt(i * 166 - 100, GROUND + 230),
    bolt(i * 166 - 62, GROUND + 230),
  ]),
  times(4, (i) => flat(rect(150, GROUND + 262 + i * 22, 700, 9, 4), '#241c4c', 0.6)),
  box(-20, GROUND - 4, w + 40, 34, STEEL, { r: 6, depth: 7 }),
  hazard(0, GROUND + 5, w, 16),
  vignette('#2a2360', { w, strength: 0.35 }),
];

/** Along the foot of the head bar: the crane runs on it. */
export const rail = (): Art => [
  box(-w / 2 - 20, -15, w + 40, 30, STEEL, { r: 6, depth: 7 }),
  hazard(-w / 2, -6, w, 12),
];
/** Behind the score and the pause button. */
export const head = (): Art => [
  flat(rect(-w / 2, -130, w, 260), fade('down', '#332a66', '#463a82')),
  times(7, (i) => flat(rect(i * 166 - 584, -130, 4, 260), '#2c2358', 0.45)),
];
/** Holds the next part; (0, 0) lies on the rail. */
export const crane = (): Art => [
  line('M0 0V24', '#c9cfe6', 10),
  shape(rect(-34, -17, 68, 30, 10), '#ff7b5e', { depth: 7 }),
  [-18, 18].map((x) => shape(oval(x, -12, 9), NIGHT, { depth: 4 })),
  at(0, 42, raised(icon('magnet', 52))),
];
export const post = (): Art => [flat(rect(-20, -50, 40, 100), fade('right', '#332a66', STEEL, '#5d4f9c'))];

/** Where the part will fall. */
export const guideLine = (): Art =>
  times(26, (i) => flat(rect(-4, -416 + i * 32, 8, 18, 4), '#ffffff', 0.75 - i * 0.02));
export const brim = (): Art => times(25, (i) => flat(rect(-w / 2 + i * 40 + 8, -4, 24, 8, 4), '#ff6b5e'));

// ------------------------------------------------------------ tools and lights

export const lightningHammer = (size: number): Art => [
  at(size * 0.02, 0, icon('hammer', size)),
  at(size * 0.24, -size * 0.22, icon('high-voltage', size * 0.62)),
];
export const eraser = (size: number): Art =>
  at(
    0,
    0,
    [
      shape(rect(-46, -24, 92, 48, 12), '#ff8fb8', { depth: 8 }),
      shape(rect(-14, -25, 62, 50, 10), '#4a9cf0', { depth: 7 }),
      line('M2 -14V14M18 -14V14', '#ffffff', 6, 0.7),
    ],
    { scale: size / 84, rotate: -32 },
  );
export const spark = (): Art => [
  flat(oval(0, 0, 70), fade('glow', '#ffffff', '#ffe27acc', '#ffb84d00')),
  line(oval(0, 0, 60), '#fff3b8', 6, 0.8),
  ring(10, flat('M-6 -52L0 -96L6 -52Z', '#ffe27a')),
];
export const blaze = (): Art => [
  flat(oval(0, 0, 110), fade('glow', '#ffffff', '#ffd24acc', '#ff7b3c66', '#ff5a4a00')),
  ring(12, flat('M-11 -70L0 -150L11 -70Z', '#ffd24a')),
  at(0, 0, ring(12, flat('M-7 -66L0 -118L7 -66Z', '#ffffff')), { rotate: 15 }),
];

// ------------------------------------------------------------ the wheel of tools

const R = 232;
const SECTORS = ['#ff7b6b', '#ffc02e', '#58b4f5', '#a97bff'];
export const wheel = (): Art => [
  flat(oval(0, 0, R + 4), '#8e4a12'),
  times(8, (i) => {
    const [x, y] = [R * Math.sin(Math.PI / 8), -R * Math.cos(Math.PI / 8)];
    const sector = `M0 0L${-x} ${y}A${R} ${R} 0 0 1 ${x} ${y}Z`;
    const color = SECTORS[i % 4];
    return at(0, 0, [flat(sector, fade('down', light(color, 0.2), color)), line(sector, '#fff3d0', 5)], {
      rotate: i * 45,
    });
  }),
];
export const wheelRim = (): Art => [
  shape(oval(0, 0, R + 32), '#f2a52c', { depth: 14 }),
  ring(16, at(0, -R - 17, [flat(oval(0, 0, 10), '#b96a0a'), flat(oval(0, -1, 8), '#fff6c8')])),
];
export const wheelHub = (): Art => [
  shape('M-26 -50L0 -92L26 -50Z', '#ff5a4a', { depth: 8 }),
  raised(shape(oval(0, 0, 62), '#ffc83d', { depth: 12 })),
  at(0, 0, icon('wrapped-gift', 64)),
];

/** A full bin. */
export const heap = (parts: (() => Art)[]): Art =>
  [
    [8, -150, -10, -12],
    [5, 150, -4, 20],
    [6, 24, -26, 6],
    [4, -96, 56, 40],
    [3, 84, 74, 10],
    [2, 4, 82, -14],
    [3, -186, 76, 0],
    [1, 168, 86, 0],
    [0, -34, 104, 20],
  ].map(([part, x, y, rotate]) => at(x, y, parts[part](), { rotate, scale: 0.68 }));
