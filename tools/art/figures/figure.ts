// A figure = bones, slots with pictures, and clips that move them. Here a short description becomes one.
import { at, clipped, floorShadow, join, rect } from '../paint.ts';
import { type Beast, beastColor, beastHead } from './beasts.ts';
import { type Body, type Build, body, LAYERS, type Measures, type Part, part, skinParts } from './body.ts';
import { CLIPS, type Clip, type ClipName, type Sample, sample } from './clips.ts';
import { CLOTHES, type Garment, type Look } from './clothes.ts';
import { EFFECTS, type Held, held } from './effects.ts';
import { FRINGES, hair } from './hair.ts';
import { brows, eyes, type Jaw, mouths, skull } from './head.ts';
import { FULL_HATS, HEADWEAR } from './headwear.ts';

const hairGarment: Garment = (_, { style = 'short', color = '#3b2730', trim }) => hair(style, color, trim);
const GARMENTS = { hair: hairGarment, ...CLOTHES, ...HEADWEAR };
export type GarmentName = keyof typeof GARMENTS;

const SKIN = { pale: '#ffdcc4', light: '#ffcfae', tan: '#eeb083', brown: '#b97a50', dark: '#8a5638' };

/** Everything has a default: {} is a woman in her undershirt. */
export interface Person {
  build?: Build;
  measures?: Partial<Measures>;
  /** A name or '#rrggbb'. */
  skin?: keyof typeof SKIN | `#${string}`;
  /** Thick brows, no lashes, broad chin. */
  man?: boolean;
  /** Wrinkles. */
  old?: boolean;
  jaw?: Jaw;
  eyes?: string;
  eyeSize?: number;
  slant?: number;
  lips?: string;
  /** Head of an animal or monster. */
  beast?: Beast;
  wear?: Partial<Record<GarmentName, Look>>;
  /** Clothes to put on later, each under a name of its own; also parts that no garment has, such as a second head. */
  spare?: Record<string, (Look & { kind: GarmentName }) | ((b: Body) => Part[])>;
  stance?: ClipName;
  holds?: Held;
}

export interface Bone {
  name: string;
  parent: string | null;
  x: number;
  y: number;
  rotation: number;
  scale: number;
}
export interface Slot {
  name: string;
  bone: string;
  pictures: Record<string, string>;
  /** The picture that shows when no clip asks for another. */
  picture: string;
  alpha: number;
  /** It swings below this height above its bone. */
  hangs?: number;
}
export interface Figure {
  bones: Bone[];
  slots: Slot[];
  /** One-frame clip that lies under every other one. */
  stance: ClipName;
  /** Garments that press the hair down: under them it shows its picture `hat`. */
  fullHats: string[];
}

/** Hair from the crown, skirts from the waist. */
const hangs = ({ bone, layer }: Part) =>
  bone === 'skirt' || bone === 'tail' ? { hangs: 0 } : layer === 'hairBack' ? { hangs: 100 } : {};

export const bone = (name: string, parent: string | null, x = 0, y = 0, rotation = 0, scale = 1): Bone => ({
  name,
  parent,
  x,
  y,
  rotation,
  scale,
});

function skeleton(b: Body): Bone[] {
  const arm = (side: string, k: number) => [
    bone(`arm${side}`, 'torso', k * (b.shoulder - 2), 12 - b.torso, -k * 14),
    bone(`fore${side}`, `arm${side}`, 0, b.arm, k * 6),
    bone(`hand${side}`, `fore${side}`, 0, b.fore + b.limb * 0.6),
  ];
  const leg = (side: string, k: number) => [
    bone(`leg${side}`, 'hips', k * (b.hip - b.thigh), 2),
    bone(`shin${side}`, `leg${side}`, 0, b.leg / 2),
  ];
  return [
    bone('root', null),
    bone('shadow', 'root'),
    bone('whole', 'root'), // jumps, falls, squashes: its pivot lies between the feet
    bone('hips', 'whole', 0, -b.leg),
    ...leg('L', -1),
    ...leg('R', 1),
    bone('skirt', 'hips', 0, -b.torso * 0.28),
    bone('torso', 'hips'),
    ...arm('L', -1),
    ...arm('R', 1),
    bone('head', 'torso', 0, -b.torso - 3, 0, b.head),
    bone('face', 'head'), // shifted a little, the figure looks aside
    bone('tail', 'head', 50, -96),
  ];
}

