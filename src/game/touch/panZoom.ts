import { clamp, type Finger, type Node } from '#engine';

/**
 * Keeps a larger picture over all of its view, and a smaller one inside. `slack`: half of the difference between their
 * sizes.
 */
export const within = (value: number, slack: number) => clamp(value, -Math.abs(slack), Math.abs(slack));

/** The scale that two fingers ask for; nothing where they lie on one point. */
export function pinched(node: Node, first: Finger, second: Finger, strength: number): number | null {
  const view = node.parent!;
  const [a, b] = [view.toLocal(first.location), view.toLocal(second.location)];
  const axis = Math.abs(a.x - b.x) > Math.abs(a.y - b.y) ? 'x' : 'y';
  const apart = a[axis] - b[axis];
  if (!apart) return null;
  return ((apart + (first.delta[axis] - second.delta[axis]) * strength) / apart) * node.scale;
}
