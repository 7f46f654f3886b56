// Hair styles, in head space. A tail hangs on its own bone and swings.
import {
  type Art,
  at,
  blurred,
  both,
  clipped,
  dark,
  light,
  line,
  mirrored,
  outline,
  oval,
  shape,
  times,
} from '../paint.ts';
import { type Part, part } from './body.ts';

interface Hair {
  front?: Art;
  back?: Art;
  tail?: Art;
}

const shine = (c: string, path = 'M-44 -92C-30 -110 4 -116 26 -110') => blurred(line(path, light(c, 0.6), 7, 0.5), 2);
const cap = (inner: string, c: string, extra?: Art) =>
  shape(outline(`-64,-30! -68,-66 -50,-106 0,-125 50,-106 68,-66 64,-30! ${inner}`), c, {
    depth: 9,
    shade: 0.5,
    shine: 0.35,
    over: [shine(c), extra],
  });
const strand = (path: string, c: string) => line(path, dark(c, 0.41), 2, 0.35);
const lump = (path: string, c: string, over?: Art) => shape(path, c, { depth: 10, shade: 0.5, shine: 0.35, over });

/** Ring of hair: the inner outline runs the other way, which leaves it open. */
const hoop = (x: number, y: number, rx: number, ry: number, width: number) =>
  `${oval(x, y, rx, ry)}M${x - rx + width} ${y}a${rx - width} ${ry - width} 0 1 1 ${2 * (rx - width)} 0a${rx - width} ${ry - width} 0 1 1 ${-2 * (rx - width)} 0Z`;

const KNOT = outline('-16,-10 0,-14 16,-10 10,12 0,18 -10,12'); // of a braid

const SWEEP = '57,-54 45,-76 24,-93! 4,-82 -28,-71 -50,-62 -57,-52';
const FRINGE = '57,-52 51,-68! 34,-71 17,-76! 0,-72 -17,-76! -34,-71 -51,-68! -57,-52';
const PARTED = '57,-52 40,-76 0,-99! -40,-76 -57,-52';

