// Town seen from above at an angle, for maps. Ground positions are in cells: gx runs down to the right, gy down to the left.
import { type Art, at, clear, dark, fade, flat, join, label, light, oval, polygon, rect, times } from './paint.ts';

export const CELL = 70;
/** Place of a ground point in the picture, for buttons and labels too; z = height in pixels. */
export const spot = (gx: number, gy: number, z = 0): [number, number] => [
  750 + (gx - gy) * CELL,
  (gx + gy) * (CELL / 2) - 10 - z,
];

type Corner = [number, number];
/** Polygon with slightly rounded corners. */
const plate = (corners: Corner[], fill: string, round = 6) =>
  `<path d="${polygon(...corners.flat())}" fill="${fill}" stroke="${fill}" stroke-width="${round}" stroke-linejoin="round"/>`;

/** Flat piece of ground: lawn, path, pool. */
export const ground = (gx: number, gy: number, w: number, d: number, fill: string, round?: number) =>
  plate([spot(gx, gy), spot(gx + w, gy), spot(gx + w, gy + d), spot(gx, gy + d)], fill, round);

interface Block {
  /** Height of its underside, for upper storeys. */
  z?: number;
  /** Drawn on the two visible walls: x from 0 to width * CELL, y from 0 (ground) up to -h. */
  left?: Art;
  right?: Art;
  roof?: string;
  shadow?: boolean;
}
/** Body of a house; gx, gy = its far corner, w and d in cells, h in pixels. */
export function block(
  gx: number,
  gy: number,
  w: number,
  d: number,
  h: number,
  color: string,
  { z = 0, left, right, roof = light(color, 0.55), shadow = z === 0 }: Block = {},
): string {
  const [west, south, east, north]: Corner[] = [
    [gx, gy + d],
    [gx + w, gy + d],
    [gx + w, gy],
    [gx, gy],
  ];
  const low = (p: Corner) => spot(...p, z);
  const high = (p: Corner) => spot(...p, z + h);
  const inner: Corner[] = [
    [gx + 0.14, gy + d - 0.14],
    [gx + w - 0.14, gy + d - 0.14],
    [gx + w - 0.14, gy + 0.14],
    [gx + 0.14, gy + 0.14],
  ];
  const s = h / 150;
  return join([
    shadow &&
      flat(
        polygon(
          ...spot(...south),
          ...spot(...east),
          ...spot(gx + w + s, gy + s * 0.1),
          ...spot(gx + w + s, gy + d + s * 0.1),
        ),
        clear('#2a1450', 0.22),
      ),
    plate([low(west), low(south), high(south), high(west)], fade('down', light(color, 0.22), color)),
    plate([low(south), low(east), high(east), high(south)], fade('down', dark(color, 0.12), dark(color, 0.26))),
    `<g transform="matrix(1 .5 0 1 ${low(west).join(' ')})">${join(left)}</g><g transform="matrix(1 -.5 0 1 ${low(south).join(' ')})">${join(right)}</g>`,
    plate([west, south, east, north].map(high), fade('down', light(roof, 0.2), dark(roof, 0.12))),
    plate(inner.map(high), fade('down', light(roof), roof)),
  ]);
}

/** Pitched roof for a block of the same place and size; z = height of the walls, h = height of the roof. */
export function roof(
  gx: number,
  gy: number,
  w: number,
  d: number,
  z: number,
  h: number,
  color: string,
  over = 0.18,
): string {
  const [west, south, east] = (
    [
      [gx - over, gy + d + over],
      [gx + w + over, gy + d + over],
      [gx + w + over, gy - over],
    ] as Corner[]
  ).map((p) => spot(...p, z - 4));
  const [a, b] = [0.3, 0.7].map((k) => spot(gx + w * k, gy + d / 2, z + h)); // ridge
  return (
    plate([west, south, b, a], fade('down', light(color, 0.25), color)) + plate([south, east, b], dark(color, 0.22))
  );
}

// ---------------------------------------------------------------- for the walls

