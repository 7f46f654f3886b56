import { DESIGN } from '#engine';

/** A room of the hall, as high as tall phones see. */
export const PAGE = { w: 1000, h: 1634 };

/** A point of the 750 x 1334 design, counted from its upper left corner, in a node that stands in the screen's middle. */
export const place = (x: number, y: number) => ({ x: x - DESIGN.width / 2, y: DESIGN.height / 2 - y });
