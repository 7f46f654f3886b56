// The dealer's own hands, as he sees them. (0, 0) = the middle of the flyers that he holds.
import { icon } from '#art/icons';
import { type Art, at, flat, outline, oval, rect, shape } from '#art/paint';

const SKIN = '#fcd2ba';
/** From the knuckle to the tip. */
const finger = (x1: number, y1: number, x2: number, y2: number, w: number) => {
  const length = Math.hypot(x2 - x1, y2 - y1);
  const turned = (Math.atan2(x2 - x1, y1 - y2) * 180) / Math.PI;
  return at(x1, y1, shape(rect(-w / 2, -length - w / 2, w, length + w, w / 2), SKIN, { depth: 8 }), { rotate: turned });
};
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

/** Palm and fingers behind the flyers. */
export const palm = (): Art => [
  sleeve(-66, 146, 10),
  [-22, 16, 50].map((y, i) => finger(0, y + 40, 74 - i * 5, y, 34)),
  shape(outline('-92,20 -60,-20 40,0 66,60 30,130 -20,156 -96,150 -112,80'), SKIN, { depth: 14 }),
];
/** Thumb and fingertips before them. */
export const grip = (): Art => [finger(-92, 88, -40, 30, 44), flat(oval(-38, 25, 11, 9), '#fff0e6', 0.9)];
/** The right hand that flicks one flyer after the other; (0, 0) = its fingertips. */
export const flick = (): Art => [sleeve(168, 156, -40), at(102, 84, icon('leftwards-hand-light', 218), { rotate: 38 })];
