// The pieces that garments are cut from. Each one fits every body, because it is computed from the measures.
import {
  type Art,
  at,
  blurred,
  both,
  dark,
  flat,
  GOLD,
  light,
  line,
  mirrored,
  outline,
  oval,
  rect,
  ring,
  shape,
  times,
} from '../paint.ts';
import { type Body, bodice, bothSides, limb, type Part, part, trunk, waistY } from './body.ts';

export type Sleeve = 'none' | 'puff' | 'short' | 'long' | 'wide';
export type Print = keyof typeof PRINTS;

const hemLine = (y: number, half: number, color: string) => line(`M${-half} ${y}Q0 ${y + 4} ${half} ${y}`, color, 4);

export function sleeves(b: Body, color: string, kind: Sleeve, trim?: string): Part[] {
  const w = b.limb + 3;
  const cuff = b.fore - 8;
  if (kind === 'none') return [];
  if (kind === 'puff') return bothSides('sleeve', 'arm', 'sleeves', shape(oval(0, 7, w + 5, 13), color, { depth: 6 }));
  if (kind === 'short') {
    const end = b.arm * 0.6;
    return bothSides(
      'sleeve',
      'arm',
      'sleeves',
      limb(end, w, w + 1.5, color, { open: true, over: trim && hemLine(end - 1, w + 2, trim) }),
    );
  }
  const wide = kind === 'wide' ? 11 : 0;
  const edge = trim ?? (wide ? light(color, 0.4) : undefined);
  return [
    ...bothSides('sleeve', 'arm', 'sleeves', limb(b.arm, w, wide ? w + 1 : w - 1, color)),
    ...bothSides(
      'cuff',
      'fore',
      'cuffs',
      limb(cuff, wide ? w + 1 : w - 1, w - 1 + wide, color, {
        open: true,
        over: edge && hemLine(cuff - 1, w + wide, edge),
      }),
    ),
  ];
}

export function trouserLegs(b: Body, color: string, long: number, hem?: string): Part[] {
  const half = b.leg / 2;
  const w = b.thigh + 2;
  const knee = half * long * 1.5;
  const ankle = half - 14;
  if (long < 1)
    return bothSides(
      'leg',
      'leg',
      'legwear',
      limb(knee, w, w + 1.5, color, { open: true, over: hem && hemLine(knee - 1, w + 2, hem) }),
    );
  return [
    ...bothSides('leg', 'leg', 'legwear', limb(half, w, w * 0.88, color)),
    ...bothSides(
      'shin',
      'shin',
      'legwear',
      limb(ankle, w * 0.88, w * 0.92, color, { open: true, over: hem && hemLine(ankle - 1, w, hem) }),
    ),
  ];
}
/** Trousers between waist and legs; in overalls it lies over the shirt. */
export function seat(b: Body, color: string, layer: 'bottom' | 'over' = 'bottom'): Part {
  const cut = `0,${waistY(b)} ${b.waist + 3},${waistY(b)}! ${b.hip + 3},2 ${b.hip + 2},13 ${b.hip - b.thigh},17 0,15`;
  return part('seat', 'hips', layer, shape(mirrored(cut), color, { depth: 7, shade: 0.15 }));
}

/** Soft vertical shadows in hanging cloth. */
export const folds = (half: number, low: number, color: string) =>
  blurred(
    [-0.66, -0.22, 0.27, 0.7].map((k) =>
      line(`M${half * k * 0.5} 8Q${half * k * 0.8} ${low / 2} ${half * k} ${low + 8}`, dark(color, 0.38), 4, 0.28),
    ),
    1.5,
  );

/** From the waist down; long = share of the leg, flare = how far it opens. */
export function skirtPart(
  b: Body,
  color: string,
  long: number,
  flare: number,
  { hem, over }: { hem?: string; over?: Art } = {},
): Part {
  const length = b.leg * long - waistY(b);
  const w = b.hip + flare;
  const cut = `0,-5 ${b.waist + 2},-5! ${b.hip + flare * 0.5},${length * 0.32} ${w},${length - 6} ${w - 5},${length} 0,${length + 7}`;
  const edge = hem && line(`M${-w - 4} ${length - 7}Q0 ${length + 15} ${w + 4} ${length - 7}`, hem, 7);
  return part(
    'skirt',
    'skirt',
    'over',
    shape(mirrored(cut), color, { depth: 9, over: [folds(w, length, color), over, edge] }),
  );
}

export const top = (b: Body, color: string, over?: Art, hem = 8) =>
  part('top', 'torso', 'top', shape(mirrored(trunk(b, 2, hem)), color, { over }));
