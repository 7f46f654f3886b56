import type { BoneTracks, ClipData, SkeletonData } from '#engine/assets/manifest';
import { CLIPS, type Clip } from '../art/figures/clips.ts';
import type { Figure, Slot } from '../art/figures/figure.ts';
import { doc } from '../art/paint.ts';
import type { Skeleton } from './list.ts';

const up = (value: number) => Math.round(-value * 100) / 100 || 0;
const upward = (keys: number[]) => keys.map((value, i) => (i % 2 ? up(value) : value));

/** The game's form: y up, angles counter-clockwise. */
function clipData({ time, loop, apart, bones, slots, events }: Clip): ClipData {
  const turned = Object.entries(bones ?? {}).map(([bone, tracks]): [string, BoneTracks] => [
    bone,
    {
      ...tracks,
      ...(tracks.y && { y: upward(tracks.y) }),
      ...(tracks.rotation && { rotation: upward(tracks.rotation) }),
    },
  ]);
  return {
    time,
    ...(loop && { loop }),
    ...(apart && { apart }),
    ...(turned.length > 0 && { bones: Object.fromEntries(turned) }),
    ...(slots && { slots }),
    ...(events && { events }),
  };
}

export const sharedClips = () =>
  Object.fromEntries(Object.entries(CLIPS).map(([name, clip]) => [name, clipData(clip)]));

const clipsOf = ({ animations }: Skeleton, { stance }: Figure): [string, Clip][] => [
  ...Object.entries(animations).map(([name, clip]): [string, Clip] => [
    name,
    typeof clip === 'string' ? CLIPS[clip] : clip,
  ]),
  ['stance', CLIPS[stance]],
];

const owns = (name: string, slot: Slot) => slot.name === name || slot.name.startsWith(`${name}.`);

/** Everything that a screen could ask for in vain. */
export function faults(listed: Skeleton, doll: Figure): string[] {
  const found: string[] = [];
  for (const [name, clip] of clipsOf(listed, doll)) {
    if (!clip) {
      found.push(`animation ${name}: there is no clip ${listed.animations[name]}`);
      continue;
    }
    if (typeof listed.animations[name] === 'string' || name === 'stance') continue; // shared clips may move bones that a prop lacks
    for (const bone of Object.keys(clip.bones ?? {}))
      if (!doll.bones.some((entry) => entry.name === bone)) found.push(`animation ${name}: there is no bone ${bone}`);
    for (const [slot, { picture = [] }] of Object.entries(clip.slots ?? {})) {
      const target = doll.slots.find((entry) => entry.name === slot);
      if (!target) found.push(`animation ${name}: there is no slot ${slot}`);
      for (const wanted of picture.filter((_, i) => i % 2))
        if (target && !(wanted in target.pictures))
          found.push(`animation ${name}: slot ${slot} has no picture ${wanted}`);
    }
  }
  if (listed.idle && !(listed.idle in listed.animations)) found.push(`idle: there is no animation ${listed.idle}`);
  for (const [name, targets] of Object.entries(listed.slots))
    for (const target of targets)
      if (!doll.slots.some((slot) => owns(target, slot))) found.push(`slot name ${name}: there is no slot ${target}`);
  for (const [name, wanted] of Object.entries(listed.keep)) {
    const slot = doll.slots.find((entry) => entry.name === name);
    for (const picture of wanted)
      if (!slot || !(picture in slot.pictures)) found.push(`keep: there is no picture ${name}.${picture}`);
  }
  return found;
}

export interface SkeletonPart {
  slot: string;
  name: string;
  svg: string;
}

/** The pictures that its animations can show, and closed eyes to blink with; faces have far more than one figure needs. */
export function partsOf(listed: Skeleton, doll: Figure): SkeletonPart[] {
  const shown = new Map(doll.slots.map(({ name, picture }) => [name, new Set([picture, 'main', 'hat', 'closed'])]));
  for (const [, clip] of clipsOf(listed, doll))
    for (const [slot, { picture }] of Object.entries(clip.slots ?? {}))
      for (const name of picture?.filter((_, i) => i % 2) ?? []) shown.get(slot)?.add(name as string);
  for (const [slot, names] of Object.entries(listed.keep)) for (const name of names) shown.get(slot)?.add(name);
  return doll.slots.flatMap((slot) =>
    Object.entries(slot.pictures)
      .filter(([name, art]) => art && shown.get(slot.name)?.has(name))
      .map(([name, art]) => ({ slot: slot.name, name, svg: doc(art) })),
  );
}

export type PlacedPart = SkeletonData['slots'][number]['pictures'][string];

export function skeletonData(
  listed: Skeleton,
  doll: Figure,
  place: (slot: string, picture: string) => PlacedPart | undefined,
): SkeletonData {
  return {
    bones: doll.bones.map((bone) => ({ ...bone, y: up(bone.y), rotation: up(bone.rotation) })),
    slots: doll.slots
      .map(({ pictures, ...slot }) => ({
        ...slot,
        pictures: Object.fromEntries(
          Object.keys(pictures).flatMap((name) => {
            const placed = place(slot.name, name);
            return placed ? [[name, placed]] : [];
          }),
        ),
      }))
      .filter((slot) => Object.keys(slot.pictures).length > 0),
    ...(doll.stance !== 'stand' && {
      stance: { clip: doll.stance, ...(CLIPS[doll.stance].over && { over: true }) },
    }),
    ...(doll.fullHats.length > 0 && { fullHats: doll.fullHats }),
    animations: Object.fromEntries(
      Object.entries(listed.animations).map(([name, clip]) => [name, typeof clip === 'string' ? clip : clipData(clip)]),
    ),
    ...(Object.keys(listed.slots).length > 0 && {
      slotNames: Object.fromEntries(
        Object.entries(listed.slots).map(([name, targets]) => [
          name,
          targets.flatMap((target) => doll.slots.filter((slot) => owns(target, slot)).map((slot) => slot.name)),
        ]),
      ),
    }),
    ...(listed.idle && { idle: listed.idle }),
  };
}
