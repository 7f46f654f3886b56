// The log of a simulated player's first hours, or of weeks with two visits a day: npm run economy -- --help
import { unitConversion } from '#game/tables/units';
import { LIMITS } from './limits.ts';
import { type Entry, simulate } from './simulate.ts';

const minutes = Number(process.argv[2] ?? 240);
const visit = Number(process.argv[3] ?? Number.POSITIVE_INFINITY);
const { log, wait, withoutNews } = simulate(minutes * 60, visit * 60);

/** One line for the purchases of a minute; new things get lines of their own. */
function lines(entries: Entry[]): string[] {
  const made: string[] = [];
  let plain: Entry[] = [];
  const flush = () => {
    if (!plain.length) return;
    const what = new Map(plain.map((entry) => [entry.what.split(' ')[0], entry.what]));
    made.push(line(plain.at(-1)!, `${[...what.values()].join('、')}`));
    plain = [];
  };
  for (const entry of entries) {
    if (entry.fresh || (plain.length && Math.floor(plain[0].minute) !== Math.floor(entry.minute))) flush();
    if (entry.fresh) made.push(line(entry, `★ ${entry.what}`));
    else plain.push(entry);
  }
  flush();
  return made;
}
const line = ({ minute, level, cash, income }: Entry, what: string) =>
  [minute.toFixed(1).padStart(6), String(level).padStart(5), money(cash), `${money(income)}/秒`, what].join('  ');
const money = (value: number) => unitConversion(value, 1).padStart(7);

console.log('minute  level     cash    income  purchase');
for (const day of new Set(log.map((entry) => entry.day))) {
  if (visit < minutes) console.log(`Day ${day}`);
  for (const text of lines(log.filter((entry) => entry.day === day))) console.log(text);
}
console.log(`\nLongest wait for the next purchase: ${wait.seconds} s, at minute ${wait.minute.toFixed(0)}`);
console.log(`Longest time without anything new: ${withoutNews.seconds} s, at minute ${withoutNews.minute.toFixed(0)}`);

for (const [limit, check] of Object.entries(LIMITS)) {
  const broken = check();
  if (!broken.length) continue;
  console.error(`\nBroken limit: ${limit}\n  ${broken.join('\n  ')}`);
  process.exitCode = 1;
}
