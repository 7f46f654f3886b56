// The face. Head space: the chin is y = 0, the eyes -46, the top of the skull -108, the top of the hair about -125, the temples x = 60.
import {
  type Art,
  at,
  blurred,
  both,
  clipped,
  dark,
  fade,
  flat,
  light,
  line,
  mirrored,
  mix,
  oval,
  shape,
} from '../paint.ts';

export const JAWS = {
  soft: '0,-108 38,-98 57,-66 56,-38 34,-8 0,3',
  square: '0,-108 38,-99 56,-70 55,-38 42,-10 18,4 0,6',
  wide: '0,-106 36,-97 55,-70 63,-36 48,-5 0,6',
  chubby: '0,-106 40,-98 60,-70 75,-34 62,0 26,9 0,10',
};
export type Jaw = keyof typeof JAWS;

export const cheeks = (y: number) => blurred(both(flat(oval(38, y, 11, 7), '#ff6f7c', 0.42)), 3.2);

export function skull(skin: string, jaw: Jaw, wrinkles: boolean): Art {
  const ink = dark(skin, 0.26);
  const ear = [shape(oval(57, -42, 11, 13), skin, { depth: 5 }), flat(oval(58, -41, 5.5, 7.5), dark(skin, 0.17), 0.6)];
  const nose = [
    blurred(flat(oval(1.5, -27.5, 6, 3.6), dark(skin), 0.55), 1.6),
    shape(oval(0, -31, 5.2, 4.4), light(skin, 0.12), { depth: 3, shade: 0.3, shine: 0.8 }),
  ];
  const old = [
    line('M-20 -88C-8 -91 8 -91 20 -88M-13 -81C-6 -83 6 -83 13 -81', ink, 2, 0.5),
    both(line('M39 -36C43 -33 45 -30 46 -26M17 -25C20 -21 21 -18 20 -13', ink, 2, 0.5)),
  ];
  return [
    both(ear),
    shape(mirrored(JAWS[jaw]), skin, { depth: 14, shade: 0.45, over: cheeks(-25) }),
    nose,
    wrinkles && old,
    jaw === 'chubby' && line('M-22 2Q0 13 22 2', ink, 3, 0.6), // a second chin
  ];
}

// The right eye, outer corner on the right: [part of the ball that the lid leaves free, the lid itself]
const LIDS = {
  open: ['M-16 -20H16V20H-16Z', 'M-13 -4C-11 -17 8 -20 14 -7C9 -13.5 -7 -13.5 -13 -4Z'],
  wide: ['M-16 -20H16V20H-16Z', 'M-13 -7C-11 -20 8 -23 14 -10C9 -17 -7 -17 -13 -7Z'],
  sad: ['M-16 -13L16 -1V20H-16Z', 'M-13 -14C-4 -14 8 -9 14 -1C6 -5 -4 -9 -13 -10Z'],
  angry: ['M-16 -2L16 -12V20H-16Z', 'M-14 -5C-4 -9 8 -14 14 -15L13 -9C6 -9 -6 -5 -14 0Z'],
  sly: ['M-16 -4H16V20H-16Z', 'M-14 -7C-5 -9 8 -9 15 -7L14 -2C6 -4 -6 -4 -13 -2Z'],
};
const SHUT = {
  closed: 'M-12 0C-8 7 8 7 12 0',
  happy: 'M-12 4C-8 -9 8 -9 12 4',
  faint: 'M-9 -8L9 8M9 -8L-9 8',
  pain: 'M10 -9L-8 0L10 9',
};
const LASH = 'M10 -12L20 -15C18 -8 16 -4 12 -3Z';
const INK = '#2b1a20';

export interface EyeLook {
  color?: string;
  size?: number;
  lashes?: boolean;
  /** Degrees by which the outer corners rise: sharp looks 6, soft ones -4. */
  slant?: number;
}

