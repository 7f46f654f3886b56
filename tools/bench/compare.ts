/** Milliseconds that each run takes. */
export function times(count: number, run: () => void): number[] {
  return Array.from({ length: count }, () => {
    const begun = performance.now();
    run();
    return performance.now() - begun;
  });
}

/**
 * The engine's time relative to the library's. Both take turns, and the fastest round of each run counts: other
 * programs slow single rounds only.
 */
export function ratio(ours: () => number[], theirs: () => number[], rounds = 50): number {
  const sides = [ours, theirs].map((measure) => ({ measure, best: [] as number[] }));
  for (let round = -4; round < rounds; round++)
    // the order changes, since the second also collects the first one's garbage
    for (const { measure, best } of round % 2 ? sides : sides.toReversed())
      for (const [run, taken] of measure().entries())
        if (round >= 0) best[run] = Math.min(best[run] ?? Infinity, taken);
  const [own, other] = sides.map(({ best }) => best.reduce((sum, taken) => sum + taken, 0));
  return own / other;
}