const HAIR = {
  long: (c) => ({
    front: cap(SWEEP, c, strand('M24 -93C10 -100 -30 -96 -56 -66M24 -93C40 -98 56 -84 62 -56', c)),
    back: lump(
      mirrored('0,-122 46,-112 69,-74 70,-30 78,14 66,46 30,52 0,48'),
      c,
      strand('M-58 0C-62 20 -56 34 -50 46M58 0C62 20 56 34 50 46M-40 10V48M40 10V48', c),
    ),
  }),
  wavy: (c) => ({
    front: cap(PARTED, c, strand('M0 -99C-22 -98 -48 -82 -60 -52M0 -99C22 -98 48 -82 60 -52', c)),
    back: lump(
      mirrored('0,-122 48,-112 70,-78 66,-48 80,-22 72,2 84,24 66,48 34,44 0,40'),
      c,
      strand('M-64 -16C-54 0 -72 16 -58 40M64 -16C54 0 72 16 58 40', c),
    ),
  }),
  bob: (c) => ({ front: cap(FRINGE, c), back: lump(mirrored('0,-122 48,-112 70,-74 76,-30 74,0 52,10 0,4'), c) }),
  bun: (c) => ({
    front: cap(SWEEP, c),
    back: [
      lump(oval(0, -128, 27, 24), c, strand('M-18 -132C-6 -142 10 -142 18 -128M-14 -120C-4 -130 8 -128 12 -118', c)),
      lump(mirrored('0,-122 48,-112 66,-74 62,-30 40,-10 0,-6'), c),
    ],
  }),
  ponytail: (c, ribbon) => ({
    front: cap(SWEEP, c),
    back: lump(mirrored('0,-122 48,-112 66,-74 62,-30 0,-6'), c),
    tail: [
      lump(outline('0,-8! 22,-16 42,6 44,44 26,88 18,94! 14,60 2,30 -8,10'), c, strand('M8 2C24 14 30 40 24 76', c)),
      shape(oval(3, -2, 9, 10), ribbon, { depth: 4 }),
    ],
  }),
  twintails: (c, ribbon) => ({
    front: cap(FRINGE, c),
    back: [
      lump(mirrored('0,-122 48,-112 66,-74 62,-30 0,-6'), c),
      both([
        lump(outline('56,-64! 82,-66 96,-36 90,4 74,26! 68,-6 60,-36'), c),
        shape(oval(62, -62, 8, 9), ribbon, { depth: 4 }),
      ]),
    ],
  }),
  updo: (c) => ({
    front: [
      cap(PARTED, c, strand('M0 -99C-22 -98 -48 -82 -60 -52M0 -99C22 -98 48 -82 60 -52', c)),
      both(line('M60 -40C66 -26 56 -16 60 -4', c, 5)),
    ],
    back: lump(mirrored('0,-146 26,-140 38,-122 56,-100 66,-70 60,-30 0,-10'), c),
  }),
  /** Long and straight under a blunt fringe. */
  hime: (c) => ({
    front: [
      cap(
        '57,-50 55,-64! 28,-67 0,-68 -28,-67 -55,-64! -57,-50',
        c,
        strand('M-30 -110L-34 -68M2 -118V-68M34 -110L38 -68', c),
      ),
      both(lump(outline('50,-72 66,-70 70,-30 66,8! 54,6! 56,-30'), c)),
    ],
    back: lump(
      mirrored('0,-122 46,-112 69,-74 72,-30 76,30 74,62! 30,66 0,66'),
      c,
      strand('M-56 0V58M-28 10V62M28 10V62M56 0V58', c),
    ),
  }),
  /** Swept over one shoulder. */
  side: (c) => ({
    front: [
      lump(
        outline('40,-90 66,-70 78,-20 72,24 80,60 62,84! 48,64 54,30 46,0 58,-34'),
        c,
        strand('M66 -50C72 -20 60 10 66 50M54 -10C50 20 60 40 60 76', c),
      ),
      cap(
        '57,-50 50,-70 34,-84 10,-88 -22,-98! -40,-76 -57,-46',
        c,
        strand('M-22 -98C10 -104 44 -90 60 -52M-22 -98C-40 -92 -54 -76 -60 -50', c),
      ),
    ],
    back: lump(mirrored('0,-122 46,-112 69,-74 70,-30 66,4 30,12 0,8'), c),
  }),
  braid: (c, ribbon) => ({
    front: [
      cap(SWEEP, c, strand('M24 -93C10 -100 -30 -96 -56 -66M24 -93C40 -98 56 -84 62 -56', c)),
      times(5, (i) =>
        at(-62 + i * 2, -22 + i * 20, shape(KNOT, c, { depth: 6, shine: 0.35 }), { scale: 1 - i * 0.08 }),
      ),
      shape(outline('-62,76 -44,76 -40,98 -53,108! -64,96'), c, { depth: 5 }),
      shape(oval(-53, 77, 10, 6), ribbon, { depth: 3 }),
    ],
    back: lump(mirrored('0,-122 48,-112 66,-74 66,-30 40,-6 0,-2'), c),
  }),
  /** Big curls down to the shoulders. */
  curly: (c) => ({
    front: cap('57,-52 50,-74 36,-70 26,-86 8,-78 -8,-92 -24,-76 -40,-80 -50,-66 -57,-50', c),
    back: [
      [0, -116, 24],
      [-32, -110, 24],
      [32, -110, 24],
      [-56, -90, 24],
      [56, -90, 24],
      [-68, -60, 23],
      [68, -60, 23],
      [-70, -26, 24],
      [70, -26, 24],
      [-62, 6, 23],
      [62, 6, 23],
      [0, -20, 50],
    ].map(([x, y, r]) => lump(oval(x, y, r), c)),
  }),
  pixie: (c) => ({
    front: lump(
      outline(
        '-62,-34! -68,-70 -54,-108 -16,-126 28,-124 60,-102 68,-68 62,-34! 56,-46 52,-64! 36,-66 10,-78 -14,-96! -24,-74 -42,-62 -54,-44!',
      ),
      c,
      [shine(c), strand('M-14 -96C10 -104 44 -92 60 -60', c)],
    ),
    back: lump(mirrored('0,-122 48,-112 66,-74 64,-26! 40,-12 0,-8'), c),
  }),
  /** Two buns on top. */
  buns: (c, ribbon) => ({
    front: cap(FRINGE, c),
    back: [
      both([
        lump(oval(46, -126, 24, 22), c, strand('M32 -130C40 -140 54 -138 60 -128M36 -118C46 -126 56 -124 60 -118', c)),
        shape(oval(38, -108, 12, 6), ribbon, { depth: 3 }),
      ]),
      lump(mirrored('0,-122 48,-112 68,-74 68,-30 40,-6 0,-2'), c),
    ],
  }),
  /** Court style: two standing loops. */
  loops: (c, ribbon) => ({
    front: [
      cap(PARTED, c, strand('M0 -99C-22 -98 -48 -82 -60 -52M0 -99C22 -98 48 -82 60 -52', c)),
      both(lump(outline('54,-60 66,-58 66,-20 62,18! 56,10 60,-24'), c)),
    ],
    back: [
      both([lump(hoop(27, -136, 21, 26, 13), c), shape(oval(22, -114, 11, 5), ribbon, { depth: 3 })]),
      lump(mirrored('0,-122 46,-112 69,-74 68,-30 70,20 60,54! 28,56 0,56'), c),
    ],
  }),
  granny: (c) => ({
    front: lump(
      outline(
        '-64,-40 -72,-62 -62,-84 -52,-106 -28,-118 0,-126 28,-118 52,-106 62,-84 72,-62 64,-40 54,-56 46,-74 26,-86 0,-82 -26,-86 -46,-74 -54,-56',
      ),
      c,
      [
        shine(c),
        strand(
          'M-30 -114C-36 -104 -28 -94 -20 -98M30 -114C36 -104 28 -94 20 -98M-58 -80C-50 -78 -52 -66 -60 -64M58 -80C50 -78 52 -66 60 -64',
          c,
        ),
      ],
    ),
    back: lump(oval(0, -126, 25, 20), c),
  }),
  short: (c) => ({
    front: lump(
      outline(
        '-62,-44! -67,-72 -54,-106 -20,-124 26,-124 58,-104 67,-70 62,-44! 56,-54 52,-76! 30,-82 6,-92! -14,-80 -50,-74! -56,-54',
      ),
      c,
      shine(c),
    ),
  }),
  slick: (c) => ({
    front: lump(
      outline(
        '-62,-40! -66,-72 -56,-102 -30,-120 10,-130 48,-120 66,-92 62,-40! 55,-54 50,-82 20,-93 -24,-88 -50,-80 -55,-54',
      ),
      c,
      [
        shine(c, 'M-36 -104C-16 -120 20 -122 40 -112'),
        strand('M-44 -86C-30 -108 10 -116 52 -106M-20 -90C0 -104 30 -106 58 -94', c),
      ],
    ),
  }),
  spiky: (c) => ({
    front: lump(
      outline(
        '-62,-42! -74,-66! -64,-78 -74,-98! -50,-104 -46,-126! -20,-118 -4,-136! 16,-120 38,-130! 46,-108 70,-104! 64,-80 74,-64! 62,-42! 56,-56 50,-74! 38,-84 26,-70! 12,-84 -4,-68! -18,-84 -34,-70! -48,-78 -56,-56',
      ),
      c,
      shine(c),
    ),
  }),
  curls: (c) => ({
    front: lump(
      outline(
        '-60,-44 -72,-58 -68,-78 -70,-98 -52,-108 -42,-124 -20,-122 0,-132 20,-122 42,-124 52,-108 70,-98 68,-78 72,-58 60,-44 55,-62 44,-76 28,-80 14,-88 0,-80 -16,-88 -30,-78 -46,-76 -55,-62',
      ),
      c,
      shine(c),
    ),
  }),
  sides: (c) => ({ front: both(lump(outline('50,-88 64,-84 72,-62 66,-40 57,-44 55,-62'), c)) }),
  bowl: (c) => ({
    front: lump(
      outline('-60,-42! -69,-66 -52,-106 0,-125 52,-106 69,-66 60,-42! 55,-62! 30,-66 0,-67 -30,-66 -55,-62!'),
      c,
      shine(c),
    ),
  }),
  puffs: (c) => ({
    back: [
      both(lump(outline('40,-100 58,-118 78,-110 94,-92 90,-70 96,-50 78,-36 56,-44'), c)),
      lump(oval(0, -112, 18, 13), c),
    ],
  }),
  tuft: (c) => ({ front: lump(outline('-12,-104! -16,-122 2,-134 18,-124 10,-114! 4,-120 -2,-114 8,-102!'), c) }),
  messy: (c) => ({
    front: [
      cap('57,-52 50,-70 42,-62! 36,-82 22,-68! 12,-88 -8,-70! -16,-84 -34,-64! -42,-74 -54,-54!', c),
      line('M-10 -122C-18 -138 -30 -136 -32 -130M8 -124C14 -140 28 -138 28 -132', c, 4),
    ],
    back: lump(mirrored('0,-122 48,-112 74,-80! 68,-56 82,-34! 72,-12 82,14! 60,12 54,34! 38,18 22,36! 0,20'), c),
  }),
} satisfies Record<string, (color: string, ribbon: string) => Hair>;
export type HairStyle = keyof typeof HAIR;
/** Styles that hang over the brows. */
export const FRINGES: HairStyle[] = ['bob', 'twintails', 'buns', 'hime', 'bowl', 'messy'];

/** Hair is worn like a garment. Its second picture is for under a hat: cut off above the forehead. */
export function hair(style: HairStyle, color: string, ribbon = '#ff5f7e'): Part[] {
  const { front, back, tail }: Hair = HAIR[style](color, ribbon);
  const underHat = (p: Part): Part => ({
    ...p,
    pictures: { ...p.pictures, hat: clipped('M-200 -94H200V300H-200Z', p.pictures.main) },
  });
  return [
    ...(back ? [underHat(part('back', 'head', 'hairBack', back))] : []),
    ...(tail ? [part('tail', 'tail', 'hairBack', tail)] : []),
    ...(front ? [underHat(part('main', 'head', 'hair', front))] : []),
  ];
}
/** A wig, seen from behind. */
export const wig = (...look: Parameters<typeof hair>): Art =>
  hair(...look)
    .reverse()
    .map(({ pictures }) => pictures.main);