export const dressTop = (b: Body, color: string, over?: Art) =>
  part('top', 'torso', 'top', shape(mirrored(bodice(b, 2)), color, { over }));

/** Opening for the neck, drawn into a top. */
export function neckline(b: Body, deep = 9, edge?: string): Art {
  const opening = mirrored(
    `0,${-b.torso - 9} ${b.neck + 5},${-b.torso - 9}! ${b.neck + 3},${-b.torso} 0,${-b.torso + deep}`,
  );
  return [flat(opening, b.skin), edge && line(opening, edge, 3.5)];
}
export const shirtCollar = (b: Body, color: string) =>
  both(
    shape(
      outline(`0,${-b.torso + 11}! ${b.neck + 5},${-b.torso - 5}! ${b.neck + 10},${-b.torso + 4} 9,${-b.torso + 18}!`),
      color,
      { depth: 3 },
    ),
  );
export const standCollar = (b: Body, color: string) =>
  part(
    'collar',
    'torso',
    'neck',
    shape(
      mirrored(`0,${-b.torso - 3} ${b.neck + 2},${-b.torso - 6}! ${b.neck + 5},${-b.torso + 4}! 0,${-b.torso + 8}`),
      color,
      { depth: 3 },
    ),
  );

export function belt(b: Body, color: string, { buckle, wide = 5 }: { buckle?: string; wide?: number } = {}): Part {
  const y = waistY(b);
  const band = `0,${y - wide} ${b.waist + 2},${y - wide - 1}! ${b.waist + 3},${y + wide - 1}! 0,${y + wide}`;
  return part('belt', 'torso', 'over', [
    shape(mirrored(band), color, { depth: 3 }),
    buckle && shape(oval(0, y, 5.5, 5), buckle, { depth: 3 }),
  ]);
}
export const stud = (x: number, y: number, color = GOLD, r = 2.8) => shape(oval(x, y, r), color, { depth: 2 });
export const patch = (x: number, y: number, color: string, rotate = 8) =>
  at(
    x,
    y,
    [
      shape('M-6 -6H6V6H-6Z', color, { depth: 2 }),
      times(3, (i) => line(`M${i * 5 - 5} -6v2M${i * 5 - 5} 6v-2`, light(color, 0.7), 1.4)),
    ],
    { rotate },
  );

const HEART = 'M0 8C-16 -3 -9 -13 0 -6C9 -13 16 -3 0 8Z';
const STAR = 'M0 -10L3 -3.5L10 -2.5L5 2.5L6 9.5L0 6L-6 9.5L-5 2.5L-10 -2.5L-3 -3.5Z';
const badge = (path: string) => (b: Body, ink: string) => at(0, -b.torso * 0.5, flat(path, ink), { scale: 1.2 });
/** Patterns for tops, drawn in one ink. */
export const PRINTS = {
  plain: () => '',
  stripes: (b: Body, ink: string) => times(10, (i) => line(`M-70 ${-b.torso + 8 + i * 12}q70 6 140 0`, ink, 5)),
  dots: (b: Body, ink: string) =>
    times(70, (i) => {
      const row = Math.floor(i / 10);
      return flat(oval(-66 + (i % 10) * 14 + (row % 2) * 7, -b.torso + 10 + row * 13, 2.6), ink);
    }),
  flowers: (b: Body, ink: string) =>
    times(36, (i) => {
      const row = Math.floor(i / 6);
      return at(
        -54 + (i % 6) * 22 + (row % 2) * 11,
        -b.torso + 10 + row * 17,
        ring(5, flat(oval(0, -4, 2.6, 3.4), ink)),
      );
    }),
  /** Curled clouds of a court robe. */
  clouds: (b: Body, ink: string) =>
    [
      [-16, 0.55],
      [14, 0.36],
      [-8, 0.16],
    ].map(([x, k]) =>
      line(`M${x - 12} ${-b.torso * k}q4 -10 12 -6q4 -8 11 -2q8 -1 6 7M${x - 12} ${-b.torso * k}h26`, ink, 3),
    ),
  /** Hot and cold. */
  taps: (b: Body) =>
    [
      ['#ff5a4f', -11],
      ['#3f8ce8', 11],
    ].map(([color, x]) => [
      shape(rect(+x - 6, -b.torso * 0.66, 12, 8, 3), `${color}`, { depth: 3 }),
      line(`M${x} ${-b.torso * 0.54}v5`, '#a7acb8', 5),
    ]),
  heart: badge(HEART),
  star: badge(STAR),
};
