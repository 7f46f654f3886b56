// The game as the headless player sees it.
import { startGame } from '#game/main';
import type { PlayerOptions } from './Player.ts';

export { state } from '#game/state';

export const startOf =
  ({ panel, ad, host }: PlayerOptions) =>
  () =>
    startGame({ panel, ad, host });
