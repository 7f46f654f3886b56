// Faces and motions that the pictures of dragtarget levels share.
import { CAST, type Character } from '#art/figures/cast';
import { draw, figure, type Person } from '#art/figures/figure';
import { CLIPS, type Clip } from '#pictures/list';

export interface Face {
  eyes?: string;
  brows?: string;
  mouth?: string;
}
/** Somebody's head alone, with its chin at (0, 0). */
export function headOf(person: Person, face: Face = {}): string {
  const doll = figure(person);
  const bones = doll.bones.map((bone) =>
    bone.name === 'head' ? { ...bone, parent: null, x: 0, y: 0, scale: 1 } : bone,
  );
  const slots = doll.slots.map((slot) => ({ ...slot, picture: face[slot.name as keyof Face] ?? slot.picture }));
  return draw(
    { ...doll, bones, slots, stance: 'stand' },
    { only: ({ bone }) => ['head', 'face', 'tail'].includes(bone) },
  );
}

/** A person of the cast with empty hands. */
export const unarmed = (who: Character, changes: Partial<Person> = {}): Person => ({
  ...who,
  holds: undefined,
  stance: 'stand',
  ...changes,
});
export const feels = ({ eyes, brows, mouth }: Face): NonNullable<Clip['slots']> => ({
  ...(eyes && { eyes: { picture: [0, eyes] } }),
  ...(brows && { brows: { picture: [0, brows] } }),
  ...(mouth && { mouth: { picture: [0, mouth] } }),
});
export const HAPPY: Face = { eyes: 'happy', brows: 'up', mouth: 'smile' };

/** Breathes like `idle`, with other limbs and another face. */
export const breathing = (bones: Clip['bones'], face: Face = {}, slots: Clip['slots'] = {}): Clip => ({
  ...CLIPS.idle,
  bones: { ...CLIPS.idle.bones, ...bones },
  slots: { ...(face.eyes ? {} : CLIPS.idle.slots), ...feels(face), ...slots },
});

const RIGHT = { hold: { arm: -16, fore: -112 }, high: { arm: -108, fore: -26 }, out: { arm: -66, fore: -10 } };
/** Moves what somebody has in the right hand, which stays upright. */
export const rubbing = (pose: keyof typeof RIGHT, swing: number, time = 0.6): NonNullable<Clip['bones']> => {
  const { arm, fore } = RIGHT[pose];
  return {
    armR: { rotation: [0, arm, time / 2, arm - swing, time, arm] },
    foreR: { rotation: [0, fore] },
    handR: { rotation: [0, 8 - arm - fore] },
  };
};

export { CAST };
