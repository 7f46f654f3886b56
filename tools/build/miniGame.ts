// Packages the game for a mini-game host: npm run build -- --host tt
import { mkdir, rm, stat, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { build } from 'esbuild';
import { writeWholeFonts } from '../fonts/fonts.ts';
import { pack } from '../pictures/pack.ts';
import { tryOut } from './miniRuntime.ts';

const HOSTS = ['tt', 'ks', 'wx'];
const { values } = parseArgs({ options: { host: { type: 'string', default: 'tt' } } });
if (!HOSTS.includes(values.host)) throw new Error(`no host "${values.host}"; there are ${HOSTS.join(', ')}`);

const OUT = join('dist', values.host);
await rm(OUT, { recursive: true, force: true });
await mkdir(OUT, { recursive: true });
await build({
  entryPoints: ['src/hosts/minigame/main.ts'],
  outfile: join(OUT, 'game.js'),
  bundle: true,
  format: 'iife',
  target: 'es2020',
  minify: true,
  // panels and scenes are found by the names of their classes
  keepNames: true,
  logLevel: 'warning',
});
await writeFile(join(OUT, 'game.json'), `${JSON.stringify({ deviceOrientation: 'portrait' }, null, 2)}\n`);
await pack(join(OUT, 'assets'));
await writeWholeFonts(join(OUT, 'assets/fonts'));
const { size } = await stat(join(OUT, 'game.js'));
console.log(`${OUT}: ${Math.round(size / 1000)} KB code`);

const problems = await tryOut(OUT, values.host, `shots/${values.host}.png`);
for (const problem of problems) console.error(problem);
process.exit(problems.length ? 1 : 0);
