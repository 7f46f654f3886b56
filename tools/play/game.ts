// The game's parts that the headless player uses. Tests of the engine don't load it.
import { onClose } from '#engine/scene/perRun';
import type { FakeHost } from '../../src/hosts/fakes/FakeHost.ts';
import { installFakeHost } from '../../src/hosts/fakes/play.ts';
import { startGame } from '../../src/hosts/startGame.ts';
import type { PlayerOptions } from './Player.ts';

export { state } from '#game/run/state';
export { HandCheck } from './handCheck.ts';

/** The current fake host. */
let fake: FakeHost | null = null;

export const startOf =
  ({ panel, ad, host }: PlayerOptions) =>
  () => {
    fake = host ? installFakeHost(host, ad) : null;
    return startGame({ panel, host, ad: fake ? undefined : ad });
  };
onClose(() => {
  fake?.remove();
  fake = null;
});
