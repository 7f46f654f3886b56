import type { Node } from '#engine';
import { toPicture } from '#play/visibleNodes';
import type { Playthrough } from '../../common/testing.ts';
import type { GemLevel } from './GemLevel.ts';

export const onPicture = (gem: Node) => toPicture(gem.toWorld());

/** Plays the best swap again and again until the level ends. */
export async function digDown({ player, level, ends }: Playthrough<GemLevel>): Promise<void> {
  while (!ends.length) {
    const [one, other] = level.board.hint?.map(onPicture) ?? [];
    if (one && !level.IsGameOver) await player.drag(one, other, 0.25);
    await player.wait(0.6);
  }
}
