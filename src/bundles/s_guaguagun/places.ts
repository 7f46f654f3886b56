// The measures of the stall. y points up; (0, 0) is the middle of the screen.
import type { Point } from '#engine';

export const BUNDLE = 's_guaguagun';
export const art = (name: string) => `${BUNDLE}/texture/${name}`;

/** Inner edges of the track. */
export const TRACK = { x: 335, top: 404, bottom: -548, corner: 70 };
export const MELON = { radius: 46, rest: { x: 0, y: -492 } };
/**
 * So gentle that every plank, the chair and its keeper can be reached. Power and pointer each keep their own time: on a
 * steep track the pointer leans far aside whenever there is power for the last row.
 */
export const SLOPE = 0.36;
export const PLANK = { w: 150, h: 78 };
/** Places of the pits are relative to this height. */
export const STALL_Y = -34;

export const CHAIR: Point = { x: 196, y: 322 };
/** How far the keeper jumps from her chair, and how large she is. */
export const HOP = -236;
export const GIRL_SCALE = 0.8;
/** From the keeper to her speech bubble, to the left. */
export const SPEECH = 172;
