import type { Point } from '../scene/Node.ts';

/** Counts the edges above the point. Of points on the outline, those on upper and right edges are inside. */
export function isInPolygon(point: Point, outline: readonly Point[]): boolean {
  let inside = false;
  for (let i = 0; i < outline.length; i++) {
    const a = outline[i];
    const b = outline[(i + 1) % outline.length];
    if (a.x === b.x || point.x <= Math.min(a.x, b.x) || point.x > Math.max(a.x, b.x)) continue;
    if (point.y <= a.y + ((point.x - a.x) * (b.y - a.y)) / (b.x - a.x)) inside = !inside;
  }
  return inside;
}

export function isConvex(outline: readonly Point[]): boolean {
  const turns = outline.map((b, i) => {
    const a = outline.at(i - 1)!;
    const c = outline[(i + 1) % outline.length];
    return (b.x - a.x) * (c.y - b.y) - (b.y - a.y) * (c.x - b.x);
  });
  return outline.length > 2 && (turns.every((turn) => turn >= 0) || turns.every((turn) => turn <= 0));
}
