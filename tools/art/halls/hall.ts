// The box that every hall is: what stands in it is placed as phones see it, tablets see 125 more on each side.
import { type Art, at, both, flat, join, polygon, WIDTH } from '../paint.js';
import { CEILING, FLOOR, floor, reflect, sides, vignette, wall } from '../scenery.js';

export const HALL_WIDTH = 1000;
const BESIDE = (HALL_WIDTH - WIDTH) / 2;
const w = HALL_WIDTH;

type WallOptions = Parameters<typeof wall>[2];
/** Walls and floors as wide as the hall. */
export const hallWall = (kind: Parameters<typeof wall>[0], color: string, options: WallOptions = {}) =>
  wall(kind, color, { w, ...options });
export const hallFloor = (
  kind: Parameters<typeof floor>[0],
  color: string,
  options: Parameters<typeof floor>[2] = {},
) => floor(kind, color, { w, ...options });

/** How much of a side wall phones see, and tablets. */
const SLIVER = 52;
const SIDE = BESIDE + SLIVER;
/** Piece of both side walls: u = distance from the back wall, 0 to 177, v = height from the ceiling, 0, to the floor, 1. */
export function onSides([u1, u2]: [number, number], [v1, v2]: [number, number], fill: string): string {
  const point = (u: number, v: number) => {
    const [high, low] = [CEILING - u * 1.3, FLOOR + u * 1.8];
    return [SIDE - u - w / 2, high + (low - high) * v];
  };
  const corners = [point(u1, v1), point(u2, v1), point(u2, v2), point(u1, v2)].flat();
  return at(w / 2, 0, both(flat(polygon(...corners), fill)));
}

interface Shell {
  back: Art;
  ground: Art;
  side: string;
  ceiling: string;
  skirting: string;
  /** Pieces of the side walls. */
  panels?: Art;
  /** Colour and strength of the shade in the corners. */
  shade: [string, number];
}
/** `mirrored` = what the floor reflects. */
export const hall = (
  { back, ground, side, ceiling, skirting, panels, shade: [color, strength] }: Shell,
  things: Art,
  mirrored?: Art,
): string =>
  join([
    back,
    ground,
    sides(side, { w, width: SIDE, ceiling, skirting }),
    panels,
    mirrored && reflect(at(BESIDE, 0, mirrored), 706, { w }),
    at(BESIDE, 0, things),
    vignette(color, { w, strength }),
  ]);
