// Steps of `npm run play -- --steps "…"`.
import { mkdir } from 'node:fs/promises';
import { dirname } from 'node:path';
import type { Player, Target } from './Player.ts';

type Step = (player: Player, words: string[], rest: string) => Promise<unknown>;

const target = (word: string | undefined): Target => {
  if (!word) throw new Error('what? a node or X,Y is missing');
  const place = /^(-?[\d.]+),(-?[\d.]+)$/.exec(word);
  return place ? { x: Number(place[1]), y: Number(place[2]) } : word;
};
const seconds = (word: string | undefined, usual?: number): number => {
  const value = word === undefined ? usual : Number(word);
  if (value === undefined || !(value >= 0)) throw new Error(`"${word ?? ''}" is not a number of seconds`);
  return value;
};

const STEPS: Record<string, Step> = {
  wait: (player, [time]) => player.wait(seconds(time)),
  sleep: (player, [time]) => player.sleep(seconds(time)),
  offline: async (player, [time]) => player.cutNetwork(seconds(time)),
  tap: (player, [where]) => player.tap(target(where)),
  hold: (player, [where, time]) => player.hold(target(where), seconds(time, 1)),
  drag: (player, [from, to, time]) => player.drag(target(from), target(to), seconds(time, 0.3)),
  type: (player, _, text) => player.type(text),
  shot: async (player, _, file) => {
    await mkdir(dirname(file || 'shots/now.png'), { recursive: true });
    await player.shot(file || 'shots/now.png');
  },
  state: async (player) => console.log(JSON.stringify(await player.state())),
  tree: async (player) => console.log(player.tree()),
};

interface ReadStep {
  line: string;
  run(player: Player): Promise<unknown>;
}

/** Reads steps, separated by ";" or line ends. Unknown names fail before any step runs. */
export function readSteps(text: string): ReadStep[] {
  const lines = text.split(/[;\n]/).map((part) => part.trim());
  return lines.filter(Boolean).map((line) => {
    const [name, ...words] = line.split(/\s+/);
    if (!Object.hasOwn(STEPS, name)) {
      throw new Error(`unknown step "${name}"; there are ${Object.keys(STEPS).join(', ')}`);
    }
    return { line, run: (player) => STEPS[name](player, words, line.slice(name.length).trim()) };
  });
}

export async function runSteps(player: Player, steps: ReadStep[]): Promise<void> {
  for (const { line, run } of steps) {
    try {
      await run(player);
    } catch (error) {
      throw new Error(`${line}: ${error instanceof Error ? error.message : error}`);
    }
  }
}
