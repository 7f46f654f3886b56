import type { Clip } from '#art/figures/clips';
import { puppet } from '#art/figures/props';
import { type Art, flat, light, line, oval, rect, shape } from '#art/paint';
import { BITE, FLOAT, TIP } from '../places.ts';

const CANE = '#d9a04e';

const grip = (): Art => [
  line('M-22 34L24 -36', '#8a5230', 15),
  line('M-20 30L22 -34', '#c98a52', 7),
  shape(oval(8, 14, 15), '#ff6b5e', { depth: 5 }),
  flat(oval(8, 14, 5), '#fff3dc'),
];
/** A cane that grows thinner towards its tip. */
const cane = (bend: [number, number], tip: [number, number]): Art => [
  flat(
    `M-6 -4Q${bend[0] - 5} ${bend[1] - 4} ${tip[0]} ${tip[1] - 2}L${tip[0]} ${tip[1] + 2}Q${bend[0] + 5} ${bend[1] + 5} 6 4Z`,
    CANE,
  ),
  line(`M0 -6Q${bend[0] - 3} ${bend[1] - 3} ${tip[0]} ${tip[1]}`, light(CANE, 0.6), 2, 0.8),
  grip(),
];
const ring = (): Art => line(oval(0, 0, 34, 9), '#ffffff', 4, 0.85);
const length = TIP.y - FLOAT.y;

/** The rod at rest: its line hangs down to a float. (0, 0) is the angler's fist. */
export const restingRod = () =>
  puppet({
    ripple: { art: ring(), x: FLOAT.x, y: 4 - FLOAT.y },
    rod: { art: cane([70, -150], [TIP.x, -TIP.y]) },
    line: {
      art: line(`M0 0Q-16 ${length / 2} ${FLOAT.x - TIP.x} ${length - 24}`, '#ffffff', 2.5, 0.9),
      x: TIP.x,
      y: -TIP.y,
    },
    float: {
      art: [
        line('M0 -36V-14', '#8a5230', 4),
        shape(oval(0, -6, 13, 16), '#ff5a4e', { depth: 5, over: flat(rect(-20, -6, 40, 30), '#ffffff') }),
        flat(oval(0, 9, 16, 4), '#d9f4ff'),
      ],
      x: FLOAT.x,
      y: -FLOAT.y,
    },
  });

const LANDS = 0.72;
export const ROD: Record<'idle1' | 'ready1' | 'bite1', Clip> = {
  idle1: {
    time: 2,
    loop: true,
    bones: {
      rod: { rotation: [0, 0, 1, 0.5, 2, 0] },
      float: { y: [0, 0, 0.5, 5, 1, 0, 1.5, 4, 2, 0], rotation: [0, -5, 1, 5, 2, -5] },
      ripple: { scaleX: [0, 0.5, 2, 1.9], scaleY: [0, 0.5, 2, 1.9] },
    },
    slots: { ripple: { alpha: [0, 0, 0.3, 0.9, 2, 0] } },
  },
  /** The float twitches, then sinks. The line stays at the tip. */
  bite1: {
    time: BITE,
    bones: {
      rod: { rotation: [0, 0, 0.22, 0, BITE - 0.08, 4.5, BITE, 4] },
      line: { x: [0.22, 0, BITE, 17], y: [0.22, 0, BITE, 14], rotation: [0.22, 0, BITE, 2] },
      float: { y: [0, 0, 0.09, 22, 0.2, 0, BITE - 0.1, 40], rotation: [0, 0, 0.1, 14, 0.2, -10] },
      ripple: { scaleX: [0, 0.4, 0.19, 1.5, 0.2, 0.4, BITE, 2.4], scaleY: [0, 0.4, 0.19, 1.5, 0.2, 0.4, BITE, 2.4] },
    },
    slots: {
      float: { alpha: [BITE - 0.16, 1, BITE - 0.1, 0] },
      ripple: { alpha: [0, 1, 0.19, 0.2, 0.2, 1, BITE, 0.3] },
    },
  },
  /** Over the shoulder and out. */
  ready1: {
    time: 1.1,
    bones: {
      rod: { rotation: [0, 0, 0.26, -46, 0.44, 14, 0.62, -4, 0.8, 0] },
      line: { scaleY: [0, 0.04, 0.4, 0.04, LANDS, 1] },
      float: {
        x: [0, -250, 0.26, -300, 0.4, -60, LANDS, 0],
        y: [0, -420, 0.26, -440, 0.4, -520, LANDS, 0, 0.82, 14, 0.95, -4, 1.1, 0],
        rotation: [0.26, -160, LANDS, 0],
      },
      ripple: { scaleX: [LANDS, 0.3, 1.1, 2.6], scaleY: [LANDS, 0.3, 1.1, 2.6] },
    },
    slots: {
      line: { alpha: [0, 0, 0.4, 0, 0.5, 1] },
      float: { alpha: [0, 0, 0.36, 0, 0.42, 1] },
      ripple: { alpha: [0, 0, LANDS, 0, LANDS + 0.02, 1, 1.1, 0] },
    },
  },
};

/** The rod bent by a catch. */
export const bentRod = (): Art => [
  cane([44, -290], [TIP.x - 6, -210]),
  line(`M${TIP.x - 6} -210V-110`, '#ffffff', 2.5, 0.9),
];
