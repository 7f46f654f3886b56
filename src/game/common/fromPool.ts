import type { Node } from '#engine';
import { Pool } from './Pool.ts';

/** A spare node or a new one. Nothing when it cannot be made: the log tells why, and whatever needed it stays out. */
export const fromPool = async (path: string): Promise<Node | null> =>
  Pool.take(path) ?? (await Pool.get(path).catch(() => null));
