import type { Playthrough } from '../../common/testing.ts';
import type { ToolLevel } from './ToolLevel.ts';

/** Drops a thing on a zone as soon as the level accepts it. */
export async function give(
  { player, level }: Playthrough<ToolLevel>,
  thing: string,
  zone = 'contact/1',
): Promise<void> {
  await player.until(() => level.cantouch, 60);
  await player.drag(`target/${thing}`, zone);
}
