import type { Level } from '#game/tables/rows';

export interface Wave {
  count: number;
  /** Monsters in one group. */
  from: number;
  to: number;
  /** Seconds between the last group and the next wave. */
  pause: number;
  /** 1 small ones, 2 big ones. */
  kind: number;
}

export function wavesOf({
  batch,
  batchIntervalTime,
  bosstype,
}: Pick<Level, 'batch' | 'batchIntervalTime' | 'bosstype'>): Wave[] {
  const pauses = batchIntervalTime.split('|').map(Number);
  const kinds = bosstype.split('|').map(Number);
  return batch.split('|').map((entry, i) => {
    const [count, from, to] = entry.split(/[:-]/).map(Number);
    return { count, from, to, pause: pauses[i], kind: kinds[i] };
  });
}