function face({ man = false, beast, lips, ...person }: Person, hair?: Look): Part[] {
  const mouth = mouths(lips);
  const size = person.eyeSize ?? (man ? 0.9 : 1);
  const look = { color: person.eyes, size, slant: person.slant, lashes: !man && !beast };
  const fringe = FRINGES.includes(hair?.style ?? 'short');
  return [
    { slot: 'eyes', bone: 'face', layer: 'face', pictures: eyes(look) },
    { slot: 'mouth', bone: 'face', layer: 'face', pictures: mouth },
    // over the closed mouth: the game switches it on and off while somebody speaks
    { slot: 'zui', bone: 'face', layer: 'face', pictures: { open: mouth.open, half: mouth.half } },
    { slot: 'brows', bone: 'face', layer: 'brows', pictures: brows(hair?.color ?? '#3b2730', { thick: man, fringe }) },
  ];
}

export function figure(person: Person): Figure {
  const { man = false, old = false, beast, wear: worn = {}, spare = {} } = person;
  const tone = person.skin ?? (beast ? beastColor(beast) : 'light');
  const skin = tone in SKIN ? SKIN[tone as keyof typeof SKIN] : tone;
  const b = body(person.build ?? 'woman', skin, person.measures);
  const hidden = new Set(['fx', 'zui']);

  const garments = [
    ...Object.entries(worn).map(([name, look]) => ({ name, kind: name as GarmentName, look })),
    ...Object.entries(spare).flatMap(([name, look]) =>
      typeof look === 'function' ? [] : [{ name, kind: look.kind, look }],
    ),
  ];
  const hairLook = garments.find(({ kind }) => kind === 'hair')?.look;
  const named = (name: string, made: Part[]) =>
    made.map((p) => {
      const slot = p.slot === 'main' ? name : `${name}.${p.slot}`;
      if (name in spare) hidden.add(slot);
      return { ...p, slot };
    });
  const clothes = [
    ...garments.flatMap(({ name, kind, look }) => named(name, GARMENTS[kind](b, look))),
    ...Object.entries(spare).flatMap(([name, make]) => (typeof make === 'function' ? named(name, make(b)) : [])),
  ];
  const parts: Part[] = [
    part('shadow', 'shadow', 'shadow', floorShadow(b.hip * 3.2, { h: 30 })),
    ...skinParts(b, { undershirt: beast ? skin : '#f4efff', straps: man }),
    part(
      'head',
      'head',
      'head',
      beast ? beastHead(beast, skin) : skull(skin, person.jaw ?? (man ? 'square' : 'soft'), old),
    ),
    ...clothes,
    ...face(person, hairLook),
    ...(person.holds ? [held(person.holds)] : []),
    { slot: 'fx', bone: 'head', layer: 'fx', pictures: EFFECTS },
  ];
  const slots = LAYERS.flatMap((layer) => parts.filter((p) => p.layer === layer)).map((p) => ({
    name: p.slot,
    bone: p.bone,
    pictures: Object.fromEntries(Object.entries(p.pictures).map(([name, art]) => [name, join(art)])),
    picture: Object.keys(p.pictures)[0],
    alpha: hidden.has(p.slot) ? 0 : 1,
    ...hangs(p),
  }));
  const made: Figure = {
    bones: skeleton(b),
    slots,
    stance: person.stance ?? (person.holds ? 'hold' : 'stand'),
    fullHats: garments.filter(({ kind }) => FULL_HATS.includes(kind)).map(({ name }) => name),
  };
  for (const name of Object.keys(worn)) wear(made, name);
  return made;
}

/** Puts a garment on or takes it off: all slots that begin with its name. */
export function wear(doll: Figure, name: string, on = true): Figure {
  for (const slot of doll.slots) {
    if (slot.name === name || slot.name.startsWith(`${name}.`)) slot.alpha = on ? 1 : 0;
    if (slot.pictures.hat && doll.fullHats.includes(name)) slot.picture = on ? 'hat' : 'main';
  }
  return doll;
}

