/** Keys of the pad, in the order of their icons. */
export enum ePadKey {
  up = 0,
  down = 1,
  left = 2,
  right = 3,
  a = 4,
  b = 5,
}
export const KEYS = ['up', 'down', 'left', 'right', 'a', 'b'] as const;
