import { type Node, stopTweens, tween } from '#engine';

/** A lock shakes when somebody touches what it keeps shut. */
export function rattle(lock: Node, shut: Node): void {
  shut.on('touch-start', () => {
    if (!lock.activeInHierarchy) return;
    stopTweens(lock);
    lock.angle = 0;
    tween(lock).to(0.05, { angle: 16 }).to(0.09, { angle: -14 }).to(0.08, { angle: 8 }).to(0.06, { angle: 0 }).start();
  });
}
