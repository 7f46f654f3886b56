import type { Node } from '#engine';
import { shake } from './shake.ts';

/** A lock shakes when somebody touches what it keeps shut. */
export function rattle(lock: Node, shut: Node): void {
  shut.on('touch-start', () => {
    if (lock.activeInHierarchy) shake(lock, { far: 18, seconds: 0.35 });
  });
}
