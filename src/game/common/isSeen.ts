import type { Node } from '#engine';

/** Active, and not so pale that the player overlooks it. */
export const shows = ({ active, opacity }: Node) => active && opacity >= 60;
/** It shows, with all above it. */
export function isSeen(node: Node): boolean {
  for (let one: Node | null = node; one; one = one.parent) if (!shows(one)) return false;
  return true;
}
