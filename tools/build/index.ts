import { mkdir, readdir, stat, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { build } from 'vite';
import { writeFonts } from '../fonts/fonts.ts';
import { pack } from '../pictures/pack.ts';
import { openPage } from './page.ts';
import { openTwice } from './twice.ts';

const OUT = 'dist';
/** What the first playable screen may cost over the network, the prologue's and the hall's. */
const MOST = { all: 2_300_000, code: 500_000 };
const inKb = (bytes: number) => `${Math.round(bytes / 1000)} KB`;
const inMb = (bytes: number) => `${Math.round(bytes / 1e6)} MB`;
/** Somebody who has washed cars for a while. */
const RETURNING = {
  KOWLisNewPlayer: 'false',
  KOWLgameStep: '3',
  青禾物语playerLv: '120',
  青禾物语GemCount: '5000000',
  青禾物语currEvent: '13',
  青禾物语plotTask: '2',
  青禾物语mainPlot: '2',
  青禾物语finishShowLeftRightUI: 'true',
  青禾物语firstPlotLadyCompleted: 'false',
  青禾物语playerLobbyGuideState: '{"_isMap":true,"entries":[[1,true],[2,true],[3,true],[4,true]]}',
  青禾物语otherStoryFinished: '{"_isMap":true,"entries":[[1,true],[2,true],[3,true],[4,true]]}',
};

async function sizeOf(folder: string): Promise<number> {
  const files = await readdir(folder, { recursive: true, withFileTypes: true });
  const sizes = files.filter((file) => file.isFile()).map((file) => stat(join(file.parentPath, file.name)));
  return (await Promise.all(sizes)).reduce((sum, { size }) => sum + size, 0);
}

/** Bundles without pictures get an empty list: asking for a missing file costs a way to the server. */
async function listEmptyBundles(): Promise<void> {
  const empty = JSON.stringify({ pictures: {}, skeletons: {}, images: {} });
  const folders = ['src/bundles', 'src/chapters'].map((folder) => readdir(folder, { withFileTypes: true }));
  for (const entry of (await Promise.all(folders)).flat()) {
    if (!entry.isDirectory()) continue;
    const folder = join(OUT, 'assets', entry.name);
    await mkdir(folder, { recursive: true });
    await writeFile(join(folder, 'manifest.json'), empty, { flag: 'wx' }).catch(() => {});
  }
}

await build({ logLevel: 'warn' });
await pack(join(OUT, 'assets'));
await Promise.all([listEmptyBundles(), writeFonts(join(OUT, 'assets/fonts'))]);
console.log(`${OUT}: ${inKb(await sizeOf(OUT))}`);

const problems: string[] = [];
for (const [who, save] of Object.entries({ newcomer: {}, returning: RETURNING })) {
  const report = await openPage(OUT, `shots/page-${who}.png`, save);
  const { all, code, seconds, renderer, textures, files } = report;
  console.log(
    `First screen, ${who}: ${files.length} files, ${inKb(all)}, of it ${inKb(code)} code; ${seconds.toFixed(1)} s, ` +
      `${inMb(textures)} in ${renderer}, shots/page-${who}.png`,
  );
  problems.push(...report.problems);
  if (all <= MOST.all && code <= MOST.code) continue;
  problems.push(`more than ${inKb(MOST.all)} in all or ${inKb(MOST.code)} of code; the largest files:`);
  for (const [path, bytes] of files.slice(0, 15)) problems.push(`${inKb(bytes).padStart(8)} ${path}`);
}
problems.push(...(await openTwice(OUT, RETURNING)));
for (const problem of problems) console.error(problem);
process.exit(problems.length ? 1 : 0);
