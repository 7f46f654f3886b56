import type { Node } from '#engine';
import { shake } from './shake.ts';

/** Shakes a lock when the locked node, `shut`, is touched. */
export function rattle(lock: Node, shut: Node): void {
  shut.on('touch-start', () => {
    if (lock.activeInHierarchy) shake(lock, { far: 18, seconds: 0.35 });
  });
}
