/** Milliseconds that something takes. */
export function time(run: () => void): number {
  const begun = performance.now();
  run();
  return performance.now() - begun;
}

/** Our time over theirs. They take turns, and the fastest round of each counts: load from outside only slows. */
export function ratio(ours: () => number, theirs: () => number, rounds = 25): number {
  const best = [Infinity, Infinity];
  for (let round = -3; round < rounds; round++)
    for (const [i, measure] of [ours, theirs].entries()) {
      const taken = measure();
      if (round >= 0) best[i] = Math.min(best[i], taken);
    }
  return best[0] / best[1];
}
