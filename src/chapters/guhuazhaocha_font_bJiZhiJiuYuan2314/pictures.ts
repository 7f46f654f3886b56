import { CAST, type Character } from '../../../tools/art/figures/cast.js';
import { bust, figure } from '../../../tools/art/figures/figure.js';
import { icon } from '../../../tools/art/icons.js';
import {
  type Art,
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
} from '../../../tools/art/paint.js';
import { BOTTOM, sky, skyline, TOP } from '../../../tools/art/scenery.js';
import { CLIPS, frame, pictures, piece, skeleton } from '../../../tools/pictures/list.js';

const SEAT = '#b0623c';
const TRIM = '#4b4470';
const WINDOW = { x: 96, y: 396, w: 558, h: 250 };

/** Evening in the city, seen through the rear window; it passes by again and again. */
const outside = () => {
  const lamp = (x: number) => [
    flat(rect(x - 3, 130, 6, 170), '#2b2f63'),
    at(x, 126, glow(60, { color: '#ffd98a', strength: 0.8 })),
    flat(oval(x, 126, 10), '#fff0c0'),
  ];
  return clipped(rect(0, 0, 750, 300), [
    at(0, -330, sky('dusk', { y: 640, clouds: 0, sun: [2000, 0] })),
    at(0, -10, skyline(250, '#5b4b9c', { height: 190, lit: 0.5 })),
    flat(rect(0, 236, 750, 70), fade('down', '#4a4480', '#37336a')),
    times(5, (i) => flat(rect(i * 150 + 30, 264, 76, 8, 4), '#fff3c9', 0.8)),
    [110, 485].map(lamp),
  ]);
};
/** Roof, pillars and back seat, also where only wide screens see them; the window is open. */
const cabin = () => {
  const { x, y, w, h } = WINDOW;
  const [from, wide] = [-125, 1000];
  const wall = '#e7d3bd';
  const headrest = (cx: number) => box(cx - 62, 604, 124, 92, light(SEAT, 0.12), { r: 30, depth: 14 });
  return [
    flat(rect(from, TOP, wide, y - TOP + 2), fade('down', '#8a7488', '#d9c0b4', wall)),
    flat(rect(from, y, x + 2 - from, h + 2), fade('right', '#bfa49c', wall)),
    flat(rect(x + w - 2, y, from + wide - x - w + 2, h + 2), fade('right', wall, '#bfa49c')),
    line(rect(x - 2, y - 2, w + 4, h + 4, 44), wall, 40),
    line(rect(x + 12, y + 12, w - 24, h - 24, 34), TRIM, 12),
    flat(polygon(x + 60, y + 18, x + 170, y + 18, x + 80, y + h - 18, x + 18, y + h - 18), '#ffffff', 0.16),
    flat(rect(from, y + h, wide, BOTTOM - y - h), fade('down', dark(SEAT, 0.1), dark(SEAT, 0.45))),
    [235, 515].map(headrest),
    box(-150, 668, 1050, 330, SEAT, { r: 46, depth: 18 }),
    times(9, (i) => line(`M${-25 + i * 100} 700V980`, dark(SEAT, 0.25), 4, 0.6)),
  ];
};
/** Hides the lap of whoever sits behind it. */
const frontSeat = () => [
  box(-190, -30, 380, 460, dark(SEAT, 0.22), { r: 60, depth: 18 }),
  line('M-130 50Q0 20 130 50', dark(SEAT, 0.42), 6, 0.8),
];
/** Before everybody: the dashboard with its wheel. */
const dashboard = () => [
  shape('M-520 -54Q-200 -110 0 -96Q260 -80 520 -54V420H-520Z', '#5b5285', { depth: 18 }),
  flat('M-520 -20Q-200 -74 0 -60Q260 -46 520 -20V-6Q260 -32 0 -46Q-200 -60 -520 -6Z', '#8f84c0', 0.7),
  at(150, -6, [
    box(-86, -24, 172, 58, '#2f2852', { r: 16, depth: 8 }),
    at(-44, 4, raised(icon('musical-note', 34))),
    flat(rect(-14, -6, 78, 8, 4), '#7df0c8'),
    flat(rect(-14, 10, 50, 8, 4), '#7df0c8', 0.6),
  ]),
];
const wheel = () => [
  line(oval(0, 0, 112), dark(TRIM, 0.3), 34),
  line(oval(0, 0, 112), '#6f66a0', 22),
  ring(3, flat(rect(-12, 20, 24, 90, 8), '#6f66a0')),
  shape(oval(0, 0, 38), '#857bb8', { depth: 8 }),
  at(0, 2, raised(icon('automobile', 40))),
];
const hotel = () => {
  const lit = (x: number, y: number) => flat(rect(x, y, 20, 24, 4), '#ffe9a3');
  return [
    box(-92, -196, 184, 206, '#e0708c', { r: 12, depth: 14 }),
    times(5, (i) => times(3, (j) => lit(-74 + i * 32, -128 + j * 40))),
    box(-118, -232, 236, 56, '#ffc83d', { r: 14, depth: 10 }),
  ];
};

const who = (name: string, more: Partial<Character> = {}): Character =>
  ({ ...CAST[name as keyof typeof CAST], holds: undefined, ...more }) as Character;
const { apron: _, ...shirtsleeves } = CAST.butcher.wear!;
const DRIVER = who('butcher', { wear: shirtsleeves });
const OPERATOR = who('lady06');
const { idle, talk, shiver, win, cry, angry, wave, fail } = CLIPS;

/** The operator's side of the call. */
const desk = () => {
  const round = rect(-98, -98, 196, 196, 34);
  return [
    flat(rect(-106, -106, 212, 212, 40), '#ffffff'),
    clipped(round, [
      flat(round, fade('down', '#3f83d8', '#9bd8ff')),
      at(-56, -52, raised(icon('telephone', 54))),
      at(58, -54, raised(icon('world-map', 62))),
    ]),
  ];
};
const counterTop = (): Art => [
  flat('M-98 58H98V64Q98 98 64 98H-64Q-98 98 -98 64Z', '#2c5fa8'),
  flat(rect(-98, 54, 196, 10), '#7fb8f5'),
];

export default pictures(
  {
    'texture/outside': frame(750, 300, () => at(-375, -150, outside())),
    'texture/cabin': frame(1000, BOTTOM - TOP, () => at(-375, -(TOP + BOTTOM) / 2, cabin()), { scale: 1 }),
    'texture/frontSeat': piece(frontSeat),
    'texture/dashboard': piece(dashboard),
    'texture/wheel': piece(wheel),
    'texture/hotel': piece(hotel),
    'texture/desk': piece(desk),
    'texture/counter': piece(counterTop),
    'texture/police': piece(() => raised(icon('police-car', 190))),
    'texture/face': piece(() => at(0, 495, bust(figure(DRIVER), 990, { clip: 'angry', t: 0.2 })), { scale: 1 }),
  },
  {
    'spine/girl': skeleton(who('lady02'), { idle2: shiver, idle, talk2: talk, talk: wave }),
    'spine/police': skeleton(OPERATOR, { idle, talk, idle2: fail, win }),
    'spine/siji': skeleton(DRIVER, { idle: angry, idle2: cry }),
  },
);
