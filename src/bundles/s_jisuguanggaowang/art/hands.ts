// The dealer's own hands, as he sees them. (0, 0) = the middle of the flyers that he holds.
import { type Art, at, line, outline, oval, rect, shape } from '#art/paint';

const SKIN = '#fcd2ba';
/** Hands like everybody's: a mitten with a thumb. */
const mitten = (x: number, y: number, rx: number, ry: number, rotate: number) =>
  at(x, y, shape(oval(0, 0, rx, ry), SKIN, { depth: 13 }), { rotate });
const KNUCKLES = '#d99a80';
const sleeve = (x: number, y: number, rotate: number): Art =>
  at(
    x,
    y,
    [
      shape(outline('-46,0! 46,0! 62,250! -62,250!'), '#ffd23d', { depth: 14 }),
      shape(rect(-54, -16, 108, 38, 18), '#ffffff', { depth: 8 }),
    ],
    { rotate },
  );

/** The hand behind the flyers. */
export const palm = (): Art => [sleeve(-66, 146, 10), mitten(-10, 84, 92, 74, -24)];
/** Its thumb before them. */
export const grip = (): Art => mitten(-70, 58, 27, 52, 42);
/** The right hand that flicks one flyer after the other; (0, 0) = its fingertips. */
export const flick = (): Art => [
  sleeve(146, 92, -56),
  mitten(80, 62, 82, 55, 34),
  mitten(34, 88, 24, 48, -64),
  line('M14 30L40 44M6 50L32 62', KNUCKLES, 6, 0.6),
];
