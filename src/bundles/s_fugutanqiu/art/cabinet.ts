import {
  type Art,
  at,
  clear,
  clipped,
  dark,
  dice,
  fade,
  flat,
  light,
  line,
  oval,
  polygon,
  rect,
  ring,
  shape,
  times,
} from '#art/paint';
import { STAR } from '#art/signs';
import {
  BUMPERS,
  BURST,
  CLUB,
  DIVIDER,
  DOME,
  LEDGE,
  LEFT,
  POCKET_EDGES,
  POCKET_FLOOR,
  pocketMiddle,
  RAIL,
  RIGHT,
  VORTEX,
} from '../board.ts';

const RED = '#f0574f';
const GOLD = '#ffc83d';
const NIGHT = '#4b37ad';
/** Down to below the edge of the screen. */
const BOTTOM = 700;
/** From the floors of the pockets down: prizes, then the desk. */
const DESK = 512;
export const HUES = ['#ffb52e', '#9a62ee', '#3f9fe8', '#e8453c', '#35b46a', '#9a62ee'];

/** The field's outline, grown by `more` on all sides. */
function dome(more: number, bottom: number): string {
  const [rx, ry] = [DOME.rx + more, DOME.ry + more];
  return `M${LEFT - more} ${bottom}V${-DOME.y}A${rx} ${ry} 0 0 1 ${RIGHT + more} ${-DOME.y}V${bottom}Z`;
}
const star = (x: number, y: number, size: number, color: string, opacity = 1): Art =>
  at(x, y, flat(STAR, color, opacity), { scale: size / 96 });

/** Bulbs along the rim. */
function bulbs(): Art {
  const bulb = [flat(oval(0, 0, 13), '#ffb84d', 0.35), shape(oval(0, 0, 7.5), '#fff3b8', { depth: 4 })];
  const [rx, ry] = [DOME.rx + 21, DOME.ry + 21];
  return [
    times(17, (i) => {
      const angle = (Math.PI * (i + 0.5)) / 17;
      return at(DOME.x - rx * Math.cos(angle), -DOME.y - ry * Math.sin(angle), bulb);
    }),
    times(8, (i) => at(LEFT - 21, 30 + i * 60, bulb)),
    // further down are the lamps of the club
    times(2, (i) => at(RIGHT + 21, 30 + i * 60, bulb)),
  ];
}

function field(): Art {
  const random = dice(4);
  const ray = fade('down', clear('#b49bff', 0.2), clear('#b49bff', 0.02));
  return [
    flat(dome(0, -POCKET_FLOOR), fade('down', '#6a4fd6', NIGHT, '#3a2a8c')),
    // rays from where a split throws its balls
    clipped(dome(0, -POCKET_FLOOR), at(BURST.x, -BURST.y, ring(14, flat('M0 0L-74 -760H74Z', ray)))),
    times(46, () => {
      const x = LEFT + 20 + random() * (RAIL.x - LEFT - 40);
      return star(x, -200 + random() * 600, 8 + random() * 12, '#ffffff', 0.2 + random() * 0.25);
    }),
  ];
}

/** The groove along which the vortex slides, with the star out of which the balls fly. */
const groove = (): Art =>
  at(BURST.x, -VORTEX.y, [
    flat(rect(-VORTEX.reach - 16, -9, 2 * VORTEX.reach + 32, 18, 9), '#2a1c70', 0.75),
    line(`M${-VORTEX.reach - 4} 0H${VORTEX.reach + 4}`, '#8f76ee', 3, 0.8),
    flat(oval(0, 0, 27), '#2a1c70', 0.8),
    at(0, 0, shape(STAR, GOLD, { depth: 10 }), { scale: 0.44 }),
  ]);

