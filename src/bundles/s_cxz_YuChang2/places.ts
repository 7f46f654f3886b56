// Places in the fishing yard, relative to the middle of the screen. The pictures are drawn to fit them.

/** The boat's waterline, and the angler's fist in the boat. */
export const BOAT = { x: -64, y: -236, scale: 1.2 };
export const FIST = { x: 86, y: 164 };
/** The rod's tip and the float on the water, relative to the fist. */
export const TIP = { x: 186, y: 254 };
export const FLOAT = { x: 196, y: -212 };
export const FLOAT_ON_SEA = {
  x: BOAT.x + BOAT.scale * (FIST.x + FLOAT.x),
  y: BOAT.y + BOAT.scale * (FIST.y + FLOAT.y),
};
/** The item on the bent rod, relative to the fist. */
export const CATCH = { x: 180, y: 60 };
/** Where sea animals come up with the rest of a large catch. */
export const FRIENDS = [-268, -92, 92, 268].map((x, i) => ({ x, y: i % 3 ? -540 : -505 }));
/** Seconds from the first pull at the line to the catch. */
export const BITE = 0.45;
