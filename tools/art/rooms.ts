// Rooms as wide as tablets see them. What stands in one is placed as on phones: tablets see 125 more on each side.
import { type Art, at, both, flat, join, polygon, WIDTH } from './paint.ts';
import { CEILING, FLOOR, floor, reflect, sides, vignette, wall } from './scenery.ts';

export const ROOM_WIDTH = 1000;
const BESIDE = (ROOM_WIDTH - WIDTH) / 2;
const w = ROOM_WIDTH;
/** Moves what is drawn as wide as a room to where phones see it, and back. */
export const onPhones = (art: Art) => at(-BESIDE, 0, art);
export const onTablets = (art: Art) => at(BESIDE, 0, art);

type SideOptions = Omit<NonNullable<Parameters<typeof sides>[1]>, 'w' | 'width'>;
type WallOptions = Parameters<typeof wall>[2];
/** Walls and floors as wide as the room. */
export const roomWall = (kind: Parameters<typeof wall>[0], color: string, options: WallOptions = {}) =>
  wall(kind, color, { w, ...options });
export const roomFloor = (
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
    const high = CEILING - u * 1.3;
    const low = FLOOR + u * 1.8;
    return [SIDE - u - w / 2, high + (low - high) * v];
  };
  const corners = [point(u1, v1), point(u2, v1), point(u2, v2), point(u1, v2)].flat();
  return at(w / 2, 0, both(flat(polygon(...corners), fill)));
}

export const roomSides = (color: string, options: SideOptions = {}) => sides(color, { w, width: SIDE, ...options });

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
export const room = (
  { back, ground, side, ceiling, skirting, panels, shade: [color, strength] }: Shell,
  things: Art,
  mirrored?: Art,
): string =>
  join([
    back,
    ground,
    roomSides(side, { ceiling, skirting }),
    panels,
    mirrored && reflect(onTablets(mirrored), 706, { w }),
    onTablets(things),
    vignette(color, { w, strength }),
  ]);