// ---------------------------------------------------------------- posing

export interface Pose {
  clip?: ClipName | Clip;
  /** Seconds into the clip. */
  t?: number;
  /** Draws only some slots: a sleeper's head between bed and blanket. */
  only?: (slot: Slot) => boolean;
}

/** The clip wins over the stance where both move a bone, unless the stance says otherwise. */
export function pose(doll: Figure, clip: ClipName | Clip = 'stand', t = 0): Sample {
  const running = typeof clip === 'string' ? CLIPS[clip] : clip;
  const stance = sample(CLIPS[doll.stance], 0);
  const action = sample(running, t);
  const [low, high] = CLIPS[doll.stance].over ? [action, stance] : [stance, action];
  return { bones: { ...low.bones, ...high.bones }, slots: { ...low.slots, ...high.slots } };
}

type Matrix = [number, number, number, number, number, number];
const multiply = (m: Matrix, n: Matrix): Matrix => [
  m[0] * n[0] + m[2] * n[1],
  m[1] * n[0] + m[3] * n[1],
  m[0] * n[2] + m[2] * n[3],
  m[1] * n[2] + m[3] * n[3],
  m[0] * n[4] + m[2] * n[5] + m[4],
  m[1] * n[4] + m[3] * n[5] + m[5],
];
function matrices(doll: Figure, moves: Sample['bones']): Record<string, Matrix> {
  const out: Record<string, Matrix> = {};
  for (const { name, parent, x, y, rotation, scale } of doll.bones) {
    const move = moves[name] ?? {};
    const angle = ((rotation + (move.rotation ?? 0)) * Math.PI) / 180;
    const [sx, sy] = [scale * (move.scaleX ?? 1), scale * (move.scaleY ?? 1)];
    const own: Matrix = [
      Math.cos(angle) * sx,
      Math.sin(angle) * sx,
      -Math.sin(angle) * sy,
      Math.cos(angle) * sy,
      x + (move.x ?? 0),
      y + (move.y ?? 0),
    ];
    out[name] = parent ? multiply(out[parent], own) : own;
  }
  return out;
}

/** A figure in a clip, its feet at (0, 0). */
export function draw(doll: Figure, { clip, t, only = () => true }: Pose = {}): string {
  const now = pose(doll, clip, t);
  const place = matrices(doll, now.bones);
  const pictures = doll.slots.filter(only).map((slot) => {
    const { picture, alpha } = { ...slot, ...now.slots[slot.name] };
    const matrix = place[slot.bone].map((value) => value.toFixed(3)).join(' ');
    return (
      alpha > 0 &&
      slot.pictures[picture] &&
      `<g transform="matrix(${matrix})"${alpha < 1 ? ` opacity="${alpha}"` : ''}>${slot.pictures[picture]}</g>`
    );
  });
  return join(pictures);
}

const neckY = (doll: Figure) => matrices(doll, {}).head[5];

/** Legs would be cut off anyway; leaving them out also keeps small pictures safe: resvg ends the process when a part lies far outside its picture. */
const above = (slot: Slot) => !/^(leg|shin|skirt|hips|shadow|whole)/.test(slot.bone);

/** Upper half for the dialogue panel; (0, 0) = middle of the lower edge, height without hair and hat. */
export function bust(doll: Figure, height: number, pose: Pose = {}): string {
  const scale = height / 215;
  const upper = draw(doll, { ...pose, only: (slot) => above(slot) || slot.bone === 'skirt' || slot.bone === 'hips' });
  return clipped(
    rect(-height, -height * 2.5, 2 * height, height * 2.5),
    at(0, -(neckY(doll) + 75) * scale, upper, { scale }),
  );
}

/** Head and shoulders round (0, 0), for avatars and tiles, which cut off the rest; size = height of the frame. */
export function headshot(doll: Figure, size: number, pose: Pose = {}): string {
  const scale = size / 164;
  const upper = draw({ ...doll, stance: 'stand' }, { ...pose, only: (slot) => above(slot) && slot.name !== 'held' });
  return at(0, (48 - neckY(doll)) * scale, upper, { scale });
}