function lane(): Art {
  const left = RAIL.x + RAIL.w / 2;
  const chevron = (y: number, alpha: number) => at(CLUB.x, y, line('M-13 8L0 -6L13 8', '#ffe27a', 6), { alpha });
  return [
    flat(rect(left, -RAIL.top, RIGHT - left, BOTTOM), '#2f2180', 0.75),
    times(5, (i) => chevron(30 + i * 30, 0.9 - i * 0.14)),
  ];
}
const rail = (): Art => [
  shape(rect(RAIL.x - RAIL.w / 2, -RAIL.top - RAIL.w / 2, RAIL.w, RAIL.top - POCKET_FLOOR + 30, RAIL.w / 2), GOLD, {
    depth: 5,
  }),
];

function pockets(): Art {
  const top = -POCKET_FLOOR - DIVIDER.h;
  return [
    HUES.map((hue, i) => {
      const [from, to] = [POCKET_EDGES[i], POCKET_EDGES[i + 1]];
      const x = pocketMiddle(i + 1);
      return [
        flat(rect(from, top, to - from, DIVIDER.h + 4), fade('down', clear(hue, 0), clear(hue, 0.75))),
        flat(oval(x, -POCKET_FLOOR - 3, (to - from) * 0.34, 13), dark(hue, 0.72)),
        line(
          `M${x - (to - from) * 0.34} ${-POCKET_FLOOR - 3}a${(to - from) * 0.34} 13 0 0 0 ${(to - from) * 0.68} 0`,
          light(hue, 0.5),
          4,
        ),
      ];
    }),
    POCKET_EDGES.slice(1, -1).map((x) =>
      shape(rect(x - DIVIDER.w / 2, top - DIVIDER.w / 2, DIVIDER.w, DIVIDER.h + 10, DIVIDER.w / 2), GOLD, { depth: 4 }),
    ),
  ];
}
const noses = (): Art =>
  BUMPERS.map((points) => shape(polygon(...points.flatMap(({ x, y }) => [x, -y])), GOLD, { depth: 7 }));
/** The plates on which the prizes stand. */
const plates = (): Art => [
  shape(rect(LEFT - 4, -POCKET_FLOOR + 10, RAIL.x - LEFT + 2, 62, 12), '#3a2a6a', { depth: 6 }),
  HUES.map((hue, i) => {
    const w = POCKET_EDGES[i + 1] - POCKET_EDGES[i];
    return shape(rect(POCKET_EDGES[i] + 3, -POCKET_FLOOR + 16, w - 6, 50, 12), hue, { depth: 7 });
  }),
];

/** The lower part: counter and buttons lie on it, the club runs through its slot. */
const desk = (): Art => [
  shape(rect(LEFT - 42, DESK, RIGHT - LEFT + 84, BOTTOM - DESK, 18), RED, { depth: 14 }),
  shape(rect(LEFT - 10, DESK + 20, RAIL.x - LEFT - 16, 118, 30), '#c93640', { depth: 8 }),
  shape(rect(CLUB.x - 38, -LEDGE + 20, 76, 360, 30), '#c93640', { depth: 8 }),
  flat(rect(CLUB.x - 29, -LEDGE + 30, 58, 338, 22), '#2a1c60'),
];

/** All fixed parts; (0, 0) as in `board.ts`. */
export const cabinet = (): Art => [
  shape(dome(40, BOTTOM), RED, { depth: 16 }),
  shape(dome(8, DESK), GOLD, { depth: 6 }),
  bulbs(),
  // a star on either shoulder
  [-1, 1].map((side) => at(side * 268, -208, shape(STAR, GOLD, { depth: 10 }), { rotate: side * 18, scale: 0.86 })),
  field(),
  groove(),
  lane(),
  pockets(),
  noses(),
  plates(),
  desk(),
  rail(),
  // two catches hold the waiting ball
  [-1, 1].map((side) => at(CLUB.x, -LEDGE, shape('M-29 -10L-13 0L-29 14Z', GOLD, { depth: 4 }), { flip: side > 0 })),
];
