import type { BoneTracks, ClipData, SkeletonData } from '#engine/assets/manifest';
import { CLIPS, type Clip } from '../art/figures/clips.ts';
import type { Figure, Slot } from '../art/figures/figure.ts';
import { doc } from '../art/paint.ts';
import type { Skeleton } from './list.ts';

const up = (value: number) => Math.round(-value * 100) / 100 || 0;
const upward = (keys: number[]) => keys.map((value, i) => (i % 2 ? up(value) : value));

/** Converts a clip for the game: y up, angles counter-clockwise. */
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

/** Names of pictures in a slot's keyframes. */
const namesIn = (keys: (number | string)[] = []) => keys.filter((_, i) => i % 2) as string[];
const picturesOf = (slot: string, names: readonly string[]) => names.map((name) => `${slot}.${name}`);
const owns = (name: string, slot: Slot) => slot.name === name || slot.name.startsWith(`${name}.`);

/** Reports names that don't exist. */
export function faults(listed: Skeleton, doll: Figure): string[] {
  const known = {
    clip: Object.keys(CLIPS),
    animation: Object.keys(listed.animations),
    bone: doll.bones.map(({ name }) => name),
    slot: doll.slots.map(({ name }) => name),
    picture: doll.slots.flatMap(({ name, pictures }) => picturesOf(name, Object.keys(pictures))),
  };
  const missing = (where: string, kind: keyof typeof known, wanted: string[]) =>
    wanted.filter((name) => !known[kind].includes(name)).map((name) => `${where}: there is no ${kind} ${name}`);
  const clips = Object.entries(listed.animations).flatMap(([name, clip]) => {
    const where = `animation ${name}`;
    if (typeof clip === 'string') return missing(where, 'clip', [clip]); // shared clips may move bones that a prop lacks
    const { bones = {}, slots = {} } = clip;
    const shown = Object.entries(slots).flatMap(([slot, { picture }]) => picturesOf(slot, namesIn(picture)));
    return [
      ...missing(where, 'bone', Object.keys(bones)),
      ...missing(where, 'slot', Object.keys(slots)),
      ...missing(where, 'picture', shown),
    ];
  });
  const slots = Object.entries(listed.slots).flatMap(([name, targets]) => {
    const unowned = targets.filter((target) => !doll.slots.some((slot) => owns(target, slot)));
    return missing(`slot name ${name}`, 'slot', unowned);
  });
  const kept = Object.entries(listed.keep).flatMap(([slot, names]) => picturesOf(slot, names));
  const idle = listed.idle ? [listed.idle] : [];
  return [...clips, ...missing('idle', 'animation', idle), ...slots, ...missing('keep', 'picture', kept)];
}

export interface SkeletonPart {
  slot: string;
  name: string;
  svg: string;
}

/** Pictures that the animations can show, and closed eyes for blinking. A face has far more. */
export function partsOf(listed: Skeleton, doll: Figure): SkeletonPart[] {
  const shown = new Map(doll.slots.map(({ name, picture }) => [name, new Set([picture, 'main', 'hat', 'closed'])]));
  for (const [, clip] of clipsOf(listed, doll))
    for (const [slot, { picture }] of Object.entries(clip.slots ?? {}))
      for (const name of namesIn(picture)) shown.get(slot)?.add(name);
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
