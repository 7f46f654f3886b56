// What the pictures of people under water share.
import { type Art, at, dice, flat, line, oval, times } from '#art/paint';
import type { Clip } from '#pictures/list';

export const air = (n: number, r: number): Art => {
  const random = dice(n);
  return times(n, () =>
    at(
      (random() - 0.5) * 130,
      (random() - 0.5) * 200,
      [
        flat(oval(0, 0, r), '#e4fbff', 0.45),
        line(oval(0, 0, r), '#ffffff', 3, 0.8),
        flat(oval(-r * 0.35, -r * 0.35, r * 0.25), '#ffffff', 0.9),
      ],
      { scale: 0.5 + random() * 0.8 },
    ),
  );
};

/** With a bone `air` for what she breathes out. */
export const swim: Clip['bones'] = {
  shadow: { scaleX: [0, 0] },
  whole: { y: [0, 0, 0.9, -10, 1.8, 0], rotation: [0, -3, 0.9, 3, 1.8, -3] },
  armL: { rotation: [0, 60, 0.9, 84, 1.8, 60] },
  armR: { rotation: [0, -60, 0.9, -84, 1.8, -60] },
  foreL: { rotation: [0, 10, 0.9, -20, 1.8, 10] },
  foreR: { rotation: [0, -10, 0.9, 20, 1.8, -10] },
  legL: { rotation: [0, 14, 0.45, -4, 0.9, 14, 1.35, -4, 1.8, 14] },
  legR: { rotation: [0, 4, 0.45, -14, 0.9, 4, 1.35, -14, 1.8, 4] },
  tail: { rotation: [0, -12, 0.9, 14, 1.8, -12] },
  air: { y: [0, 60, 1.8, -90] },
};
export const bubbling = { air: { alpha: [0, 0, 0.4, 1, 1.3, 1, 1.8, 0] } };
