import { type Node, stopTweens, tween } from '#engine';

/** `far`: degrees of the first swing. */
export function shake(node: Node, far = 16, times = 1): void {
  stopTweens(node);
  node.angle = 0;
  const swing = (seconds: number, share: number): [number, { angle: number }] => [seconds, { angle: far * share }];
  tween(node)
    .to(...swing(0.05, 1))
    .to(...swing(0.09, -0.9))
    .to(...swing(0.08, 0.5))
    .to(0.06, { angle: 0 })
    .repeat(times)
    .start();
}

/** A lock shakes when somebody touches what it keeps shut. */
export function rattle(lock: Node, shut: Node): void {
  shut.on('touch-start', () => {
    if (lock.activeInHierarchy) shake(lock);
  });
}
