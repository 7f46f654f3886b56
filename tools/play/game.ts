// The game as the headless player sees it.
import { whenClosed } from '#engine/scene/phases';
import type { FakeHost } from '../../src/hosts/fakes/FakeHost.ts';
import { playOn } from '../../src/hosts/fakes/play.ts';
import { startGame } from '../../src/hosts/startGame.ts';
import type { PlayerOptions } from './Player.ts';

export { state } from '#game/state';
export { DeadHand } from './deadHand.ts';

/** The mini-game host that the game believes it runs on. */
let fake: FakeHost | null = null;

export const startOf =
  ({ panel, ad, host }: PlayerOptions) =>
  () => {
    fake = host ? playOn(host, ad) : null;
    return startGame({ panel, host, ad: fake ? undefined : ad });
  };
whenClosed(() => {
  fake?.remove();
  fake = null;
});
