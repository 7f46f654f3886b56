import { splash } from '#art/carwash';
import { attach } from '#art/figures/attach';
import { BANNER, moveBanner } from '#art/figures/banner';
import { CAST } from '#art/figures/cast';
import { figure } from '#art/figures/figure';
import { icon } from '#art/icons';
import {
  type Art,
  at,
  both,
  clear,
  dark,
  fade,
  flat,
  GOLD,
  light,
  line,
  outline,
  oval,
  rect,
  ring,
  shape,
  times,
} from '#art/paint';
import { type Clip, pictures, piece, skeleton } from '#pictures/list';
import { KEYS } from './keys.ts';

const HERO = { ...CAST.hero, holds: undefined };

// ---------------------------------------------------------------- the pad

const ARROW = 'M0 -26L26 4H11V26H-11V4H-26Z';
const TURNS: Record<string, number> = { up: 0, right: 90, down: 180, left: 270 };
const LETTERS: Record<string, string> = {
  a: 'M-20 24L0 -24L20 24M-12 8H12',
  b: 'M-14 -24V24H6A13 13 0 0 0 6 0H-14M6 0A12 12 0 0 0 4 -24H-14',
};
const COLORS: Record<string, string> = {
  up: '#5a6ad8',
  down: '#5a6ad8',
  left: '#5a6ad8',
  right: '#5a6ad8',
  a: '#ff5f6e',
  b: '#ffb020',
};

const glyph = (key: string, color: string): Art =>
  key in TURNS ? at(0, 0, flat(ARROW, color), { rotate: TURNS[key] }) : line(LETTERS[key], color, 10);
/** Arrows are square, letters round. */
const key = (name: string): Art => {
  const color = COLORS[name];
  const [outer, inner] =
    name in TURNS ? [rect(-50, -50, 100, 100, 24), rect(-50, -56, 100, 100, 24)] : [oval(0, 0, 60), oval(0, -7, 60)];
  return [
    flat(outer, dark(color, 0.45)),
    shape(inner, color, { depth: 10, shine: 0.8 }),
    at(0, -6, glyph(name, '#ffffff'), { scale: 1.1 }),
  ];
};
/** In the strip that tells the order: waiting, and lit. */
const wanted = (name: string, lit: boolean): Art => [
  flat(rect(-40, -40, 80, 80, 20), lit ? dark(GOLD, 0.3) : '#2a2148'),
  shape(rect(-37, -39, 74, 74, 18), lit ? GOLD : '#4b4080', { depth: 6 }),
  at(0, -2, glyph(name, lit ? '#ffffff' : light('#a79fe0', 0.2)), { scale: 0.86 }),
];
const console = (): Art => [
  flat(
    outline('-352,-60 -300,-140 -160,-150 160,-150 300,-140 352,-60 356,70 320,150 220,160 -220,160 -320,150 -356,70'),
    dark('#3f7fe8', 0.45),
  ),
  shape(
    outline('-352,-68 -300,-150 -160,-158 160,-158 300,-150 352,-68 356,60 320,138 220,148 -220,148 -320,138 -356,60'),
    '#5fa8ff',
    { depth: 20 },
  ),
  at(-190, 0, flat(oval(0, 0, 146, 138), '#2f66c8', 0.35)),
  at(196, 0, flat(oval(0, 0, 146, 138), '#2f66c8', 0.35)),
  times(3, (i) => flat(rect(-30, -24 + i * 20, 60, 9, 4), '#2f66c8', 0.5)),
  at(0, 82, icon('droplet', 52)),
];

// ---------------------------------------------------------------- the moves

