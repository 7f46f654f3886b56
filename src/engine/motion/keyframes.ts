/** Index of the last key that has begun, in a flat list of time, value, time, value. */
export function keyIndexAt(keys: readonly unknown[], time: number): number {
  let i = 0;
  while (i + 2 < keys.length && (keys[i + 2] as number) <= time) i += 2;
  return i;
}
