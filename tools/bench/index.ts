// Measures the engine against the libraries below it. Prints one "name ratio" line each.
import { setFlagsFromString } from 'node:v8';
import { app } from '#engine';
import { HeadlessHost } from '#engine/host/headless';
import { fallingBalls } from './bodies.ts';
import { openingPopups } from './popups.ts';
import { movingSprites } from './sprites.ts';

setFlagsFromString('--expose-gc');
await app.open(new HeadlessHost());

/** Name, benchmark, the ratio to aim at, and the one that fails, which allows for other machines. */
const BENCHES: [string, () => number | Promise<number>, number, number][] = [
  ['sprites', movingSprites, 1.3, 1.8],
  ['bodies', fallingBalls, 1.2, 1.6],
  ['popups', openingPopups, 1.05, 1.1],
];
for (const [name, measure, goal, limit] of BENCHES) {
  const ratio = await measure();
  console.log(`${name} ${ratio.toFixed(2)}${ratio > goal ? ` (should be at most ${goal})` : ''}`);
  if (ratio > limit) process.exitCode = 1;
}
