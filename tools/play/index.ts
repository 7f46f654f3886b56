import { readFileSync, writeFileSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { Player, type PlayerOptions } from './Player.ts';
import { runSteps } from './steps.ts';
import { strip } from './strip.ts';

const HELP = `npm run play -- [options]
  --steps "wait 3; tap 375,900; wait 3; tap carClick; shot shots/car.png; state"
          wait S | sleep S (the phone is put away) | offline S (from now on, nothing can be fetched) | tap X,Y | tap NODE | hold NODE S | drag FROM TO | type TEXT | shot FILE | state | tree
          places are counted from the picture's upper left corner
  --strip FILE      a new player's way to the open lobby, in twelve pictures
  --save FILE       start from a saved game       --save-to FILE   write it at the end
  --panel KEY       open one panel directly
  --size 750x1624   size of the screen; 750x1624+88+68: with a cut-out above and a bar below
  --seed N          chance                        --host TTGame|KWaiGame|WXGame   runs in a fake one
  --ad watched|closed|none                        --allow-errors   go on after errors`;

const { values } = parseArgs({
  options: {
    steps: { type: 'string', default: 'wait 3; shot shots/now.png; state' },
    strip: { type: 'string' },
    save: { type: 'string' },
    'save-to': { type: 'string' },
    panel: { type: 'string' },
    seed: { type: 'string' },
    host: { type: 'string' },
    ad: { type: 'string' },
    size: { type: 'string' },
    'allow-errors': { type: 'boolean' },
    help: { type: 'boolean' },
  },
});

function sizeOf(text: string): PlayerOptions['size'] {
  const [width, height, top = 0, bottom = 0] = text.split(/[x+]/).map(Number);
  if (!(width > 0 && height > 0)) throw new Error(`"${text}" is not a size like 750x1624`);
  return { width, height, margins: { top, bottom } };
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
  const player = await Player.open({
    save: values.save ? JSON.parse(readFileSync(values.save, 'utf8')) : undefined,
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
      writeFileSync(values.strip, isWebp ? canvas.toBuffer('image/webp', 85) : canvas.toBuffer('image/png'));
    } else await runSteps(player, values.steps);
  } finally {
    if (values['save-to']) writeFileSync(values['save-to'], `${JSON.stringify(player.saved, null, 2)}\n`);
  }
}

if (values.help) {
  console.log(HELP);
} else {
  const failed = (error: unknown) => {
    console.error(error instanceof Error ? error.message : error);
    process.exit(1);
  };
  process.on('unhandledRejection', (error) => {
    console.error(error);
    if (!values['allow-errors']) process.exit(1);
  });
  play().then(() => process.exit(0), failed);
}
