import { type Clip, type ClipOptions, ClipPlayer, clip } from '#engine';

/** Moving nodes by their path. */
export type Tracks = ClipOptions['tracks'];

/** Motions of a node, by their names; with `auto` the first one, or a named one, plays whenever the node is shown. */
export const clips = (list: Record<string, Clip>, auto: boolean | string = false): ClipPlayer =>
  new ClipPlayer().set({ clips: list, auto });

/** Plays this for as long as it is shown. */
export const looping = (tracks: Tracks, name = 'go'): ClipPlayer =>
  clips({ [name]: clip({ loop: true, tracks }) }, true);

/** Shakes now and then, up to `far` degrees, to attract the player. */
export const fidgeting = (every = 3, far = 8): ClipPlayer => {
  const shakes = [0, -far, far, -far, far, 0].flatMap((angle, i) => [every - 0.5 + i * 0.1, angle]);
  return looping({ '': { angle: [0, 0, ...shakes] } }, 'fidget');
};

/** Plays this when it is told to. */
export const animation = (name: string, tracks: Tracks, more: ClipOptions = {}): ClipPlayer =>
  clips({ [name]: clip({ ...more, tracks }) });
