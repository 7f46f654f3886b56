// Pictures that choice levels share. Only the lists of pictures read this file.
import { type Body, bothSides, type Part, part, skinParts } from '#art/figures/body';
import type { Clip } from '#art/figures/clips';
import { draw, type Figure, figure, type Person, wear } from '#art/figures/figure';
import { type Jaw, skull } from '#art/figures/head';
import { puppet } from '#art/figures/props';
import { type IconName, icon } from '#art/icons';
import { type Art, at, both, dark, line, mirrored, oval, raised, ring, shape } from '#art/paint';
import { glitter, softLight } from '#art/signs';
import { piece, skeleton } from '#pictures/list';

const SIZE = 130;
const isDrawn = (tool: IconName | Art): tool is Art => typeof tool !== 'string' || tool.startsWith('<');
/** Pictures of the tools, by turn and letter: icons or drawings. */
export const tools = (list: Record<string, IconName | Art>) =>
  Object.fromEntries(
    Object.entries(list).map(([key, tool]) => [
      `texture/tool/${key}`,
      piece(() => (isDrawn(tool) ? tool : raised(icon(tool, SIZE)))),
    ]),
  );

/** Clothes without anybody in them. */
export const clothes = (person: Person, size = 1.5) =>
  at(
    0,
    (person.build === 'lady' ? 140 : 120) * size,
    draw(figure(person), { only: ({ name }) => Object.keys(person.wear!).some((worn) => name.split('.')[0] === worn) }),
    { scale: size },
  );

const SKIN = ['thighL', 'thighR', 'shinL', 'shinR', 'armL', 'armR', 'foreL', 'foreR', 'body', 'head'];
/** Only the listed looks. The skin counts as one. */
export function only(person: Person, ...looks: string[]): Figure {
  const doll = figure(person);
  for (const part of SKIN) wear(doll, part, false);
  for (const look of looks) wear(doll, look);
  return doll;
}

/** Another face on the same figure. */
export const face =
  (color: string, jaw: Jaw = 'square', more: Art = '', old = false) =>
  (): Part[] => [part('main', 'head', 'head', [skull(color, jaw, old), more])];

/** The same clothes on a stouter or slimmer body. */
export const shaped =
  (measures: Partial<Body>, ...clothes: ((b: Body) => Part[])[]) =>
  (b: Body): Part[] =>
    clothes.flatMap((make) => make({ ...b, ...measures }));

/** The whole skin in a figure and colour of its own. */
export const skin =
  (measures: Partial<Body>, color: string, undershirt = '#fff6ee') =>
  (b: Body) =>
    skinParts({ ...b, ...measures, skin: color }, { undershirt, straps: false });
/** A bare chest with muscles. It hides the undershirt, which would show round it, and the waistband. */
export const muscles =
  (color: string) =>
  (b: Body): Part[] => {
    const { torso: high, shoulder, chest, waist, hip } = b;
    const outline = `0,${-high - 3} 14,${-high - 3}! ${shoulder + 3},${6 - high} ${chest + 4},${-high * 0.6} ${waist + 5},${-high * 0.28} ${hip + 4},9! 0,11`;
    return [
      part('bare', 'torso', 'top', shape(mirrored(outline), color, { depth: 9 })),
      part('abs', 'torso', 'over', [
        both(line(`M2 ${-high * 0.62}Q16 ${-high * 0.5} 22 ${-high * 0.64}`, dark(color, 0.3), 3, 0.7)),
        [0.42, 0.28, 0.14].map((k) => both(shape(oval(7, -high * k, 6, 4.6), color, { depth: 3 }))),
      ]),
    ];
  };
/** The same little thing all over arms and legs. */
export const dotted =
  (measures: Partial<Body>, thing: (i: number) => Art) =>
  (b: Body): Part[] => {
    const { limb, thigh } = { ...b, ...measures };
    const along = (length: number, x: number) => [0.3, 0.72].map((k, i) => at(i ? -x : x, length * k, thing(i)));
    return [
      ...bothSides('arm', 'arm', 'sleeves', along(b.arm, limb * 0.2)),
      ...bothSides('fore', 'fore', 'cuffs', along(b.fore, limb * 0.2)),
      ...bothSides('thigh', 'leg', 'legwear', at(0, b.leg * 0.42, thing(0))),
      ...bothSides('shin', 'shin', 'legwear', along(b.leg / 2 - 12, thigh * 0.25)),
    ];
  };

const puff = (r: number) => shape(oval(0, 0, r), '#efe8fb', { depth: 14, shade: 0.3 });
const SPREAD = [
  [-70, -60, 78],
  [64, -90, 84],
  [-40, -190, 86],
  [58, -240, 78],
  [0, -330, 74],
  [-92, -290, 56],
  [96, -170, 60],
];
const CLOUDS = Object.fromEntries(SPREAD.map(([x, y, r], i) => [`puff${i}`, { x, y, art: puff(r) }]));
const swell = (i: number): Clip['bones'] => {
  const from = i * 0.03;
  const size = [0, 0.1, from + 0.01, 0.1, from + 0.25, 1.25, 0.7, 1.1, 1.2, 0.5];
  return { [`puff${i}`]: { scaleX: size, scaleY: size, x: [0, 0, 1.2, (i % 2 ? 1 : -1) * 40], y: [0, 0, 1.2, -60] } };
};
/** Hides a change: at "attack" nothing can be seen. */
export const smoke = skeleton(
  () => puppet(CLOUDS),
  {
    go: {
      time: 1.2,
      bones: Object.assign({}, ...SPREAD.map((_, i) => swell(i))),
      slots: Object.fromEntries(SPREAD.map((_, i) => [`puff${i}`, { alpha: [0, 1, 0.6, 1, 1.2, 0] }])),
      events: [[0.4, 'attack']],
    },
  },
  { idle: 'go', scale: 1 },
);

/** A burst of light that hides a change at the same moment. */
export const flash = skeleton(
  () =>
    puppet({
      light: { y: -200, art: softLight(620) },
      rays: { y: -200, art: ring(10, line('M0 -120V-270', '#fff6c0', 16, 0.9)) },
      stars: {
        y: -200,
        art: [
          [-150, -120],
          [130, -170],
          [170, 60],
          [-170, 90],
          [0, 190],
        ].map(([x, y]) => at(x, y, glitter(90))),
      },
    }),
  {
    go: {
      time: 0.9,
      bones: {
        light: { scaleX: [0, 0.1, 0.3, 1.3, 0.9, 0.6], scaleY: [0, 0.1, 0.3, 1.3, 0.9, 0.6] },
        rays: { scaleX: [0, 0.2, 0.35, 1, 0.9, 1.5], scaleY: [0, 0.2, 0.35, 1, 0.9, 1.5], rotation: [0, 0, 0.9, 50] },
        stars: { scaleX: [0, 0.2, 0.9, 1.5], scaleY: [0, 0.2, 0.9, 1.5], rotation: [0, 0, 0.9, -30] },
      },
      slots: {
        light: { alpha: [0, 0.4, 0.25, 1, 0.9, 0] },
        rays: { alpha: [0, 1, 0.5, 1, 0.9, 0] },
        stars: { alpha: [0, 1, 0.5, 1, 0.9, 0] },
      },
      events: [[0.3, 'attack']],
    },
  },
  { idle: 'go', scale: 1 },
);
