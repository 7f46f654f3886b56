// Garments. To add one, add a function here: from the body's measures and a few words to parts.
import type { IconName } from '../icons.ts';
import { at, both, dark, flat, GOLD, light, line, mirrored, outline, oval, ring, shape, times } from '../paint.ts';
import { beastColor, beastHead } from './beasts.ts';
import { type Body, bothSides, limb, type Part, part, trunk, waistY } from './body.ts';
import type { HairStyle } from './hair.ts';
import { eyes, mouths } from './head.ts';
import {
  belt,
  dressTop,
  folds,
  neckline,
  PRINTS,
  type Print,
  patch,
  type Sleeve,
  seat,
  shirtCollar,
  skirtPart,
  sleeves,
  standCollar,
  stud,
  top,
  trouserLegs,
} from './tailoring.ts';

/** The words that describe anything worn. Each garment uses those that suit it. */
export interface Look {
  color?: string;
  /** The second colour: hem, collar, buttons, tie, band of a hat. */
  trim?: string;
  /** The colour below or between: the shirt of a suit, the sash of a robe, the gem of a crown. */
  inner?: string;
  /** Share of the legs that it covers, 0 to 1. */
  long?: number;
  /** How far a skirt opens, in pixels. */
  flare?: number;
  sleeve?: Sleeve;
  print?: Print;
  cut?: 'polo' | 'bow' | 'open' | 'zip' | 'flat' | 'sneaker' | 'boot' | 'heel';
  /** Hair only. */
  style?: HairStyle;
  /** Picture on a cap. */
  sign?: IconName;
}
export type Garment = (b: Body, look: Look) => Part[];

/** Pointed front of a jacket: shirt, tie and lapels. */
function jacketFront(b: Body, color: string, shirt: string, tie: string, cut: Look['cut']): Part[] {
  const T = b.torso;
  const lapel = `1,${-T * 0.34}! ${b.neck + 1},${-T - 3}! ${b.neck + 9},${-T + 1}! ${b.neck + 10},${-T * 0.72}! ${b.neck + 4},${-T * 0.68}!`;
  const long = `-4,${1 - T}! 4,${1 - T}! 3,${8 - T}! 6,${-T * 0.45}! 0,${-T * 0.36}! -6,${-T * 0.45}! -3,${8 - T}!`;
  const knot =
    cut === 'bow'
      ? both(shape(outline(`0,${5 - T} 11,${-1 - T} 11,${11 - T}`), tie, { depth: 3 }))
      : shape(outline(long), tie, { depth: 3 });
  const opening = flat(outline(`0,${-T * 0.33}! ${b.neck + 5},${-T - 5}! ${-b.neck - 5},${-T - 5}!`), shirt);
  return [
    top(b, color, [opening, line(`M0 ${-T * 0.33}V20`, dark(color, 0.38), 2, 0.5)], 12),
    part('lapel', 'torso', 'neck', [
      cut === 'open' ? neckline(b, 6) : knot,
      both(shape(outline(lapel), light(color, 0.12), { depth: 3 })),
      stud(4, -T * 0.24),
    ]),
  ];
}

