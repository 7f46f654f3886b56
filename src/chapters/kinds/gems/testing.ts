import type { Playthrough } from '../../common/testing.ts';
import type { GemLevel } from './GemLevel.ts';

/** Plays the best swap again and again until the level ends. */
export async function digDown({ player, level, ends }: Playthrough<GemLevel>): Promise<void> {
  while (!ends.length) {
    const { hint } = level.board;
    if (hint && !level.IsGameOver) await player.drag(hint[0], hint[1], 0.25);
    await player.wait(0.6);
  }
}