const WATER = fade('down', '#9fe4ff', '#3f9ff0', '#2f78e0');
/** Rises from the ground and looks to the right. */
const dragon = (): Art => [
  flat('M-44 10C-70 -150 60 -220 -14 -390L60 -420C130 -230 20 -150 52 10Z', WATER),
  line('M6 0C-20 -150 96 -220 36 -380', '#d8f6ff', 18, 0.75),
  times(6, (i) =>
    at(-28 + [0, 2, 26, 42, 26, 8][i], -40 - i * 58, flat(outline('0,-22 -34,-8 -30,14 4,18'), '#ffffff', 0.85)),
  ),
  at(36, -430, [
    shape(outline('-70,-20 -104,-70 -54,-60 -40,-104 -10,-66! 0,20! -60,36'), '#ffffff', { depth: 10 }),
    line('M-26 -56Q-50 -100 -34 -128M6 -62Q0 -106 22 -130', GOLD, 15),
    shape(outline('-62,-24 -20,-66 50,-56 116,-34 132,0 104,24 30,34 -40,40'), '#58b8ff', { depth: 15 }),
    shape(outline('-10,34 60,34 106,28 92,58 30,66 -20,56'), '#3f9ff0', { depth: 8 }),
    flat(oval(106, -12, 6, 8), '#1f5fb8'),
    flat(oval(24, -26, 19, 21), '#ffffff'),
    flat(oval(30, -24, 10, 13), '#2a2040'),
    flat(oval(27, -29, 4, 5), '#ffffff'),
    line('M2 -56Q24 -62 44 -48', '#1f5fb8', 8),
    line('M112 8Q160 10 150 50M104 18Q140 40 116 70', '#d8f6ff', 7),
  ]),
];
const aura = (): Art => [
  flat(oval(0, -150, 190, 230), fade('glow', clear('#bff0ff', 0.55), clear('#5fc8ff', 0.22), clear('#5fc8ff', 0))),
  ring(10, at(0, -190, flat(outline('0,-34! 8,0 0,30 -8,0'), '#e8fbff', 0.8)))
    .replace(/^/, '<g transform="translate(0 -150)">')
    .replace(/$/, '</g>'),
];
const drops = (w: number) => [
  at(0, 0, splash(w)),
  at(-w * 0.5, w * 0.2, splash(w * 0.6)),
  at(w * 0.5, w * 0.16, splash(w * 0.64)),
];

const focus: Clip['slots'] = {
  eyes: { picture: [0, 'angry'] },
  brows: { picture: [0, 'angry'] },
  mouth: { picture: [0, 'teeth'] },
};
const palms = (up: number[]): Clip['bones'] => ({
  armL: { rotation: up },
  armR: { rotation: up.map((value, i) => (i % 2 ? -value : value)) },
});
const swell = [0, 0.9, 0.5, 1.1, 1, 0.9];
/** Two dragons wait in the hero's shadow. */
const CHARGE: Clip = {
  time: 1,
  loop: true,
  bones: {
    ...palms([0, 46, 0.5, 54, 1, 46]),
    foreL: { rotation: [0, -70, 0.5, -80, 1, -70] },
    foreR: { rotation: [0, 70, 0.5, 80, 1, 70] },
    whole: { y: [0, 0, 0.25, -4, 0.5, 0, 0.75, -4, 1, 0] },
    aura: { scaleX: swell, scaleY: swell },
    dragonL: { scaleX: [0, 0.34], scaleY: [0, 0.3, 0.5, 0.38, 1, 0.3] },
    dragonR: { scaleX: [0, -0.34], scaleY: [0, 0.38, 0.5, 0.3, 1, 0.38] },
  },
  slots: { ...focus, aura: { alpha: [0, 1] }, dragonL: { alpha: [0, 1] }, dragonR: { alpha: [0, 1] } },
};
/** They rise, look at the car, and swallow it. */
const DRAGONS: Clip = {
  time: 2.4,
  bones: {
    ...palms([0, 40, 0.3, 150, 1, 150, 1.15, 70, 2, 70, 2.4, 20]),
    whole: { y: [0, 0, 0.3, -30, 1, -40, 1.15, 0] },
    aura: { scaleX: [0, 1, 0.4, 1.4, 2.4, 1.2], scaleY: [0, 1, 0.4, 1.4, 2.4, 1.2] },
    dragonL: {
      x: [0, 0, 0.5, 26, 1, 16, 1.2, 80, 2, 90],
      scaleX: [0, 0.34, 0.5, 1, 2.4, 1],
      scaleY: [0, 0.3, 0.5, 1.15, 1, 1.05, 1.2, 0.8, 1.9, 0.8, 2.4, 0],
      rotation: [0, 0, 0.5, -12, 1, -16, 1.2, 26, 2, 30],
    },
    dragonR: {
      x: [0, 0, 0.5, -26, 1, -16, 1.2, -80, 2, -90],
      scaleX: [0, -0.34, 0.5, -1, 2.4, -1],
      scaleY: [0, 0.3, 0.6, 1.15, 1, 1.05, 1.2, 0.8, 1.9, 0.8, 2.4, 0],
      rotation: [0, 0, 0.5, 12, 1, 16, 1.2, -26, 2, -30],
    },
    burst: { scaleX: [0, 0, 1.15, 0.3, 1.4, 1.25, 2, 1.5], scaleY: [0, 0, 1.15, 0.3, 1.4, 1.25, 2, 1.5] },
  },
  slots: {
    ...focus,
    mouth: { picture: [0, 'open'] },
    aura: { alpha: [0, 1, 1.8, 1, 2.3, 0] },
    dragonL: { alpha: [0, 1, 2.1, 1, 2.4, 0] },
    dragonR: { alpha: [0, 1, 2.1, 1, 2.4, 0] },
    burst: { alpha: [0, 0, 1.12, 0, 1.2, 1, 1.7, 1, 2.1, 0] },
  },
  events: [[1.3, 'attack']],
};
const dragonHero = () => {
  const doll = figure(HERO);
  attach(doll, 'dragonL', dragon(), { on: 'root', x: -215, y: 10, behind: true });
  attach(doll, 'dragonR', dragon(), { on: 'root', x: 215, y: 10, behind: true });
  attach(doll, 'aura', aura(), { on: 'root', behind: true });
  return attach(doll, 'burst', drops(330), { on: 'root', y: -120 });
};

