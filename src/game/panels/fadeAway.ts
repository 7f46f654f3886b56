import { type Node, tween } from '#engine';

/** The last that is seen of something, also in a paused game. */
export const fadeAway = (last: Node, seconds: number, to = {}): void => {
  tween(last, { clock: 'always' })
    .to(seconds, { ...to, opacity: 0 }, 'quadIn')
    .call(() => last.destroy())
    .start();
};
