// Furniture that the pictures of zoom levels share.
import { both, box, dark, flat, GOLD, light, line, oval, rect, shape } from '#art/paint';
import type { Clip } from '#pictures/list';

/** The tray that holds the tools at the lower edge. */
export const tray = (w: number, h: number) => [
  flat(rect(-w / 2, 8 - h / 2, w, h, 40), '#7a4a3a', 0.3),
  shape(rect(-w / 2, -h / 2, w, h, 40), '#fff0d4', { depth: 10 }),
];

/** The card under each thing to choose from. */
export const card = () => [
  shape(rect(-103, -98, 206, 196, 28), '#ffe9b8', { depth: 11 }),
  flat(rect(-88, -84, 176, 120, 18), '#fff8e6'),
];

// A front door of 200 x 380, through whose panes one sees who stands outside
const DOOR = '#a8323e';
export const jamb = () =>
  both(box(100, -396, 18, 396, light(DOOR, 0.5), { r: 6, depth: 6 })) +
  box(-118, -398, 236, 20, light(DOOR, 0.5), { r: 8, depth: 6 });
/** The left leaf, from its hinge. One sees through its pane. */
export const leaf = () => [
  box(0, -380, 14, 380, DOOR, { r: 4, depth: 5 }),
  box(86, -380, 14, 380, DOOR, { r: 4, depth: 5 }),
  box(0, -380, 100, 30, DOOR, { r: 4, depth: 6 }),
  box(0, -138, 100, 138, DOOR, { r: 4, depth: 8 }),
  box(20, -116, 60, 92, dark(DOOR, 0.14), { r: 8, depth: 7 }),
  line(rect(14, -350, 72, 212, 4), GOLD, 5),
  flat('M20 -340H50L20 -220Z', '#ffffff', 0.3),
  shape(oval(88, -170, 8), GOLD, { depth: 5 }),
];

/** Knocks at the door again and again. */
export const knocking: Clip = {
  time: 1.6,
  loop: true,
  bones: {
    head: { rotation: [0, 3, 0.8, -3, 1.6, 3] },
    armR: { rotation: [0, -12] },
    foreR: { rotation: [0, 150, 0.7, 150, 0.8, 172, 0.9, 150, 1, 172, 1.1, 150, 1.6, 150] },
  },
  events: [
    [0.8, 'attack'],
    [1, 'attack'],
  ],
};
