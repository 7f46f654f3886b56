// The isometric map of the town: gx runs down to the right, gy down to the left.
import type { CityKey } from './GameCity.ts';

/** Cells from one block to the next, with the street between them. */
export const BLOCK = 6;
/** Pixels that one cell goes across and down. */
const ACROSS = 42;
const DOWN = 21;
/** Height of the cell (0, 0) over the middle of the screen. */
const ORIGIN = 497;

/** Position of a cell on the screen, relative to its middle. */
export const onMap = (gx: number, gy: number) => ({ x: (gx - gy) * ACROSS, y: ORIGIN - (gx + gy) * DOWN });
/** Nearer things cover what is behind them. */
export const depthOf = (gx: number, gy: number): number => Math.round((gx + gy) * 10);

/** Middles of all blocks of which something can be seen, on tablets and tall phones too. */
export const BLOCKS: [gx: number, gy: number][] = [];
for (let gx = -11; gx <= 37; gx += BLOCK)
  for (let gy = -11; gy <= 37; gy += BLOCK) {
    const { x, y } = onMap(gx, gy);
    if (Math.abs(x) <= 600 && Math.abs(y) <= 900) BLOCKS.push([gx, gy]);
  }
/** The middles of the streets, both ways. */
export const STREETS = Array.from({ length: 10 }, (_, i) => i * BLOCK - 14);

export interface Place {
  title: string;
  key: CityKey;
  block: [gx: number, gy: number];
  /** Closed until the story opens it. */
  locked?: boolean;
}
export const PLACES = {
  mountain: { title: '大黑山', key: 'daheishan', block: [1, 1], locked: true },
  racetrack: { title: '赛车场', key: 'saichechang', block: [7, 1], locked: true },
  estate: { title: '星河苑', key: 'xingheyuan', block: [1, 7], locked: true },
  group: { title: '王氏集团', key: 'wangshi', block: [7, 7], locked: true },
  fair: { title: '游乐场', key: 'youlechang', block: [13, 7] },
  mall: { title: '天盛商场', key: 'tiansheng', block: [7, 13], locked: true },
  // leads back to the lobby
  carwash: { title: '洗车行', key: 'close', block: [13, 13] },
  grocery: { title: '杂货铺', key: 'zahuopo', block: [19, 13] },
  fishing: { title: '渔村', key: 'yuchang', block: [13, 19] },
  storyteller: { title: '说书人', key: 'ssr', block: [19, 19] },
} satisfies Record<string, Place>;
export type PlaceName = keyof typeof PLACES;

const taken = new Set(Object.values(PLACES).map(({ block }) => String(block)));
/** Blocks without a house, in two kinds that take turns. */
export const PARKS = BLOCKS.filter((block) => !taken.has(String(block))).map((block, i) => ({
  block,
  kind: i % 2 ? ('grove' as const) : ('park' as const),
}));
