import { icon } from '#art/icons';
import {
  type Art,
  at,
  both,
  clear,
  clipped,
  dark,
  dice,
  fade,
  flat,
  floorShadow,
  light,
  line,
  oval,
  rect,
  shape,
  times,
} from '#art/paint';
import { coin, STAR } from '#art/signs';
import { PLANK, TRACK } from '../places.ts';
import { FLESH } from './melon.ts';

const RIND = '#2f9a4c';
const GOLD = '#ffc83d';

/** The track's outline, grown by `more`. */
function bed(more: number): string {
  const { x, top, bottom, corner } = TRACK;
  return rect(-x - more, -top - more, 2 * (x + more), top - bottom + 2 * more, corner + more);
}
/** A huge slice of melon to roll on; (0, 0) is the middle of the screen. */
export function track(): Art {
  const random = dice(9);
  const seed = flat('M0 -11Q8 3 0 9Q-8 3 0 -11Z', '#7c1f36', 0.55);
  return [
    shape(bed(37), RIND, {
      depth: 13,
      over: times(28, (i) =>
        flat(`M-400 ${i * 38 - 460}L400 ${i * 38 - 460}L400 ${i * 38 - 446}L-400 ${i * 38 - 444}Z`, dark(RIND, 0.32)),
      ),
    }),
    flat(bed(13), '#d8f2a8'),
    flat(bed(7), '#fbffe8'),
    flat(bed(0), fade('down', dark(FLESH, 0.12), FLESH, light(FLESH, 0.1))),
    clipped(bed(0), [
      // lanes that lead the eye to the far end
      [-222, 0, 222].map((x) =>
        flat(`M${x * 0.8 - 62} ${-TRACK.top}H${x * 0.8 + 62}L${x + 92} 560H${x - 92}Z`, '#ffffff', 0.09),
      ),
      times(64, () =>
        at(random() * 660 - 330, random() * 940 - 400, seed, {
          rotate: random() * 50 - 25,
          scale: 0.7 + random() * 0.5,
        }),
      ),
      flat(rect(-400, -TRACK.top, 800, 46), fade('down', clear('#5a0f30', 0.32), clear('#5a0f30', 0))),
      both(flat(rect(-TRACK.x, -420, 26, 1000), fade('right', clear('#5a0f30', 0.25), clear('#5a0f30', 0)))),
    ]),
  ];
}

/** Down to below the edge of tall screens. */
export const desk = (): Art => [
  shape(rect(-520, 558, 1040, 270, 26), '#f2b867', {
    depth: 12,
    over: [times(4, (i) => flat(rect(-520, 622 + i * 64, 1040, 4), '#b9773a', 0.5))],
  }),
  times(21, (i) => shape(`M${i * 52 - 546} 552h52v20a26 26 0 0 1 -52 0Z`, i % 2 ? '#fff6e3' : RIND, { depth: 5 })),
  [-330, -110, 110, 330].map((x) => at(x, 744, icon('watermelon', 92), { rotate: x / 20 })),
];

const { w, h } = PLANK;
const emblem = (size: number): Art => at(0, -2, coin(size));
/** The two looks of a plank. */
export const planks: Record<string, () => Art> = {
  bz1: () => [
    at(0, h / 2 - 2, floorShadow(w * 0.95, { h: 26 })),
    shape(rect(-w / 2, -h / 2, w, h, 16), '#e9a45a', {
      depth: 9,
      over: [-13, 13].map((y) => flat(rect(-w / 2, y - 1.5, w, 3), '#a8632a', 0.6)),
    }),
    both([-22, 22].map((y) => flat(oval(w / 2 - 14, y, 4), '#8a4f24'))),
    emblem(62),
  ],
  hz1: () => [
    at(0, h / 2 - 2, floorShadow(w * 0.95, { h: 26 })),
    shape(rect(-w / 2, -h / 2, w, h, 20), GOLD, { depth: 7 }),
    shape(rect(9 - w / 2, 9 - h / 2, w - 18, h - 18, 14), '#7a4fe0', { depth: 6 }),
    both(at(w / 2 - 27, 0, flat(STAR, '#ffe27a'), { scale: 0.16 })),
    emblem(58),
  ],
};

/** Her chair; (0, 0) between its feet. */
export function chair(): Art {
  const wood = '#4fb4e8';
  const leg = (x: number) => shape(rect(x - 6, -64, 12, 66, 5), dark(wood, 0.2), { depth: 4 });
  return [
    floorShadow(130, { h: 30 }),
    shape(rect(-52, -150, 104, 96, 26), wood, {
      depth: 9,
      over: times(5, (i) => flat(rect(-46 + i * 22, -160, 8, 120), '#ffffff', 0.55)),
    }),
    both(leg(44)),
    shape(rect(-60, -70, 120, 22, 11), light(wood, 0.3), { depth: 6 }),
    line('M-40 -26H40', dark(wood, 0.25), 7),
  ];
}