function openEyes(mood: keyof typeof LIDS, { color = '#7a4327', size = 1, lashes, slant = 0 }: EyeLook): Art {
  const [free, lid] = LIDS[mood];
  const wide = mood === 'wide';
  const ball = oval(0, 0, 12, wide ? 17 : 15);
  const iris = fade('down', mix(color, '#1c0b12', 0.65), color, mix(color, '#ffc27a', 0.5));
  const eye = [
    clipped(
      free,
      clipped(ball, [
        flat(ball, '#ffffff'),
        at(-1, 1, [flat(oval(0, 0, 9.8, 12.8), iris), flat(oval(0, -0.5, 5, 6.8), '#1f0d10')], {
          scale: wide ? 0.62 : 1,
        }),
        flat('M-14 -18H14V-9C6 -12 -6 -12 -14 -9Z', '#5a2d5a', 0.2),
      ]),
    ),
    flat(lid, INK),
    lashes && mood !== 'sad' && mood !== 'sly' && flat(LASH, INK),
  ];
  // light falls from the left into both eyes, so the glints are not mirrored
  const glint = [flat(oval(-3.5, mood === 'open' ? -6 : -1, 3.6, 4.2), '#ffffff'), flat(oval(3, 7, 2), '#ffffff', 0.9)];
  const glints = [-25, 25].map((x) => at(x, -46, glint, { scale: wide ? size * 0.62 : size }));
  return [both(at(25, -46, eye, { scale: size, rotate: -slant })), glints];
}

export function eyes(look: EyeLook): Record<string, Art> {
  const shut = Object.entries(SHUT).map(([mood, path]) => [
    mood,
    both(at(25, -46, line(path, INK, 4.8), { scale: look.size })),
  ]);
  const open = Object.keys(LIDS).map((mood) => [mood, openEyes(mood as keyof typeof LIDS, look)]);
  return Object.fromEntries([...open, ...shut]);
}

/** Brows are drawn over the hair; on a dark fringe they are lighter than it, or no mood could be read. */
export function brows(hair: string, { thick, fringe }: { thick: boolean; fringe: boolean }): Record<string, Art> {
  const draw = (path: string) => both(line(path, fringe ? light(hair, 0.32) : dark(hair, 0.25), thick ? 7 : 4.8));
  return {
    calm: draw('M14 -71C20 -76 30 -76 36 -70'),
    up: draw('M14 -77C20 -83 30 -83 36 -76'),
    sad: draw('M13 -76C19 -75 30 -72 37 -65'),
    angry: draw('M12 -65C20 -69 28 -74 36 -75'),
  };
}

export function mouths(lips?: string): Record<string, Art> {
  const inside = '#8e1150';
  const ink = lips ?? inside;
  const open = (path: string, tongue: string, teeth?: string) => [
    flat(path, inside),
    clipped(path, [flat(tongue, '#ff6f86'), teeth && flat(teeth, '#ffffff')]),
    lips && line(path, lips, 3.5),
  ];
  return {
    smile: line('M-11 -16C-6 -9.5 6 -9.5 11 -16', ink, 4),
    small: open('M-8 -16C-4 -17 4 -17 8 -16C8 -8 4 -6 0 -6C-4 -6 -8 -8 -8 -16Z', oval(0, -6, 5, 3)),
    open: open(
      'M-14 -18.5C-6 -16 6 -16 14 -18.5C13 -6 6 -2 0 -2C-6 -2 -13 -6 -14 -18.5Z',
      oval(0, -1, 8, 5.5),
      'M-16 -21H16V-14.5C8 -13 -8 -13 -16 -14.5Z',
    ),
    // covers the smile under it
    half: open(
      'M-13.5 -18.5C-6 -16.5 6 -16.5 13.5 -18.5C12.5 -10 6 -7 0 -7C-6 -7 -12.5 -10 -13.5 -18.5Z',
      oval(0, -6, 7, 3.5),
    ),
    o: open(oval(0, -11, 6, 7.5), oval(0, -4, 5, 3)),
    sad: line('M-10 -8C-5 -14.5 5 -14.5 10 -8', ink, 4),
    cry: open('M-14 -4C-13 -15 -6 -18 0 -18C6 -18 13 -15 14 -4C6 -7 -6 -7 -14 -4Z', oval(0, -4, 8, 4)),
    wavy: line('M-13 -10C-10 -15 -7 -15 -4.5 -11C-2 -7 1 -7 3.5 -11C6 -15 10 -15 13 -10', ink, 4),
    teeth: [
      open('M-15 -17C-8 -18 8 -18 15 -17C16 -10 13 -5 8 -5H-8C-13 -5 -16 -10 -15 -17Z', 'M0 0', 'M-20 -20H20V0H-20Z'),
      line('M-14 -11H14M-5 -17V-5M5 -17V-5', mix(ink, '#ffffff', 0.5), 1.5),
    ],
  };
}