/** A whole lake in a ball, with its whale. */
const lake = (): Art => [
  flat(oval(0, 0, 250), fade('glow', clear('#7fdcff', 0.6), clear('#7fdcff', 0.4), clear('#7fdcff', 0))),
  shape(oval(0, 0, 204), fade('corner', '#c8f4ff', '#58b8ff', '#2f78e0'), { depth: 30, shine: 1 }),
  at(10, 30, icon('spouting-whale', 230)),
  both(flat(outline('-180,60 -120,90 -60,74 0,92 0,120 -80,130 -150,110'), '#ffffff', 0.35)),
  flat(oval(-84, -110, 52, 30), '#ffffff', 0.8),
  flat(oval(-136, -56, 14, 18), '#ffffff', 0.8),
  [
    [130, -96, 18],
    [96, -136, 11],
    [150, -40, 9],
  ].map(([x, y, r]) => line(oval(x, y, r), '#ffffff', 5, 0.9)),
];
const LAKE: Clip = {
  time: 3,
  bones: {
    whole: { y: [0, 0, 0.5, -90, 1.3, -110, 1.5, -20, 1.6, 0] },
    ...palms([0, 60, 0.5, 156, 1.3, 160, 1.5, 40, 3, 30]),
    aura: { scaleX: [0, 1, 0.6, 1.5], scaleY: [0, 1, 0.6, 1.5] },
    lake: {
      y: [0, -640, 0.7, -120, 1.3, -150, 1.6, 330],
      scaleX: [0, 0.2, 0.7, 1, 1.3, 1.15, 1.6, 1.2, 1.7, 1.9],
      scaleY: [0, 0.2, 0.7, 1, 1.3, 1.15, 1.6, 1, 1.7, 0.5],
      rotation: [0, -14, 0.7, 8, 1.3, -6],
    },
    burst: { scaleX: [0, 0, 1.6, 0.4, 1.9, 2, 2.7, 2.3], scaleY: [0, 0, 1.6, 0.4, 1.9, 2, 2.7, 2.3] },
  },
  slots: {
    ...focus,
    mouth: { picture: [0, 'open'] },
    aura: { alpha: [0, 1, 1.5, 1, 1.8, 0] },
    lake: { alpha: [0, 1, 1.62, 1, 1.74, 0] },
    burst: { alpha: [0, 0, 1.58, 0, 1.66, 1, 2.2, 1, 2.7, 0] },
  },
  events: [[1.75, 'attack']],
};
const lakeHero = () => {
  const doll = figure(HERO);
  attach(doll, 'aura', aura(), { on: 'root', behind: true });
  attach(doll, 'lake', lake(), { on: 'root', x: 0, y: -420 });
  return attach(doll, 'burst', drops(330), { on: 'root', y: -120 });
};

export default pictures(
  {
    'texture/console': piece(console),
    ...Object.fromEntries(KEYS.map((name) => [`texture/key/${name}`, piece(() => key(name))])),
    ...Object.fromEntries(KEYS.map((name) => [`texture/order/${name}`, piece(() => wanted(name, false))])),
    ...Object.fromEntries(KEYS.map((name) => [`texture/lit/${name}`, piece(() => wanted(name, true))])),
    'texture/move/nomal': piece(() => [
      at(-54, 62, dragon(), { scale: 0.26 }),
      at(54, 62, dragon(), { scale: 0.26, flip: true }),
    ]),
    'texture/move/good': piece(() => at(0, 0, lake(), { scale: 0.32 })),
  },
  {
    'spine/bg1Sp': skeleton(dragonHero, { idle: CHARGE, big1: DRAGONS }, { idle: 'idle' }),
    'spine/bg2Sp': skeleton(lakeHero, { big2: LAKE }),
    'spine/effectSp': skeleton(() => moveBanner(CAST.hero), { go1: BANNER, go2: BANNER }),
  },
);
