import { foam } from '#art/carwash';
import { attach } from '#art/figures/attach';
import { CAST, type CastName } from '#art/figures/cast';
import { mood } from '#art/figures/clips';
import { type Figure, figure } from '#art/figures/figure';
import { at, flat, line, oval } from '#art/paint';
import type { Clip } from '#pictures/list';

/** They are drawn looking to the right, like everybody; the game mirrors them. */
export const boss = (name: CastName) => (): Figure => {
  const doll = figure({ ...CAST[name], stance: 'stand' });
  const bubble = (x: number, y: number, r: number) =>
    at(x, y, [flat(oval(0, 0, r), '#ffffff', 0.45), line(oval(0, 0, r), '#ffffff', 2.4)]);
  return attach(
    doll,
    'foam',
    [at(0, 0, foam(150)), bubble(-58, -60, 11), bubble(52, -66, 15), bubble(14, -88, 8), at(-34, 20, foam(70))],
    { on: 'head', y: -96 },
  );
};

/** The thing in the fist stays upright while the arm moves. */
const hand = (arm: number[], fore: number[]): Clip['bones'] => ({
  armR: { rotation: arm },
  foreR: { rotation: fore },
  handR: { rotation: arm.map((value, i) => (i % 2 ? 14 - value - fore[i] : value)) },
});
const held = hand([0, -16], [0, -112]);
const onHip: Clip['bones'] = { armL: { rotation: [0, 36] }, foreL: { rotation: [0, -92] } };

const CLIPS: Record<string, Clip> = {
  idle: {
    time: 1.4,
    loop: true,
    bones: {
      ...held,
      ...onHip,
      face: { x: [0, 7] },
      torso: { scaleY: [0, 1, 0.7, 1.035, 1.4, 1] },
      head: { rotation: [0, 2, 0.7, -2, 1.4, 2] },
      tail: { rotation: [0, -4, 0.7, 5, 1.4, -4] },
      legL: { rotation: [0, 7] },
      legR: { rotation: [0, -7] },
    },
    slots: mood('angry', 'angry', 'smile'),
  },
  // one throw in 0.3 seconds
  attack: {
    time: 0.3,
    loop: true,
    bones: {
      ...onHip,
      ...hand([0, -34, 0.1, -104, 0.18, -40, 0.3, -34], [0, -70, 0.1, -64, 0.18, -10, 0.3, -70]),
      face: { x: [0, 8] },
      whole: { x: [0, 0, 0.1, -6, 0.18, 14, 0.3, 0], rotation: [0, 0, 0.1, -6, 0.18, 7, 0.3, 0] },
      tail: { rotation: [0, 0, 0.1, 12, 0.2, -12, 0.3, 0] },
      legL: { rotation: [0, 12] },
      legR: { rotation: [0, -12] },
    },
    slots: mood('angry', 'angry', 'open'),
  },
  win: {
    time: 0.7,
    loop: true,
    bones: {
      ...held,
      ...onHip,
      whole: { y: [0, 0, 0.18, -16, 0.35, 0, 0.52, -16, 0.7, 0] },
      torso: { rotation: [0, -4, 0.35, 4, 0.7, -4] },
      head: { rotation: [0, -6, 0.35, 6, 0.7, -6] },
    },
    slots: mood('happy', 'up', 'open'),
  },
  // soaked and dizzy, with foam on his hat
  fail: {
    time: 1.2,
    loop: true,
    bones: {
      whole: { rotation: [0, -7, 0.6, 7, 1.2, -7], y: [0, 0] },
      torso: { rotation: [0, 5, 0.6, -5, 1.2, 5], scaleY: [0, 0.92] },
      head: { rotation: [0, 10, 0.3, 0, 0.6, -10, 0.9, 0, 1.2, 10], y: [0, 6] },
      armL: { rotation: [0, 26, 0.6, 6, 1.2, 26] },
      armR: { rotation: [0, -6, 0.6, -26, 1.2, -6] },
      legL: { rotation: [0, 12] },
      legR: { rotation: [0, -12] },
      foam: { scaleX: [0, 1, 0.6, 1.08, 1.2, 1], scaleY: [0, 1, 0.6, 0.93, 1.2, 1] },
    },
    slots: {
      ...mood('faint', 'sad', 'wavy'),
      foam: { alpha: [0, 1] },
      fx: { picture: [0, 'dizzy'], alpha: [0, 1] },
    },
  },
};

/** Under a bucket only his eyes show. */
const underBucket = ({ slots, ...clip }: Clip): Clip => ({
  ...clip,
  slots: { ...slots, eyes: { picture: [0, 'wide'] } },
});
export const bossClips = (name: CastName): Record<string, Clip> =>
  name === 'boss07' ? { ...CLIPS, win: underBucket(CLIPS.win), fail: underBucket(CLIPS.fail) } : CLIPS;
