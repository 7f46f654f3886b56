import { rm } from 'node:fs/promises';
import { join } from 'node:path';
import { build, type Plugin, type Rolldown } from 'vite';
import { writeFonts } from '../fonts/fonts.ts';
import { pack } from '../pictures/pack.ts';
import { filesIn, total } from './filesIn.ts';
import { RETURNING_SAVE, recordFirstScreens } from './firstScreens.ts';
import { writeHomeIcon } from './homeIcon.ts';
import { keepMaps } from './keepMaps.ts';
import { writeLicences } from './licences.ts';
import { playThroughOutages } from './outages.ts';
import { openPage } from './page.ts';
import { openTwice } from './twoPages.ts';

const OUT = 'dist';
/** Most bytes to load before somebody can play: a new player, or a returning one with an empty cache. */
const MAX_BYTES = { newcomer: 660_000, returning: 1_900_000 };
/** Game portals allow twice as many. */
const MAX_FILES = 800;
/** Bundles whose small code files the start needs one after the other: preloading saves a request's time for each. */
const FIRST_CODE = ['resources', 'first_scene', 'l_loading', 'communal2', 'v_chapterone'];
const inKb = (bytes: number) => `${Math.round(bytes / 1000)} KB`;
const inMb = (bytes: number) => `${Math.round(bytes / 1e6)} MB`;
/** Preloads the first files, before the page's code has come. */
const preloadFirst = (files: Record<string, string>): Plugin => ({
  name: 'early',
  transformIndexHtml: (html, { bundle = {} }) => ({
    html: html.replace(/(?<=assets\/)fonts\/\w+\.woff2/g, (file) => files[file]),
    tags: [
      // the manifest and the clips may lie in the same file
      ...[...new Set([files['resources/manifest.json'], files['clips.json']])].map((file) => ({
        tag: 'link',
        attrs: { rel: 'preload', as: 'fetch', crossorigin: true, href: `assets/${file}` },
      })),
      ...Object.values(bundle)
        .filter(({ name }) => FIRST_CODE.includes(name ?? ''))
        .map(({ fileName: href }) => ({
          tag: 'link',
          attrs: { rel: 'modulepreload', crossorigin: true, href },
          injectTo: 'head' as const, // after the game's own code
        })),
    ],
  }),
});

// packages for mini-game hosts lie beside the page
const OWN = ['index.html', 'assets', 'code'].map((name) => join(OUT, name));
await Promise.all(OWN.map((path) => rm(path, { recursive: true, force: true })));
const assets = join(OUT, 'assets');
console.log('Building the page …');
const screens = await recordFirstScreens();
const builtFiles = { ...(await pack(assets, screens.files)), ...(await writeFonts(assets, screens.letters)) };
const { output } = (await build({
  logLevel: 'warn',
  define: { __BUILT_FILES__: JSON.stringify(builtFiles) },
  plugins: [preloadFirst(builtFiles)],
  build: { emptyOutDir: false, sourcemap: 'hidden' },
})) as Rolldown.RolldownOutput;
await keepMaps(join(OUT, 'code'), join(OUT, 'maps'));
await writeHomeIcon(join(assets, 'icon.png'));
await writeLicences(
  OUT,
  output.flatMap((file) => (file.type === 'chunk' ? file.moduleIds : [])),
);
const files = (await Promise.all(OWN.slice(1).map(filesIn))).flat();
console.log(`${OUT}: ${files.length + 2} files, ${inMb(total(files))}`);
if (process.argv.includes('--untried')) process.exit();
console.log('Playing in a browser …');

const problems: string[] = [];
if (files.length > MAX_FILES) problems.push(`more than ${MAX_FILES} files`);
async function start(who: keyof typeof MAX_BYTES, save: Record<string, string>): Promise<string[]> {
  const { bytes, seconds, renderer, textures, files, problems } = await openPage(OUT, `shots/page-${who}.png`, save);
  console.log(
    `Until a ${who} plays: ${files.length} files, ${inKb(bytes)}; ${seconds.join(', ')}; ` +
      `${inMb(textures)} in ${renderer}, shots/page-${who}.png`,
  );
  if (bytes <= MAX_BYTES[who]) return problems;
  const largest = files.slice(0, 15).map(([path, size]) => `${inKb(size).padStart(8)} ${path}`);
  return [...problems, `more than ${inKb(MAX_BYTES[who])} before a ${who} plays; the largest files:`, ...largest];
}
const started = await Promise.all([start('newcomer', {}), start('returning', RETURNING_SAVE)]);
// only after a successful start, or they would wait in vain
const played = await Promise.all([openTwice(OUT, RETURNING_SAVE), playThroughOutages(OUT, RETURNING_SAVE)]);
problems.push(...started.flat(), ...played.flat());
for (const problem of problems) console.error(problem);
process.exit(problems.length ? 1 : 0);
