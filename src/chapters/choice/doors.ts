// Doors of 180 x 400 at which somebody waits; only the lists of pictures read it.
import { box, dark, flat, GOLD, light, line, oval, rect, shape } from '../../../tools/art/paint.js';

const jambs = (color: string) => line('M-98 0V-408H98V0', light(color, 0.5), 18);
/** One sees through its glass who stands outside. */
export const glassDoor = (color: string) => [
  jambs(color),
  box(-90, -400, 34, 400, color, { r: 6 }),
  box(56, -400, 34, 400, color, { r: 6 }),
  box(-64, -400, 128, 30, color, { r: 6 }),
  box(-64, -178, 128, 178, color, { r: 6 }),
  box(-44, -150, 88, 118, dark(color, 0.12), { r: 10 }),
  flat(rect(-56, -370, 112, 192), '#d8f4ff', 0.28),
  line('M-34 -330L0 -364M-34 -290L36 -360', '#ffffff', 8, 0.6),
  shape(oval(70, -176, 10), GOLD, { depth: 5 }),
];
export const openDoor = (color: string) => [jambs(color), shape('M90 -400L152 -426V16L90 0Z', color, { depth: 8 })];
