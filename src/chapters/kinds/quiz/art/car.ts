import { icon } from '#art/icons';
import {
  at,
  box,
  clipped,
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
import { BOTTOM, sky, skyline, TOP } from '#art/scenery';

// The inside of a car, seen from the windscreen.

export interface CarColors {
  seat: string;
  /** The wall round the window. */
  wall: string;
  roof: [string, string];
}
const TRIM = '#4b4470';
const WINDOW = { x: 96, y: 396, w: 558, h: 250 };

/** The city seen through the rear window; it passes by again and again. */
export const outside = (time: 'dusk' | 'night', houses: string) => {
  const lamp = (x: number) => [
    flat(rect(x - 3, 130, 6, 170), '#2b2f63'),
    at(x, 126, glow(60, { color: '#ffd98a', strength: 0.8 })),
    flat(oval(x, 126, 10), '#fff0c0'),
  ];
  return clipped(rect(0, 0, 750, 300), [
    at(0, -330, sky(time, { y: 640, clouds: 0, sun: [2000, 0] })),
    at(0, -10, skyline(250, houses, { height: 190, lit: 0.5 })),
    flat(rect(0, 236, 750, 70), fade('down', '#4a4480', '#37336a')),
    times(5, (i) => flat(rect(i * 150 + 30, 264, 76, 8, 4), '#fff3c9', 0.8)),
    [110, 485].map(lamp),
  ]);
};
/** Roof, pillars and back seat, also where only wide screens see them; the window is open. */
export const cabin = ({ seat, wall, roof }: CarColors) => {
  const { x, y, w, h } = WINDOW;
  const from = -125;
  const wide = 1000;
  const headrest = (cx: number) => box(cx - 62, 604, 124, 92, light(seat, 0.12), { r: 30, depth: 14 });
  return [
    flat(rect(from, TOP, wide, y - TOP + 2), fade('down', ...roof, wall)),
    flat(rect(from, y, x + 2 - from, h + 2), wall),
    flat(rect(x + w - 2, y, from + wide - x - w + 2, h + 2), wall),
    line(rect(x - 2, y - 2, w + 4, h + 4, 44), wall, 40),
    line(rect(x + 12, y + 12, w - 24, h - 24, 34), TRIM, 12),
    flat(polygon(x + 60, y + 18, x + 170, y + 18, x + 80, y + h - 18, x + 18, y + h - 18), '#ffffff', 0.16),
    flat(rect(from, y + h, wide, BOTTOM - y - h), fade('down', dark(seat, 0.1), dark(seat, 0.45))),
    [235, 515].map(headrest),
    box(-150, 668, 1050, 330, seat, { r: 46, depth: 18 }),
    times(9, (i) => line(`M${-25 + i * 100} 700V980`, dark(seat, 0.25), 4, 0.6)),
  ];
};
/** Before everybody: the dashboard with its wheel. */
export const dashboard = () => [
  shape('M-640 -34L-520 -54Q-200 -110 0 -96Q260 -80 520 -54L640 -40V420H-640Z', '#5b5285', { depth: 18 }),
  flat(
    'M-640 0L-520 -20Q-200 -74 0 -60Q260 -46 520 -20L640 -6V8L520 -6Q260 -32 0 -46Q-200 -60 -520 -6L-640 14Z',
    '#8f84c0',
    0.7,
  ),
  at(150, -6, [
    box(-86, -24, 172, 58, '#2f2852', { r: 16, depth: 8 }),
    at(-44, 4, raised(icon('musical-note', 34))),
    flat(rect(-14, -6, 78, 8, 4), '#7df0c8'),
    flat(rect(-14, 10, 50, 8, 4), '#7df0c8', 0.6),
  ]),
];
export const wheel = () => [
  line(oval(0, 0, 112), dark(TRIM, 0.3), 34),
  line(oval(0, 0, 112), '#6f66a0', 22),
  ring(3, flat(rect(-12, 20, 24, 90, 8), '#6f66a0')),
  shape(oval(0, 0, 38), '#857bb8', { depth: 8 }),
  at(0, 2, raised(icon('automobile', 40))),
];
