// The last rival's banner, and the burst of light in which the next rival shows himself.
import { CAST } from '#art/figures/cast';
import type { Clip } from '#art/figures/clips';
import { bust, figure } from '#art/figures/figure';
import { puppet } from '#art/figures/props';
import { type Art, at, clipped, fade, flat, line, oval, polygon, rect, ring } from '#art/paint';
import { glitter, STAR } from '#art/signs';
import { frame, pictures, skeleton } from '#pictures/list';

const [W, H] = [630, 172];
/** How far the crown rises over the plate. */
const OVER = 22;

const banner = (): Art => {
  const plate = (inset: number, radius: number, low = 0) =>
    rect(inset - W / 2, inset - H / 2, W - 2 * inset, H - 2 * inset - low, radius);
  const sparks: [number, number, number][] = [
    [-290, -52, 26],
    [-112, -58, 34],
    [-84, 30, 20],
    [286, -60, 24],
  ];
  return at(0, OVER / 2, [
    flat(plate(0, 30), '#7a1f3d'),
    clipped(plate(3, 27, 6), [
      flat(plate(0, 0), fade('down', '#ff8a5c', '#d92f5a')),
      at(-200, 20, ring(14, flat(polygon(0, 0, -34, -560, 34, -560), '#ffffff', 0.13))),
      at(-200, 20, flat(oval(0, 0, 150), fade('glow', '#ffe9a8c0', '#ffe9a800'))),
    ]),
    line(plate(9, 22, 6), '#ffd76a', 3, 0.8),
    sparks.map(([x, y, size]) => at(x, y, glitter(size))),
    clipped(
      rect(-W / 2, -H / 2 - OVER, W, H + OVER - 12),
      at(-200, H / 2 + 26, bust(figure(CAST.boss11), 164, { clip: 'idle' })),
    ),
  ]);
};

const burst = () =>
  puppet({
    rays: { art: ring(10, flat(polygon(0, 0, -15, -130, 15, -130), fade('down', '#ffe27a00', '#ffc83de0'))) },
    ring: { art: line(oval(0, 0, 56), '#fff3b0', 9) },
    flash: { art: flat(oval(0, 0, 66), fade('glow', '#ffffff', '#fff3b0c0', '#ffe27a00')) },
    ...Object.fromEntries(times4((i) => [`star${i}`, { art: at(0, 0, flat(STAR, '#ffd23f'), { scale: 0.42 }) }])),
  });
function times4<T>(make: (i: number) => T): T[] {
  return [0, 1, 2, 3].map(make);
}

/** The light gathers, bursts as the face appears, and is gone. */
const go: Clip = {
  time: 0.9,
  bones: {
    rays: {
      scaleX: [0, 0, 0.4, 0.75, 0.5, 1.2, 0.9, 0],
      scaleY: [0, 0, 0.4, 0.75, 0.5, 1.2, 0.9, 0],
      rotation: [0, 0, 0.9, 80],
    },
    ring: { scaleX: [0, 1.9, 0.44, 0.7, 0.52, 1, 0.84, 0], scaleY: [0, 1.9, 0.44, 0.7, 0.52, 1, 0.84, 0] },
    flash: { scaleX: [0, 0, 0.3, 0.3, 0.47, 1.35, 0.72, 0], scaleY: [0, 0, 0.3, 0.3, 0.47, 1.35, 0.72, 0] },
    ...Object.fromEntries(
      times4((i) => {
        const [x, y] = [i % 2 ? 96 : -96, i < 2 ? -74 : 66];
        const size = [0, 0, 0.46, 0, 0.56, 1.1, 0.9, 0];
        return [
          `star${i}`,
          {
            x: [0, 0, 0.46, 0, 0.8, x],
            y: [0, 0, 0.46, 0, 0.8, y],
            rotation: [0, 0, 0.9, x],
            scaleX: size,
            scaleY: size,
          },
        ];
      }),
    ),
  },
};

export default pictures(
  { 'texture/boss': frame(W, H + OVER, banner) },
  { 'spine/reveal': skeleton(burst, { go }, { idle: '' }) },
);
