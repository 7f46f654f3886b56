// Measures of the body types, and the skin. Every part is drawn round the joint of its bone.
import { type Art, at, blurred, clipped, dark, fade, flat, light, line, mirrored, oval, shape } from '../paint.ts';

/** Back to front. Upper arms lie behind the body, forearms in front of everything, so that hands can reach the face. */
export const LAYERS = [
  ...(['shadow', 'back', 'hairBack', 'legs', 'shoes', 'legwear', 'arms', 'sleeves', 'body', 'bottom', 'top'] as const),
  ...(['over', 'neck', 'head', 'face', 'hair', 'brows', 'hat', 'held', 'hands', 'cuffs', 'front', 'fx'] as const),
];
export type Layer = (typeof LAYERS)[number];

/** One slot of a figure with its pictures; the first picture shows until a clip asks for another one. */
export interface Part {
  slot: string;
  bone: string;
  layer: Layer;
  pictures: Record<string, Art>;
}
export const part = (slot: string, bone: string, layer: Layer, art: Art): Part => ({
  slot,
  bone,
  layer,
  pictures: { main: art },
});
/** The same picture on the left and the right limb; what has a front (hands, gloves) is mirrored. */
export const bothSides = (slot: string, bone: string, layer: Layer, art: Art, mirror = false): Part[] =>
  ['L', 'R'].map((side) =>
    part(slot + side, bone + side, layer, mirror && side === 'L' ? at(0, 0, art, { flip: true }) : art),
  );

/** leg, torso, arm, fore are lengths, neck to thigh half widths; head is the scale of the head. */
const MEASURES = {
  woman: {
    head: 0.9,
    leg: 98,
    torso: 66,
    neck: 9,
    shoulder: 24,
    chest: 24,
    waist: 19,
    hip: 25,
    limb: 8.5,
    thigh: 12,
    arm: 33,
    fore: 28,
  },
  lady: {
    head: 0.88,
    leg: 116,
    torso: 72,
    neck: 8,
    shoulder: 24,
    chest: 23,
    waist: 17,
    hip: 25,
    limb: 8,
    thigh: 12,
    arm: 37,
    fore: 32,
  },
  man: {
    head: 0.9,
    leg: 100,
    torso: 72,
    neck: 12,
    shoulder: 30,
    chest: 30,
    waist: 26,
    hip: 26,
    limb: 10.5,
    thigh: 13,
    arm: 36,
    fore: 31,
  },
  big: {
    head: 0.95,
    leg: 92,
    torso: 84,
    neck: 17,
    shoulder: 40,
    chest: 46,
    waist: 50,
    hip: 43,
    limb: 14,
    thigh: 20,
    arm: 40,
    fore: 35,
  },
  elder: {
    head: 0.9,
    leg: 80,
    torso: 62,
    neck: 10,
    shoulder: 26,
    chest: 28,
    waist: 29,
    hip: 29,
    limb: 9,
    thigh: 12,
    arm: 32,
    fore: 28,
  },
  child: {
    head: 0.82,
    leg: 60,
    torso: 46,
    neck: 8,
    shoulder: 19,
    chest: 20,
    waist: 20,
    hip: 21,
    limb: 7.5,
    thigh: 10,
    arm: 23,
    fore: 21,
  },
  pet: {
    head: 0.62,
    leg: 26,
    torso: 32,
    neck: 10,
    shoulder: 15,
    chest: 19,
    waist: 22,
    hip: 22,
    limb: 7.5,
    thigh: 10,
    arm: 13,
    fore: 11,
  },
};
export type Build = keyof typeof MEASURES;
export type Measures = (typeof MEASURES)[Build];
export type Body = Measures & { skin: string };
export const body = (build: Build, skin: string, changes?: Partial<Measures>): Body => ({
  ...MEASURES[build],
  ...changes,
  skin,
});

/** The waist, measured from the hip joint. */
export const waistY = (b: Body) => -b.torso * 0.28;

const chestLine = (b: Body, grow: number) =>
  `0,${-b.torso - 2} ${b.neck + grow},${-b.torso - 2}! ${b.shoulder + grow},${-b.torso + 8} ${b.chest + grow},${-b.torso * 0.6}`;
