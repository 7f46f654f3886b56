// Things and motions that the pictures of gauge levels share.
import { type Art, at, both, box, line, outline, polygon, ring, shape } from '#art/paint';
import type { Clip } from '#pictures/list';

export const web = (r: number): Art => [
  ring(10, line(`M0 0V${-r}`, '#ffffff', 3, 0.95)),
  [0.3, 0.55, 0.8, 1].map((k) => {
    const points = Array.from({ length: 10 }, (_, i) => {
      const angle = (i * Math.PI) / 5;
      return [Math.sin(angle) * r * k, -Math.cos(angle) * r * k];
    }).flat();
    return line(polygon(...points), '#ffffff', 2.6, 0.95);
  }),
];
/** Arms round a branch or a pole, while something pulls at the rest. */
export const cling = (time: number, pull: number, look: Clip['slots']): Clip => ({
  time,
  loop: true,
  bones: {
    whole: {
      y: [0, 0, time / 2, pull * 0.2, time, 0],
      x: [0, 0, time / 4, pull * 0.12, time * 0.75, -pull * 0.12, time, 0],
    },
    armL: { rotation: [0, 58] },
    armR: { rotation: [0, -58] },
    foreL: { rotation: [0, -142] },
    foreR: { rotation: [0, 142] },
    head: { rotation: [0, -pull * 0.2, time / 2, pull * 0.2, time, -pull * 0.2] },
    tail: { rotation: [0, -pull, time / 2, pull, time, -pull] },
    skirt: { rotation: [0, pull * 0.4, time / 2, -pull * 0.4, time, pull * 0.4] },
    legL: { rotation: [0, 4 + pull, time / 2, 4 - pull * 0.5, time, 4 + pull] },
    legR: { rotation: [0, -4 - pull * 0.5, time / 2, -4 + pull, time, -4 - pull * 0.5] },
    shinL: { rotation: [0, pull * 0.8, time / 2, 0, time, pull * 0.8] },
    shinR: { rotation: [0, 0, time / 2, -pull * 0.8, time, 0] },
  },
  slots: { ...look, shadow: { alpha: [0, 0] } },
});

export const stockings = () =>
  at(0, 0, [
    both(shape(outline('4,-44! 26,-44! 24,10 40,30 30,42 8,32 6,8'), '#5a4670', { depth: 7 })),
    both(box(2, -48, 26, 11, '#ff8fb8', { r: 4, depth: 3 })),
  ]);
