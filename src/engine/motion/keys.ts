/** In a flat list of time, value, time, value: place of the last key that has begun, or of the first. */
export function begun(keys: readonly unknown[], time: number): number {
  let i = 0;
  while (i + 2 < keys.length && (keys[i + 2] as number) <= time) i += 2;
  return i;
}
