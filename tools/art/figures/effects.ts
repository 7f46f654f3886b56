// Signs that pop up round the head, and the things a hand can hold.
import { type IconName, icon, iconArt } from '../icons.ts';
import { type Art, at, both, flat, line, outline, shape } from '../paint.ts';
import { willow } from '../willow.ts';
import { type Part, part } from './body.ts';

const drop = (x: number, y: number, scale: number) =>
  at(x, y, shape(outline('0,-14! 8,2 0,10 -8,2'), '#5cc8ff', { depth: 4, shine: 1 }), { scale });
const STAR = 'M0 -12L3.6 -4L12 -3L6 3L7.4 11L0 7L-7.4 11L-6 3L-12 -3L-3.6 -4Z';
const star = (x: number, y: number, scale: number, color = '#ffd23d') =>
  at(x, y, shape(STAR, color, { depth: 4, shine: 0.9 }), { scale });
const glitter = (x: number, y: number, scale: number) =>
  at(x, y, flat('M0 -14Q2 -2 14 0Q2 2 0 14Q-2 2 -14 0Q-2 -2 0 -14Z', '#fff3b0'), { scale });
const heart = (x: number, y: number, scale: number, color: string) =>
  at(x, y, flat('M0 10C-20 -4 -11 -16 0 -7C11 -16 20 -4 0 10Z', color), { scale });

/** Drawn in head space; clips switch them on. */
export const EFFECTS = {
  tears: [
    both(shape(outline('20,-40! 33,-40! 37,-14 32,6 24,2 20,-18'), '#6fd0ff', { depth: 5, shine: 1 })),
    drop(-72, -50, 0.9),
    drop(74, -44, 0.9),
  ],
  sweat: [drop(72, -92, 1.1), drop(-74, -80, 0.8), both(line('M84 -30L94 -34M84 -16H96', '#ffffff', 4, 0.9))],
  stars: [star(-58, -118, 1.2), star(66, -112, 1.5), star(86, -70, 0.9, '#ff8a5c')],
  dizzy: [
    line('M-60 -132A62 15 0 1 1 60 -126', '#ffe9a0', 3, 0.8),
    star(-50, -140, 1.1),
    star(6, -150, 1.3),
    star(56, -132, 1),
  ],
  sparkle: [glitter(-82, -100, 1.2), glitter(84, -120, 1), glitter(92, -60, 0.7), glitter(-92, -44, 0.7)],
  gloom: [
    line('M-24 -146L-28 -132M0 -144L-4 -128M24 -146L20 -132', '#5b8ee8', 5),
    shape(outline('-46,-152 -50,-172 -32,-182 -18,-200 10,-202 24,-186 46,-180 50,-160 40,-150'), '#98a0c8', {
      depth: 10,
    }),
  ],
  anger: at(52, -106, line('M-4 -12Q-3 -4 -12 -4M4 -12Q3 -4 12 -4M-4 12Q-3 4 -12 4M4 12Q3 4 12 4', '#ff3b4e', 5), {
    scale: 1.1,
  }),
  hearts: [heart(74, -104, 1.2, '#ff5f8e'), heart(92, -74, 0.8, '#ff8fb0')],
  idea: at(74, -120, icon('light-bulb', 42)),
  sleep: line('M62 -96H76L62 -80H76M84 -124H102L84 -104H102', '#6f7fd8', 5),
} satisfies Record<string, Art>;
export type Effect = keyof typeof EFFECTS;

interface Grip {
  size: number;
  /** The point of the 32 x 32 picture that lies in the fist. */
  at: [number, number];
  rotate?: number;
  /** Drawn behind the figure. */
  behind?: boolean;
}
const GRIPS: Partial<Record<IconName, Grip>> = {
  'meat-on-bone': { size: 74, at: [7, 25] },
  'money-bag': { size: 72, at: [16, 29] },
  umbrella: { size: 190, at: [16, 25], behind: true },
  microphone: { size: 58, at: [9, 24], rotate: -10 },
  bouquet: { size: 74, at: [23, 23], rotate: 40 },
  broom: { size: 130, at: [22, 10], rotate: -30 },
  wrench: { size: 62, at: [20, 20], rotate: -90 },
  'kitchen-knife': { size: 66, at: [7, 7], rotate: 90 },
  rose: { size: 60, at: [16, 24] },
  balloon: { size: 170, at: [10, 30], rotate: -8, behind: true },
  'fishing-pole': { size: 96, at: [9, 27] },
  'trident-emblem': { size: 90, at: [16, 24] },
  'water-wave': { size: 84, at: [12, 26] },
  handbag: { size: 50, at: [16, 4] },
  briefcase: { size: 52, at: [16, 5] },
};

/** Any icon can be held; without a grip of its own the fist takes it at its lower end. */
export type Held = IconName | 'willow';
export function held(name: Held): Part {
  if (name === 'willow') return part('held', 'handR', 'back', at(0, 0, willow(), { rotate: 8, scale: 0.8 }));
  const { size, at: fist, rotate, behind }: Grip = GRIPS[name] ?? { size: 66, at: [16, 27] };
  const scale = size / 32;
  return part(
    'held',
    'handR',
    behind ? 'back' : 'held',
    at(0, 0, at(-fist[0] * scale, -fist[1] * scale, iconArt(name), { scale }), { rotate }),
  );
}