/** Windows for a wall w cells wide and h pixels high. */
export function windows(
  w: number,
  h: number,
  { cols = 4, rows = 2, glass = '#7cd2ff', top = 18, bottom = 20 } = {},
): string {
  const [paneW, paneH] = [(w * CELL) / cols, (h - top - bottom) / rows];
  return times(cols * rows, (i) => {
    const [x, y] = [((i % cols) + 0.2) * paneW, top - h + Math.floor(i / cols) * paneH];
    return [
      flat(rect(x - 3, y - 3, paneW * 0.6 + 6, paneH * 0.68 + 6, 6), '#ffffff'),
      flat(rect(x, y, paneW * 0.6, paneH * 0.68, 4), fade('corner', light(glass, 0.55), glass, dark(glass, 0.12))),
    ];
  });
}
export const gate = (x: number, w: number, h: number, color = '#5b5570') =>
  flat(rect(x - 5, -h - 5, w + 10, h + 5, 8), '#ffffff') +
  flat(rect(x, -h, w, h, 6), fade('down', dark(color, 0.2), color));
export const sign = (words: string, x: number, y: number, w: number, color = '#e8453c') =>
  flat(rect(x, y, w, 34, 10), fade('down', light(color, 0.25), color)) + at(x + w / 2, y + 17, label(words, 27));
/** Scalloped awning along a whole wall. */
export function stripes(w: number, y: number, colors: string[]): string {
  const n = Math.round(w * 3);
  const s = (w * CELL) / n;
  return times(n, (i) => flat(`M${i * s} ${y}h${s}v18a${s / 2} 10 0 0 1 ${-s} 0z`, colors[i % 2]));
}

// ---------------------------------------------------------------- streets

/** Grid of streets with pavements and zebra crossings; lines = the cell numbers where streets run, both ways. */
export function streets(
  lines: number[],
  { from = -14, to = 36, tar = '#8a90ad', stone = '#f1e8dc', w = 1.1 } = {},
): string {
  type Way = 'gx' | 'gy';
  const strip = (way: Way, middle: number, off: number, width: number, a: number, b: number, fill: string) =>
    way === 'gx' ? ground(a, middle + off, b - a, width, fill, 0) : ground(middle + off, a, width, b - a, fill, 0);
  const each = (draw: (n: number, way: Way) => Art) => join(lines.map((n) => [draw(n, 'gx'), draw(n, 'gy')]));
  const marks = (n: number, way: Way, m: number) => [
    [1.4, 2.4, 3.4, 4.2].map((t) => strip(way, n, -0.035, 0.07, m + t, m + t + 0.5, '#fff3d0')),
    [0, 1, 2, 3, 4].map((i) => strip(way, n, i * 0.2 + 0.1 - w / 2, 0.1, m + 0.72, m + 1.08, '#ffffff')),
  ];
  return join([
    each((n, way) => strip(way, n, -w / 2 - 0.3, w + 0.6, from, to, dark(stone, 0.14))),
    each((n, way) => strip(way, n, -w / 2 - 0.24, w + 0.48, from, to, stone)),
    each((n, way) => strip(way, n, -w / 2, w, from, to, tar)),
    each((n, way) => lines.map((m) => marks(n, way, m))),
  ]);
}

export function car(gx: number, gy: number, color: string, way: 'gx' | 'gy' = 'gx'): string {
  const along = way === 'gx';
  const [l, w] = along ? [0.8, 0.4] : [0.4, 0.8];
  const wheels = along
    ? [
        [0.16, 0.4],
        [0.64, 0.4],
      ]
    : [
        [0.4, 0.16],
        [0.4, 0.64],
      ];
  return join([
    block(gx, gy, l, w, 15, color, { z: 6, roof: light(color, 0.2) }),
    block(gx + l * 0.2, gy + w * 0.18, l * 0.6, w * 0.66, 13, '#8fdcff', { z: 20, roof: light(color, 0.25) }),
    wheels.map(([x, y]) => flat(oval(...spot(gx + x, gy + y, 5), 6.5, 8), '#3d3456')),
  ]);
}
