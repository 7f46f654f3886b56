// Packages the game for a mini-game host, and tries it out: npm run build -- --host tt
import { copyFile, mkdir, readFile, rm, stat, writeFile } from 'node:fs/promises';
import { dirname, join } from 'node:path';
import { build } from 'esbuild';
import type { HostId } from '#game/platform/PlatformConfig';
import { servers } from '#game/platform/servers';
import settings from '../../src/game/platform/editions.json';
import { HOST_PROFILES } from '../../src/hosts/minigame/hostProfiles.ts';
import { writeWholeFonts } from '../fonts/fonts.ts';
import { EARLY_LISTS, pack } from '../pictures/pack.ts';
import { framesIn } from '../pictures/plan.ts';
import { filesIn, total } from './filesIn.ts';
import { recordFirstScreens } from './firstScreens.ts';
import { keepMaps } from './keepMaps.ts';
import { writeLicences } from './licences.ts';
import { tryOut } from './tryOut.ts';
import { miniGameWithoutExtras } from './withoutExtras.ts';

const hostId = process.argv[2] as HostId;
const { name, maxBytes, allowedFiles } = HOST_PROFILES[hostId];
/** The package for the host, and the files for the game's own server. */
const OUT = join('dist', hostId);
const SERVER = `${OUT}-server`;

const inMb = (bytes: number) => `${(bytes / 1e6).toFixed(1)} MB`;

/** Lists and packs of the first screens, in the order in which they are needed. */
async function firstFiles(lists: Record<string, string>): Promise<string[]> {
  const file = lists['resources/manifest.json'];
  const first = JSON.parse(await readFile(join(SERVER, file), 'utf8'));
  const frames = EARLY_LISTS.flatMap((bundle) => framesIn(first[`${bundle}/manifest.json`]));
  // animations, which all figures need
  const clips = lists['clips.json'];
  return [...new Set([file, clips, ...frames.map(({ image }) => `packs/${image.split('/')[0]}.bin`)])];
}

for (const folder of [OUT, SERVER]) await rm(folder, { recursive: true, force: true });
await mkdir(OUT, { recursive: true });
const lists = await pack(SERVER, (await recordFirstScreens()).files);
const { metafile } = await build({
  entryPoints: ['src/hosts/minigame/main.ts'],
  outfile: join(OUT, 'game.js'),
  sourcemap: 'external',
  bundle: true,
  format: 'iife',
  target: 'es2020',
  minify: true,
  // escaped Chinese would take twice the room
  charset: 'utf8',
  // panels and scenes are found by the names of their classes
  keepNames: true,
  define: { __BUILT_FILES__: JSON.stringify(lists) },
  plugins: [miniGameWithoutExtras],
  logLevel: 'warning',
  metafile: true,
});
await keepMaps(OUT, `${OUT}-maps`);
await writeLicences(OUT, Object.keys(metafile.inputs));
const write = (file: string, content: object) => writeFile(join(OUT, file), `${JSON.stringify(content, null, 2)}\n`);
await write('game.json', { deviceOrientation: 'portrait' });
const edition = settings.editions.find(({ PlATFORM }) => PlATFORM === hostId);
await write('project.config.json', {
  appid: edition?.APPID,
  projectname: settings.editions[0].NAME,
  compileType: 'game',
  setting: { urlCheck: false, es6: false, minified: false },
});
await writeWholeFonts(join(OUT, 'assets/fonts'));
// files of the first screens, as many as fit
let size = total(await filesIn(OUT));
const first = await firstFiles(lists);
for (const file of first) {
  const { size: more } = await stat(join(SERVER, file));
  if (size + more > maxBytes) break;
  size += more;
  await mkdir(dirname(join(OUT, 'assets', file)), { recursive: true });
  await copyFile(join(SERVER, file), join(OUT, 'assets', file));
}

const files = await filesIn(OUT);
const problems: string[] = [];
if (size > maxBytes) {
  problems.push(`${name} takes ${inMb(maxBytes)} at most; the largest files:`);
  for (const [path, bytes] of files.slice(0, 10)) problems.push(`${inMb(bytes).padStart(8)} ${path}`);
}
const refused = files.filter(([path]) => allowedFiles && !allowedFiles.test(path));
if (refused.length) problems.push(`${name} uploads no such files: ${refused.map(([path]) => path).join(', ')}`);

const packsIn = (paths: string[]) => paths.filter((path) => path.endsWith('.bin')).length;
const fitting = packsIn(files.map(([path]) => path));
const rows: Record<string, string> = {
  Package: `${OUT}, ${inMb(size)} of the ${inMb(maxBytes)} that ${name} takes`,
  'First packs': `${fitting} of ${packsIn(first)} with the first screens' pictures fit into the package`,
  Server: `${SERVER}, ${inMb(total(await filesIn(SERVER)))}`,
};
if (!process.argv.includes('--untried')) {
  const { seconds, pictures, ...trial } = await tryOut(OUT, SERVER, hostId);
  problems.push(...trial.problems);
  rows['First start'] = `${seconds.toFixed(1)} s on this machine`;
  rows.Pictures = pictures.join(', ');
}
for (const [what, value] of Object.entries(rows)) console.log(`${what.padEnd(12)} ${value}`);
console.log(
  servers.assets
    ? `Upload ${SERVER} to ${servers.assets}, beside what is there: players may still have older packages.`
    : `To try it in the host's own tool: npm run serve ${SERVER}\n` +
        'For players: name a server\'s address in src/game/platform/servers.json ("assets") and build anew.',
);
for (const problem of problems) console.error(problem);
process.exit(problems.length ? 1 : 0);
