import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { Player, type PlayerOptions } from './Player.ts';
import { savedIn } from './startAt.ts';
import { readSteps, runSteps } from './steps.ts';
import { strip } from './strip.ts';

/** The options of `npm run play -- --help`. */
type Option = 'steps' | 'strip' | 'save' | 'save-to' | 'panel' | 'seed' | 'host' | 'ad' | 'size';
const values: Partial<Record<Option, string>> & { 'allow-errors'?: boolean } = JSON.parse(process.argv[2]);

function sizeOf(text: string): PlayerOptions['size'] {
  const [width, height, top = 0, bottom = 0] = text.split(/[x+]/).map(Number);
  if (!(width > 0 && height > 0)) throw new Error(`"${text}" is not a size like 750x1624`);
  return { width, height, safeInsets: { top, bottom } };
}

function numberOf(text: string): number {
  if (!/^\d+$/.test(text)) throw new Error(`"${text}" is not a whole number`);
  return Number(text);
}
const ADS = ['watched', 'closed', 'none'] as const;
function adOf(text: string): PlayerOptions['ad'] {
  const found = ADS.find((ad) => ad === text);
  if (!found) throw new Error(`no ad answer "${text}"; there are ${ADS.join(', ')}`);
  return found;
}

async function play(): Promise<void> {
  const steps = readSteps(values.steps ?? 'wait 3; shot shots/now.png; state');
  const player = await Player.open({
    save: values.save ? savedIn(values.save) : undefined,
    seed: values.seed ? numberOf(values.seed) : undefined,
    size: values.size ? sizeOf(values.size) : undefined,
    panel: values.panel,
    host: values.host,
    ad: values.ad ? adOf(values.ad) : undefined,
    allowErrors: values['allow-errors'],
  });
  try {
    if (values.strip) {
      const canvas = await strip(player);
      const isWebp = values.strip.endsWith('.webp');
      write(values.strip, isWebp ? canvas.toBuffer('image/webp', 85) : canvas.toBuffer('image/png'));
    } else await runSteps(player, steps);
  } finally {
    const file = values['save-to'];
    if (file) write(file, `${JSON.stringify(player.saved, null, 2)}\n`);
  }
}

function write(file: string, content: string | Uint8Array): void {
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, content);
}
const failed = (error: unknown) => {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
};
process.on('unhandledRejection', (error) => {
  console.error(error);
  if (!values['allow-errors']) process.exit(1);
});
play().then(() => process.exit(0), failed);
