import { type Node, tween } from '#engine';

/** Fades a node out and removes it, also while the game is paused. */
export const fadeAway = (last: Node, seconds: number, to = {}): void => {
  tween(last, { clock: 'always' })
    .to(seconds, { ...to, opacity: 0 }, 'quadIn')
    .call(() => last.destroy())
    .start();
};
