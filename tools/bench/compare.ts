/** Milliseconds of each of some runs. */
export function times(count: number, run: () => void): number[] {
  return Array.from({ length: count }, () => {
    const begun = performance.now();
    run();
    return performance.now() - begun;
  });
}

/**
 * Our time over theirs. They take turns, and of each run the fastest round counts: other work on the machine only
 * slows, and never all rounds of the same run.
 */
export function ratio(ours: () => number[], theirs: () => number[], rounds = 50): number {
  const sides = [ours, theirs].map((measure) => ({ measure, best: [] as number[] }));
  for (let round = -4; round < rounds; round++)
    // the second also collects the first's garbage
    for (const { measure, best } of round % 2 ? sides : sides.toReversed())
      for (const [run, taken] of measure().entries())
        if (round >= 0) best[run] = Math.min(best[run] ?? Infinity, taken);
  const [own, other] = sides.map(({ best }) => best.reduce((sum, taken) => sum + taken, 0));
  return own / other;
}
