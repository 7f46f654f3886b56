import { warn } from '#engine';
import { randomInt } from '#game/common/chance';
import { NUMBER_TIERS, rollMultiplier, rollWinCount } from './odds.ts';

export interface NumberRules {
  min?: number;
  max?: number;
  /** Range of the winning numbers. */
  zmin?: number;
  zmax?: number;
  /** How an own number must stand to a winning one. */
  opt?: string;
}
const RETRIES = 5;

function relates(own: number, opt: string, winning: number): boolean {
  if (opt === '=') return own === winning;
  if (opt === '>') return own > winning;
  if (opt === '>=') return own >= winning;
  warn('请支持相关操作');
  return false;
}

/** Winning numbers, and own cells as "number,multiplier". */
export function rollNumbers(winningCount: number, ownCount: number, rules: NumberRules = {}): [number[], string[]] {
  const { min = 1, max = 100, zmin = min, zmax = max, opt = '=' } = rules;
  const winning = new Set<number>();
  while (winning.size < Math.min(winningCount, zmax - zmin)) winning.add(randomInt(zmin, zmax - 1));

  const target = rollWinCount();
  for (let retries = 0; ; retries++) {
    let wins = 0;
    const cells = Array.from({ length: ownCount }, () => {
      const number = randomInt(min, max - 1);
      const won = [...winning].some((one) => relates(number, opt, one));
      if (won) wins++;
      return `${number},${rollMultiplier(NUMBER_TIERS, won)}`;
    });
    if (wins === target || retries === RETRIES) return [[...winning], cells];
  }
}
