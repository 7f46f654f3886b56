import type { LINES } from './lines.ts';

type Line = keyof typeof LINES;

/** By kind: the price, and where a customer's pieces lie. Expensive ones lie at the back and need the most room. */
export const SHELF = [
  { price: 0.5, row: 2 },
  { price: 1, row: 2 },
  { price: 5, row: 1 },
  { price: 20, row: 1 },
  { price: 50, row: 0 },
  { price: 100, row: 0 },
];
export const ROWS = [
  { x: -100, y: 100, step: 100, scale: 0.8 },
  { x: -100, y: 0, step: 50, scale: 1 },
  { x: -100, y: -100, step: 50, scale: 1 },
];
/** Unsold goods: the price of a piece, and how many there are. */
export const LEFTOVERS = [
  { price: 100, count: 30 },
  { price: 50, count: 30 },
  { price: 10, count: 58 },
];

export interface Customer {
  figure: string;
  /** Names of the lines at the counter and after being cheated. */
  hello: Line;
  complaint: Line;
  /** Pieces by kind. */
  buys: number[];
  /** Which speech bubble; short people have a lower one. */
  bubble: number;
}
const customer = (figure: string, [hello, complaint]: [Line, Line], buys: number[], bubble = 0): Customer => ({
  figure,
  buys,
  bubble,
  hello,
  complaint,
});
export const CUSTOMERS = [
  customer('grandma', ['2', '3'], [3, 3, 4, 1, 1, 6]),
  customer('courier', ['4', '5'], [1, 0, 3, 2, 3, 5]),
  customer('grandpa', ['6', '7'], [1, 4, 1, 2, 0, 6], 1),
  customer('lady', ['8', '9'], [1, 0, 2, 3, 5, 4]),
  customer('police', ['10', '11'], [1, 4, 1, 2, 2, 6]),
  customer('chef', ['12', '13'], [1, 0, 2, 6, 1, 5]),
  customer('cat', ['14', '15'], [0, 0, 0, 5, 2, 5]),
];
export const COOK = 5;
export const CAT = 6;
export const ROLLING_PIN = 20;

/** By value: where its slot in the drawer is. The first two are coins. */
export const MONEY = [
  { value: 0.5, x: 66, y: -316 },
  { value: 1, x: -263, y: -312 },
  { value: 5, x: -366, y: -158 },
  { value: 10, x: -248, y: -158 },
  { value: 20, x: -127, y: -158 },
  { value: 50, x: -10, y: -158 },
  { value: 100, x: 112, y: -158 },
];
export const isCoin = (kind: number): boolean => kind < 2;
/** Where notes and coins land on the plate. */
export const PLATE = { x: 280, y: -97 };
export const COINS_LOWER = 100;
/** The drawer on the screen. */
export const DRAWER = { x: 35, y: -40, scale: 0.92 };
/** The upper edge of the counter, and the middle row on it. It fills long and unfolded phones, too. */
export const COUNTER = { top: 107, w: 1260, h: 1100, rows: -60 };
