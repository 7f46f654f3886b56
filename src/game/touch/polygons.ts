// Lines and triangles, for `SceneUtil`; no screen uses them at present. Turns are counter-clockwise.
import type { Point } from '#engine';

const turn = (a: Point, b: Point, c: Point) => (b.x - a.x) * (c.y - a.y) - (b.y - a.y) * (c.x - a.x);

/** Strictly between, in either order. */
export function isInBetween(a: number, value: number, b: number): boolean {
  if (Math.abs(value - a) < 1e-6 || Math.abs(value - b) < 1e-6) return false;
  return value > Math.min(a, b) && value < Math.max(a, b);
}

export function lineIntersect(p1: Point, p2: Point, p3: Point, p4: Point): boolean {
  const line = (a: Point, b: Point) => {
    const rise = b.y - a.y;
    const run = a.x - b.x;
    return { rise, run, offset: rise * a.x + run * a.y };
  };
  const one = line(p1, p2);
  const other = line(p3, p4);
  const slant = one.rise * other.run - other.rise * one.run;
  if (slant === 0) return false;
  const x = (other.run * one.offset - one.run * other.offset) / slant;
  const y = (one.rise * other.offset - other.rise * one.offset) / slant;
  const on = (a: Point, b: Point) => isInBetween(a.x, x, b.x) || isInBetween(a.y, y, b.y);
  return on(p1, p2) && on(p3, p4);
}

/** Neighbouring triangles share no point: each owns two of its sides. */
export function isInTriangle(p: Point, a: Point, b: Point, c: Point): boolean {
  const ab = turn(a, b, p);
  const bc = turn(b, c, p);
  const ca = turn(c, a, p);
  return turn(a, b, c) >= 0 ? ab >= 0 && ca > 0 && bc >= 0 : ab < 0 && bc < 0 && ca <= 0;
}

/** Point numbers, three for each triangle. An outline that crosses itself or runs clockwise gives what was found. */
export function splitPolygonByTriangle(points: readonly Point[]): number[] {
  if (points.length <= 3) return [0, 1, 2];
  const numbers = new Map(points.map(({ x, y }, i) => [`${x},${y}`, i]));
  const numberOf = ({ x, y }: Point) => numbers.get(`${x},${y}`)!;
  const left = [...points];
  const found: number[] = [];
  let at = 0;
  let misses = 0;
  while (left.length > 3 && misses < left.length) {
    at %= left.length;
    const ear = [0, 1, 2].map((i) => left[(at + i) % left.length]);
    const [a, b, c] = ear;
    if (turn(a, b, c) < 0 || left.some((point) => !ear.includes(point) && isInTriangle(point, a, b, c))) {
      at++;
      misses++;
      continue;
    }
    found.push(...ear.map(numberOf));
    left.splice((at + 1) % left.length, 1);
    misses = 0;
  }
  return left.length === 3 ? [...found, ...left.map(numberOf)] : found;
}

/** The segment stretched about its middle. */
export function scaleline(a: Point, b: Point, k: number): { posA: Point; posB: Point } {
  const stretch = (one: Point, other: Point) => ({
    x: one.x + ((one.x - other.x) / 2) * (k / 2),
    y: one.y + ((one.y - other.y) / 2) * (k / 2),
  });
  return { posA: stretch(a, b), posB: stretch(b, a) };
}
export function scalelineRound(a: Point, b: Point, k: number): { posA: Point; posB: Point } {
  const whole = ({ x, y }: Point) => ({ x: Math.round(x), y: Math.round(y) });
  const { posA, posB } = scaleline(a, b, k);
  return { posA: whole(posA), posB: whole(posB) };
}
