import { type Clip, type ClipOptions, ClipPlayer, clip } from '#engine';

/** Animation tracks by the path of the node that they move. */
export type Tracks = ClipOptions['tracks'];

/** Animations of a node by name. `auto` plays the first or the named one whenever the node is shown. */
export const clips = (list: Record<string, Clip>, auto: boolean | string = false): ClipPlayer =>
  new ClipPlayer().set({ clips: list, auto });

/** An animation that loops while the node is shown. */
export const looping = (tracks: Tracks, name = 'go'): ClipPlayer =>
  clips({ [name]: clip({ loop: true, tracks }) }, true);

/** Shakes now and then, up to `far` degrees, to attract the player. */
export const fidgeting = (every = 3, far = 8): ClipPlayer => {
  const shakes = [0, -far, far, -far, far, 0].flatMap((angle, i) => [every - 0.5 + i * 0.1, angle]);
  return looping({ '': { angle: [0, 0, ...shakes] } }, 'fidget');
};

/** An animation that plays on command, by its name. */
export const animation = (name: string, tracks: Tracks, more: ClipOptions = {}): ClipPlayer =>
  clips({ [name]: clip({ ...more, tracks }) });
