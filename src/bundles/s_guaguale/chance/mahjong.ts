import { rollWinCount, takeOut } from './odds.ts';

export const HONOURS = ['dong', 'nan', 'xi', 'bei', 'zhong', 'fa', 'bai'];
export const SUITED = ['bing', 'tiao', 'wan'].flatMap((suit) => Array.from({ length: 9 }, (_, i) => `${i + 1}${suit}`));
export const TILES = [...HONOURS, ...SUITED];
export const HAND = 14;

/** Tiles and prize of each line. */
export const LINES = [
  [2, 8888],
  [3, 18888],
  [1, 888],
  [1, 666],
  [2, 6666],
  [5, 1088800],
  [3, 28888],
  [1, 999],
  [3, 18888],
  [4, 66600],
  [7, 8888800],
] as const;

const deal = (count: number): string[] => {
  const left = [...TILES];
  return Array.from({ length: count }, () => takeOut(left));
};

/** Eleven lines as "tile,tile,prize", and the hand that must hold a line's tiles. */
export function dealMahjong(): [string[], string[]] {
  const wall = deal(LINES.reduce((sum, [count]) => sum + count, 0));
  const lines = LINES.map(([count, prize]) => ({ tiles: wall.splice(-count), prize }));
  const target = rollWinCount();
  let hand: string[];
  do hand = deal(HAND);
  while (lines.filter(({ tiles }) => tiles.every((tile) => hand.includes(tile))).length !== target);
  return [lines.map(({ tiles, prize }) => [...tiles, prize].join(',')), hand];
}