/** Right half of the torso down to the hem, grown for clothes; for mirrored(). */
export const trunk = (b: Body, grow = 0, hem = 10) =>
  `${chestLine(b, grow)} ${b.waist + grow},${waistY(b)} ${b.hip + grow},2 ${b.hip + grow - 1},${hem}! 0,${hem + 2}`;
/** The same, ending at the waist: tops of dresses. */
export const bodice = (b: Body, grow = 0) =>
  `${chestLine(b, grow)} ${b.waist + grow},${waistY(b) + 3}! 0,${waistY(b) + 5}`;

/** Straight piece of a limb from its joint down, half widths from and to. Shaded only across, so that two pieces join without a seam. */
export function limb(
  length: number,
  from: number,
  to: number,
  color: string,
  { open = false, over }: { open?: boolean; over?: Art } = {},
) {
  const end = open ? `Q0 ${length + 4} ${-to} ${length}` : `A${to} ${to} 0 0 1 ${-to} ${length}`; // open: the hem of a sleeve or trouser leg
  const path = `M${-from} 0A${from} ${from} 0 0 1 ${from} 0L${to} ${length}${end}Z`;
  return [flat(path, fade('right', light(color, 0.28), color, dark(color, 0.2))), over && clipped(path, over)];
}

function hand(b: Body, finger = false): Art {
  const y = b.fore;
  const r = b.limb * 1.1;
  const skin = (path: string, depth: number) => shape(path, b.skin, { depth, shade: 0.4 });
  const knuckles = `M${r * 0.25} ${y + r * 1.1}V${y + r * 1.5}M${-r * 0.3} ${y + r * 1.15}V${y + r * 1.55}`;
  return [
    skin(oval(-r * 0.8, y + r * 0.2, r * 0.45, r * 0.8), 3),
    finger && skin(oval(-r * 0.35, y + r * 1.7, r * 0.36, r * 1.15), 3),
    skin(oval(0, y + r * 0.55, r, r * 1.15), 5),
    line(knuckles, dark(b.skin, 0.26), 1.3, 0.5),
  ];
}

/** Skin under a plain undershirt, so that no set of clothes leaves anybody bare. */
export function skinParts(b: Body, { undershirt, straps }: { undershirt: string; straps: boolean }): Part[] {
  const half = b.leg / 2;
  const w = b.thigh;
  const T = b.torso;
  const strap = straps ? `${b.chest * 0.6},${-T - 4}! ${b.chest * 0.85},${-T - 4}!` : '';
  const vest = mirrored(
    `0,${-T * 0.62} ${b.chest * 0.5},${-T * 0.66} ${strap} ${b.chest + 9},${-T * 0.6}! ${b.hip + 12},20! 0,20`,
  );
  const forearm = (finger: boolean) => [limb(b.fore, b.limb * 0.9, b.limb * 0.75, b.skin), hand(b, finger)];
  return [
    ...bothSides(
      'thigh',
      'leg',
      'legs',
      limb(half, w, w * 0.78, b.skin, { over: flat(`M-30 -30H30V${half * 0.22}H-30Z`, undershirt) }),
    ),
    ...bothSides('shin', 'shin', 'legs', [
      limb(Math.min(half - 8, half + 1 - w * 0.55), w * 0.78, w * 0.55, b.skin), // no thick leg shows below its shoe
      shape(oval(0, half - 6, w * 0.8, 6), b.skin, { depth: 4 }),
    ]),
    ...bothSides('arm', 'arm', 'arms', limb(b.arm, b.limb, b.limb * 0.9, b.skin)),
    ...bothSides('fore', 'fore', 'hands', forearm(false), true).map((p) => ({
      ...p,
      pictures: { ...p.pictures, point: at(0, 0, forearm(true), { flip: p.slot.endsWith('L') }) },
    })),
    part('body', 'torso', 'body', [
      shape(mirrored(trunk(b)), b.skin, { depth: 9, over: flat(vest, undershirt) }),
      blurred(flat(oval(0, 3 - T, b.neck + 3, 5), dark(b.skin), 0.5), 2), // shadow of the chin
    ]),
  ];
}
