import { icon } from '#art/icons';
import { type Art, at, flat, label, line, oval, rect } from '#art/paint';
import { TILES } from '../chance/mahjong.ts';

const [W, H] = [74, 98];
const RED = '#e0302f';
const GREEN = '#1f9a4a';
const BLUE = '#2457b8';
const DIGITS = '一二三四五六七八九';
const HONOURS: Record<string, [string, string]> = {
  dong: ['东', BLUE],
  nan: ['南', BLUE],
  xi: ['西', BLUE],
  bei: ['北', BLUE],
  zhong: ['中', RED],
  fa: ['发', GREEN],
};

/** Places of one to nine signs: columns and rows from -1 to 1. */
const PLACES: [number, number][][] = [
  [[0, 0]],
  [
    [0, -0.8],
    [0, 0.8],
  ],
  [
    [-1, -1],
    [0, 0],
    [1, 1],
  ],
  [
    [-0.8, -0.8],
    [0.8, -0.8],
    [-0.8, 0.8],
    [0.8, 0.8],
  ],
  [
    [-1, -1],
    [1, -1],
    [0, 0],
    [-1, 1],
    [1, 1],
  ],
  [
    [-0.8, -1],
    [0.8, -1],
    [-0.8, 0],
    [0.8, 0],
    [-0.8, 1],
    [0.8, 1],
  ],
  [
    [-1, -1.1],
    [0, -0.85],
    [1, -0.6],
    [-0.7, 0.2],
    [0.7, 0.2],
    [-0.7, 1.1],
    [0.7, 1.1],
  ],
  [-1.2, -0.4, 0.4, 1.2].flatMap((y): [number, number][] => [
    [-0.7, y],
    [0.7, y],
  ]),
  [-1, 0, 1].flatMap((y): [number, number][] => [
    [-1, y],
    [0, y],
    [1, y],
  ]),
];
const spread = (count: number, dy: number, draw: (i: number) => Art): Art =>
  PLACES[count - 1].map(([x, y], i) => at(x * 20, y * dy, draw(i)));

const dot = (r: number, color: string): Art => [
  flat(oval(0, 0, r), color),
  line(oval(0, 0, r * 0.58), '#ffffff', r * 0.2),
  flat(oval(0, 0, r * 0.24), '#ffffff'),
];
const stick = (h: number, color: string): Art => [
  line(`M0 ${-h / 2}V${h / 2}`, color, 8),
  line(`M0 ${-h / 2 + 3}V${h / 2 - 3}`, '#ffffff', 1.8, 0.6),
];
function face(name: string): Art {
  if (name === 'bai') return line(rect(-21, -30, 42, 58, 7), BLUE, 6);
  const honour = HONOURS[name];
  if (honour) return at(0, -1, label(honour[0], 60, { color: honour[1] }));
  const count = Number(name[0]);
  const colors = [BLUE, GREEN, RED];
  if (name.endsWith('wan'))
    return [at(0, -20, label(DIGITS[count - 1], 38, { color: '#2a2f55' })), at(0, 20, label('万', 42, { color: RED }))];
  if (name.endsWith('bing'))
    return count === 1 ? dot(25, RED) : spread(count, 26, (i) => dot(count < 5 ? 13 : 9.5, colors[i % 3]));
  if (count === 1) return at(0, -2, icon('peacock', 56));
  const rows = count > 7 ? 10 : count > 5 ? 14 : count > 3 ? 19 : 24;
  return spread(count, count > 3 ? 26 : 24, (i) => stick(rows, i % 3 === 1 ? RED : GREEN));
}
const tile = (name: string): Art => [
  flat(rect(-W / 2, -H / 2, W, H, 13), '#1c7a48'),
  flat(rect(-W / 2 + 1, -H / 2, W - 2, H - 5, 13), '#4fc27a'),
  flat(rect(-W / 2 + 1, -H / 2, W - 2, H - 11, 12), '#d9cfae'),
  flat(rect(-W / 2 + 2, -H / 2 + 1, W - 4, H - 15, 11), '#fffdf2'),
  at(0, -6, face(name)),
];
export const tiles = TILES.map((name) => ({ name, art: () => tile(name) }));
export const TILE = { w: W, h: H };

export const playingCard = (): Art => [
  flat(rect(-29, -40, 58, 80, 10), '#b9c3e0'),
  flat(rect(-27, -38, 54, 75, 8), '#ffffff'),
  line(rect(-23, -34, 46, 67, 6), '#9fc0f4', 2),
];
