/** In the order of `ROOM_PARTS`. */
export enum eRenovationPart {
  wall = 0,
  ground = 1,
  window = 2,
  laoshudong = 3,
  bed = 4,
  dengju = 5,
  qunuan = 6,
  zhuozi = 7,
}
/** What each part costs. */
export const PRICES = [5e6, 3e6, 6e6, 8e5, 2e6, 1e6, 6e5, 1e6];
export const caption = (price: number): string => `${price / 1e4}万`;