export const CLOTHES = {
  shirt: (
    b,
    { color = '#4aa8ff', trim = light(color, 0.6), sleeve = 'short', print = 'plain', inner = '#ffffff', cut },
  ) => [
    top(b, color, [PRINTS[print](b, inner), neckline(b, 9, cut === 'polo' ? undefined : trim)]),
    ...(cut === 'polo'
      ? [part('collar', 'torso', 'neck', [shirtCollar(b, trim), stud(0, -b.torso * 0.62, trim)])]
      : []),
    ...sleeves(b, color, sleeve, trim),
  ],
  singlet: (b, { color = '#f6f4ff' }) => [
    top(b, color, [neckline(b, 18), both(flat(oval(b.chest + 5, 12 - b.torso, 9, 18), b.skin))]),
  ],
  trousers: (b, { color = '#4a66b8', long = 1, trim }) => [seat(b, color), ...trouserLegs(b, color, long, trim)],
  skirt: (b, { color = '#ff6b8a', long = 0.4, flare = 14, trim }) => [skirtPart(b, color, long, flare, { hem: trim })],
  dress: (
    b,
    { color = '#ff6b8a', trim = light(color, 0.75), sleeve = 'puff', long = 0.45, flare = 18, print = 'plain' },
  ) => [
    dressTop(b, color, [PRINTS[print](b, trim), neckline(b, 13, trim)]),
    skirtPart(b, color, long, flare, { hem: trim }),
    belt(b, trim),
    ...sleeves(b, color, sleeve, trim),
  ],
  /** Ball gown; flare 10 makes it a slim evening dress. */
  gown: (b, { color = '#8a5bff', trim = GOLD, flare = 46 }) => {
    const T = b.torso;
    const lace = light(color, 0.55);
    const length = b.leg * 0.95 - waistY(b);
    const w = b.hip + flare;
    const scallops = times(9, (i) =>
      shape(oval((i - 4) * w * 0.27, length + 2 - (i - 4) ** 2 * 0.5, w * 0.17, 11), lace, { depth: 4 }),
    );
    const skirt = `0,-5 ${b.waist + 2},-5! ${b.hip + flare * 0.62},${length * 0.36} ${w},${length * 0.86} ${w - 6},${length} 0,${length + 7}`;
    const drape = `3,-4! ${b.waist + 2},-4! ${b.hip + flare * 0.62},${length * 0.36} ${w * 0.98},${length * 0.72} ${w * 0.45},${length * 0.62} 14,${length * 0.3}`;
    const corset = `0,${-T * 0.68} ${b.chest * 0.5},${-T * 0.78} ${b.chest + 2},${-T * 0.7}! ${b.chest + 1},${-T * 0.5} ${b.waist + 2},${waistY(b)} ${b.hip},0! 0,4`;
    return [
      part('skirt', 'skirt', 'over', [
        shape(mirrored(skirt), light(color, 0.35), { depth: 11, over: [folds(w, length, color), scallops] }),
        both(shape(outline(drape), color, { over: folds(w, length * 0.7, color) })),
      ]),
      part(
        'top',
        'torso',
        'top',
        shape(mirrored(corset), color, { depth: 7, over: line(`M0 ${-T * 0.68}V0`, dark(color), 2, 0.4) }),
      ),
      part(
        'sleeves',
        'torso',
        'sleeves',
        both(shape(oval(b.shoulder + 3, -T * 0.72, b.limb + 5, 8), lace, { depth: 4 })),
      ),
      belt(b, trim, { buckle: light(trim, 0.5) }),
    ];
  },
  /** With trousers or a skirt of the same colour it is a suit. */
  jacket: (b, { color = '#3d4a7a', inner = '#ffffff', trim = '#ff5a5f', cut }) => {
    if (cut !== 'zip') return [...jacketFront(b, color, inner, trim, cut), ...sleeves(b, color, 'long', inner)];
    const T = b.torso;
    const yoke = flat(`M-60 ${-T - 8}H60V${-T * 0.7}H-60Z`, trim);
    return [
      top(
        b,
        color,
        [yoke, line(`M-60 ${-T * 0.66}H60`, inner, 3), line(`M0 ${-T}V20`, dark(color, 0.38), 2.5, 0.7)],
        12,
      ),
      standCollar(b, trim),
      ...sleeves(b, color, 'long', trim),
    ];
  },
  overalls: (b, { color = '#2f7de0', inner = '#ffd23d' }) => {
    const T = b.torso;
    const strap = `${b.chest * 0.4},${-T * 0.6}! ${b.neck + 6},${-T - 1}! ${b.neck + 14},${2 - T}! ${b.chest * 0.7},${-T * 0.6}!`;
    const bib = `0,${-T * 0.64} ${b.chest * 0.72},${-T * 0.64}! ${b.chest * 0.78},${-T * 0.36} ${b.waist + 3},${waistY(b) + 2}! 0,${waistY(b) + 3}`;
    const pocket = `0,${-T * 0.56} 9,${-T * 0.56}! 8,${-T * 0.37} 0,${-T * 0.34}`;
    return [
      seat(b, color, 'over'),
      ...trouserLegs(b, color, 1, light(color, 0.4)),
      top(b, inner, neckline(b, 9, light(inner, 0.5))),
      ...sleeves(b, inner, 'short', light(inner, 0.5)),
      part('bib', 'torso', 'over', [
        both(shape(outline(strap), color, { depth: 3 })),
        shape(mirrored(bib), color, { depth: 6, shade: 0.2 }),
        shape(mirrored(pocket), light(color, 0.18), { depth: 3 }),
        both(stud(b.chest * 0.55, -T * 0.58, GOLD, 3.4)),
      ]),
    ];
  },
  apron: (b, { color = '#ffffff', trim = '#ff6b5e' }) => {
    const T = b.torso;
    const cut = `0,${-T * 0.68} ${b.chest * 0.66},${-T * 0.68}! ${b.chest * 0.72},${-T * 0.4} ${b.waist + 3},${-T * 0.2}! ${b.hip + 3},${b.leg * 0.3} ${b.hip - 6},${b.leg * 0.42} 0,${b.leg * 0.44}`;
    return [
      part('apron', 'torso', 'over', [
        both(line(`M${b.neck + 4} ${-T}L${b.chest * 0.55} ${-T * 0.62}`, trim, 4)),
        shape(mirrored(cut), color, { depth: 7, over: line(`M-70 ${-T * 0.22}H70`, trim, 4) }),
        shape(mirrored('0,2 13,2! 12,16 0,20'), light(color, 0.1), { depth: 4 }),
      ]),
    ];
  },
  /** Open coat over whatever else is worn. */
  coat: (b, { color = '#ffffff', long = 0.5, trim = light(color, 0.5) }) => {
    const T = b.torso;
    const low = b.leg * long;
    const half = `${b.neck - 1},${-T - 3}! ${b.shoulder + 3},${8 - T} ${b.chest + 4},${-T * 0.6} ${b.waist + 5},${-T * 0.28} ${b.hip + 6},4 ${b.hip + 9},${low}! 9,${low + 4}! 7,${-T * 0.3}`;
    const lapel = `${b.neck - 2},${-T - 4}! ${b.neck + 10},${-T}! ${b.neck + 12},${-T * 0.7}! 7,${-T * 0.36}!`;
    const pocket = line(`M${b.hip * 0.6} 2H${b.hip + 1}`, dark(color), 2.5, 0.5);
    return [
      part(
        'coat',
        'torso',
        'over',
        both([shape(outline(half), color, { depth: 7 }), shape(outline(lapel), trim, { depth: 3 }), pocket]),
      ),
      ...sleeves(b, color, 'long', trim),
    ];
  },
  qipao: (b, { color = '#e0334a', trim = GOLD, long = 0.72 }) => {
    const T = b.torso;
    const low = b.leg * long;
    const cut = trunk(b, 2).replace(/ \S+ \S+$/, ` ${b.hip + 2},${low * 0.6} ${b.hip - 2},${low}! 0,${low + 4}`);
    const flower = [ring(5, flat(oval(0, -6, 4, 4.5), light(trim))), flat(oval(0, 0, 3), '#ffffff')];
    const details = [
      line(`M0 ${-T}Q4 ${-T * 0.7} ${b.chest + 4} ${-T * 0.62}`, trim, 3),
      stud(3, -T * 0.8, trim),
      line(`M${-b.hip} ${low - 1}Q0 ${low + 7} ${b.hip} ${low - 1}`, trim, 7),
      line(`M${b.hip * 0.5} ${low}V${low * 0.45}`, dark(color, 0.38), 2.5, 0.6),
      at(-8, low * 0.5, flower, { scale: 1.2 }),
      at(5, low * 0.18, flower, { scale: 0.8 }),
    ];
    return [
      part('dress', 'torso', 'top', shape(mirrored(cut), color, { depth: 9, over: details })),
      standCollar(b, trim),
      ...sleeves(b, color, 'short', trim),
    ];
  },
  /** Jacket with knotted buttons; long makes it the gown of a scholar. */
  tang: (b, { color = '#a8323e', trim = GOLD, long = 0 }) => {
    const T = b.torso;
    const knots = [0.78, 0.54, 0.3, 0.06].map((k) => [line(`M-8 ${-T * k}H8`, trim, 3), stud(0, -T * k, trim, 3)]);
    const front = [line(`M0 ${-T}V20`, dark(color, 0.38), 2, 0.6), knots];
    return [
      ...(long
        ? [
            dressTop(b, color, front),
            skirtPart(b, color, long, 5, { over: line('M0 0V200', dark(color, 0.38), 2, 0.6) }),
          ]
        : [top(b, color, front, 14)]),
      standCollar(b, trim),
      ...sleeves(b, color, 'long', trim),
    ];
  },
  /** Crossed collar and sash: court dress, monk's habit or bathrobe. */
  robe: (
    b,
    {
      color = '#7fc4e8',
      trim = light(color, 0.7),
      inner = '#ff8fa3',
      long = 0.95,
      flare = 12,
      sleeve = 'wide',
      print = 'plain',
    },
  ) => {
    const T = b.torso;
    const collar = (side: number) =>
      line(`M${side * (b.neck + 3)} ${-T - 5}L${-side * b.waist * 0.75} ${-T * 0.22}`, trim, 9);
    const shadow = line(`M${b.neck + 6} ${-T - 5}L${-b.waist * 0.75 + 4} ${-T * 0.18}`, dark(color, 0.5), 4, 0.3);
    const ribbon = (x: number, low: number) =>
      shape(outline(`${x},${-T * 0.26}! ${x + 8},${-T * 0.26}! ${x + 10},${low}! ${x},${low - 4}!`), inner, {
        depth: 3,
      });
    return [
      dressTop(b, color, [
        PRINTS[print](b, trim),
        flat(outline(`${-b.neck - 3},${-T - 8}! ${b.neck + 3},${-T - 8}! 0,${-T * 0.66}!`), b.skin),
        collar(-1),
        shadow,
        collar(1),
      ]),
      skirtPart(b, color, long, flare, {
        hem: trim,
        over: line(`M${b.waist * 0.3} 0Q${b.hip * 0.4} ${b.leg * 0.4} ${b.hip * 0.3} 200`, trim, 4, 0.8),
      }),
      belt(b, inner, { wide: 8 }),
      part('ribbon', 'torso', 'over', [
        ribbon(-4, b.leg * 0.3),
        ribbon(3, b.leg * 0.22),
        shape(oval(3, waistY(b), 6), light(inner, 0.2), { depth: 3 }),
      ]),
      ...sleeves(b, color, sleeve, trim),
    ];
  },
  rags: (b, { color = '#a98b6a' }) => {
    const w = b.hip + 9;
    const y = b.leg * 0.34;
    const torn = `${-b.waist - 2},-5! ${b.waist + 2},-5! ${w},${y}! ${w - 9},${y + 4}! ${w - 12},${y + 18}! ${w - 23},${y + 6}! 4,${y + 20}! -8,${y + 8}! -16,${y + 17}! ${9 - w},${y + 4}! ${-w},${y + 8}!`;
    const rope = `M${-b.waist - 2} ${waistY(b)}Q0 ${waistY(b) + 6} ${b.waist + 2} ${waistY(b)}M6 ${-b.torso * 0.25}L10 6M7 ${-b.torso * 0.25}L2 2`;
    return [
      top(b, color, [neckline(b, 12, dark(color, 0.22)), patch(b.chest * 0.5, -b.torso * 0.5, '#7f9bb5')]),
      part('skirt', 'skirt', 'over', [
        shape(outline(torn), dark(color, 0.06), { depth: 7, over: folds(w, y + 20, color) }),
        patch(-10, y * 0.6, '#c97f6a', -10),
      ]),
      part('rope', 'torso', 'over', line(rope, '#e2c58e', 4)),
      ...sleeves(b, color, 'short', dark(color, 0.19)),
    ];
  },
  fur: (b, { color = '#a9744a', inner = light(color, 0.6) }) => [
    top(b, color, flat(oval(0, -b.torso * 0.34, b.waist * 0.72, b.torso * 0.42), inner), 12),
    seat(b, color),
    ...trouserLegs(b, color, 1),
    ...sleeves(b, color, 'long'),
  ],
  armour: (b, { color = '#c3cbe0', trim = GOLD, inner = '#c8323e' }) => {
    const T = b.torso;
    const plate = `0,${-T * 0.95} ${b.neck + 8},${-T * 0.98}! ${b.chest + 4},${-T * 0.62} ${b.waist + 5},${waistY(b) + 3}! 0,${waistY(b) + 6}`;
    const scales = times(3, (row) => line(`M-80 ${14 + row * 15}${'q6 9 12 0'.repeat(14)}`, dark(color), 2, 0.6));
    return [
      top(b, inner),
      skirtPart(b, color, 0.42, 12, { hem: trim, over: scales }),
      part('plate', 'torso', 'over', [
        shape(mirrored(plate), color, { depth: 9, shine: 0.9, over: line(`M0 ${-T}V20`, dark(color), 2.5, 0.5) }),
        both([
          shape(oval(b.chest * 0.46, -T * 0.6, b.chest * 0.34), trim, { depth: 4 }),
          shape(oval(b.chest * 0.46, -T * 0.6, b.chest * 0.22), light(color, 0.4), { depth: 3 }),
        ]),
      ]),
      belt(b, trim, { buckle: inner, wide: 6 }),
      part(
        'shoulders',
        'torso',
        'neck',
        both([
          shape(oval(b.shoulder + 3, 14 - T, 17, 14), color, { shine: 0.9 }),
          stud(b.shoulder + 3, 14 - T, trim, 5),
        ]),
      ),
      ...sleeves(b, inner, 'long', trim),
    ];
  },
  barrel: (b, { color = '#c98b52', trim = '#8f9ab8' }) => {
    const T = b.torso;
    const low = b.leg * 0.36;
    const w = b.hip + 18;
    const high = -T * 0.74;
    const staves = [-0.66, -0.33, 0, 0.33, 0.66].map((k) =>
      line(`M${w * k * 0.9} ${high}Q${w * k * 1.15} ${(high + low) / 2} ${w * k * 0.9} ${low}`, dark(color), 2.5, 0.6),
    );
    const hoops = [0.16, 0.84].map((k) => line(`M-90 ${high + (low - high) * k - 8}q90 16 180 0`, trim, 9));
    return [
      part('barrel', 'torso', 'over', [
        both(line(`M${b.neck + 7} ${1 - T}L${w * 0.6} ${high + 8}`, dark(color), 7)),
        shape(
          mirrored(`0,${high} ${w - 5},${high}! ${w + 6},${(high + low) / 2} ${w - 5},${low}! 0,${low + 2}`),
          color,
          { depth: 14, over: [staves, hoops] },
        ),
      ]),
    ];
  },

  // ---- hands and feet
  shoes: (b, { color = '#ff5a5f', cut = 'flat', trim = '#ffffff' }) => {
    const y = b.leg / 2 - 6;
    const w = b.thigh * 0.72 + 3;
    const sole = [
      shape(mirrored(`0,${y + 3} ${w + 1},${y + 2} ${w + 1},${y + 8}! 0,${y + 9}`), trim, { depth: 2 }),
      line(`M-4 ${y - 4}L4 ${y - 1}M4 ${y - 4}L-4 ${y - 1}`, trim, 1.8),
    ];
    return bothSides('shoe', 'shin', 'shoes', [
      cut === 'boot' && at(0, y - 24, limb(22, w * 0.9, w * 0.85, color)),
      shape(mirrored(`0,${y - 8} ${w * 0.8},${y - 6} ${w + 1},${y + 2} ${w},${y + 7}! 0,${y + 8}`), color, {
        depth: 4,
      }),
      cut === 'sneaker' && sole,
      cut === 'heel' && flat(mirrored(`0,${y - 9} ${w * 0.5},${y - 8} 0,${y - 1}`), b.skin),
    ]);
  },
  gloves: (b, { color = '#ffffff' }) => {
    const r = b.limb;
    const wrist = b.fore;
    const cut = `0,${wrist * 0.25} ${r * 0.95},${wrist * 0.25}! ${r * 0.95},${wrist} ${r * 1.15},${wrist + r * 0.8} 0,${wrist + r * 1.95}`;
    const thumb = oval(-r * 0.88, wrist + r * 0.22, r * 0.52, r * 0.92);
    const worn = [shape(thumb, color, { depth: 3 }), shape(mirrored(cut), color, { depth: 5 })];
    return bothSides('glove', 'fore', 'cuffs', worn, true);
  },
  /** Tub of warm water round the feet. */
  basin: (_, { color = '#ff7f6b' }) => [
    part('back', 'whole', 'back', [
      shape(oval(0, -30, 62, 13), dark(color, 0.1)),
      flat(oval(0, -29, 55, 9), '#9fe2ff'),
    ]),
    part('front', 'whole', 'front', [
      shape(outline('-62,-30! -40,-20 0,-17 40,-20 62,-30! 50,4 0,10 -50,4'), color),
      [
        [-38, -24, 9],
        [-22, -19, 7],
        [30, -21, 10],
        [45, -26, 6],
      ].map(([x, y, r]) => shape(oval(x, y, r), '#f4fcff', { depth: 4 })),
    ]),
  ],

  // ---- neck and back
  scarf: (b, { color = '#ff5a5f' }) => [
    part('scarf', 'torso', 'neck', [
      shape(
        outline(`6,${4 - b.torso} 20,${8 - b.torso} 18,${-b.torso * 0.35}! 6,${-b.torso * 0.32}!`),
        dark(color, 0.06),
        { depth: 4 },
      ),
      shape(
        mirrored(`0,${-b.torso - 5} ${b.neck + 8},${-b.torso - 6} ${b.neck + 11},${4 - b.torso} 0,${12 - b.torso}`),
        color,
        { depth: 5 },
      ),
    ]),
  ],
  /** long: from a necklace (0) to the beads of a monk (1). */
  pearls: (b, { color = '#ffffff', long = 0 }) => {
    const r = 3.4 + long * 3.6;
    const bead = (i: number) => {
      const side = (i - 4) / 4;
      return shape(
        oval(side * (b.neck + 5 + long * 8), 11 - b.torso + long * 34 - side * side * (11 + long * 34), r),
        color,
        { depth: 2.5, shade: 0.4 },
      );
    };
    return [part('pearls', 'torso', 'neck', times(9, bead))];
  },
  ruff: (b, { color = '#ffffff', trim = '#ff5a6e' }) => {
    const ring = (tint: string, y: number) =>
      times(7, (i) =>
        shape(oval(((i - 3) * (b.neck + 12)) / 3, 4 - b.torso + y - Math.abs(i - 3) * 2, 8, 9), tint, { depth: 4 }),
      );
    return [part('ruff', 'torso', 'neck', [ring(trim, 7), ring(color, 0)])];
  },
  /** Fur or feather collar round the shoulders. */
  stole: (b, { color = '#ffffff' }) => [
    part(
      'stole',
      'torso',
      'neck',
      both(
        [0, 1, 2, 3].map((i) => shape(oval(b.neck + 2 + i * 7, 2 - b.torso + i * i * 1.6, 10, 9), color, { depth: 6 })),
      ),
    ),
  ],
  cape: (b, { color = '#e8453c', trim = GOLD }) => {
    const cut = `0,${-b.torso} ${b.shoulder + 2},${4 - b.torso} ${b.hip + 18},${b.leg * 0.3} ${b.hip + 26},${b.leg * 0.72} 0,${b.leg * 0.78}`;
    const collar = both(
      shape(
        outline(
          `0,${2 - b.torso} ${b.neck + 4},${-b.torso - 6} ${b.shoulder + 3},${9 - b.torso} ${b.neck + 2},${12 - b.torso}`,
        ),
        color,
        { depth: 4 },
      ),
    );
    return [
      part(
        'back',
        'torso',
        'back',
        shape(mirrored(cut), color, { depth: 10, over: folds(b.hip + 24, b.leg * 0.8, color) }),
      ),
      part('collar', 'torso', 'neck', [collar, stud(0, 8 - b.torso, trim, 5)]),
    ];
  },
  wings: (b, { color = '#bfeaff' }) => {
    const T = b.torso;
    return [
      part(
        'wings',
        'torso',
        'back',
        at(0, 0, both(shape(outline(`6,${-T * 0.6} 50,${-T - 34} 78,${-T - 10} 58,${-T * 0.4} 66,-4 40,4`), color)), {
          alpha: 0.9,
        }),
      ),
    ];
  },
  /** A little brother who looks over the shoulder. */
  sidekick: (b, { color = beastColor('fish') }) => [
    part(
      'sidekick',
      'torso',
      'back',
      at(
        -b.shoulder - 24,
        -b.torso,
        [
          shape(mirrored('0,-6 20,0 24,40 0,70'), color),
          at(0, 0, [beastHead('fish', color), eyes({ size: 1.1 }).open, mouths().open], { scale: 0.52 }),
        ],
        { rotate: -12 },
      ),
    ),
  ],
} satisfies Record<string, Garment>;
