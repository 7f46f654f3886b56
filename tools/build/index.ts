import { rm } from 'node:fs/promises';
import { join } from 'node:path';
import { build, type Plugin, type Rolldown } from 'vite';
import { writeFonts } from '../fonts/fonts.ts';
import { pack } from '../pictures/pack.ts';
import { filesIn, total } from './filesIn.ts';
import { firstSights, RETURNING } from './firstSights.ts';
import { writeHomeIcon } from './homeIcon.ts';
import { keepMaps } from './keepMaps.ts';
import { writeLicences } from './licences.ts';
import { crossGaps } from './networkGaps.ts';
import { openPage } from './page.ts';
import { openTwice } from './twoPages.ts';

const OUT = 'dist';
/** Bytes that may come over the network before somebody plays: the first time, or a later one on a new phone. */
const MOST = { newcomer: 660_000, returning: 1_900_000 };
/** Game portals take no more than twice as many. */
const MOST_FILES = 800;
/** Bundles whose few lines of code the start asks for one after the other: each would be a way to the server and back. */
const FIRST_CODE = ['resources', 'first_scene', 'l_loading', 'communal2', 'v_chapterone'];
const inKb = (bytes: number) => `${Math.round(bytes / 1000)} KB`;
const inMb = (bytes: number) => `${Math.round(bytes / 1e6)} MB`;
/** The page asks for what it needs first before its code has come. */
const early = (files: Record<string, string>): Plugin => ({
  name: 'early',
  transformIndexHtml: (html, { bundle = {} }) => ({
    html: html.replace(/(?<=assets\/)fonts\/\w+\.woff2/g, (file) => files[file]),
    tags: [
      // lists that lie in one file or in two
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
const sights = await firstSights();
const shipped = { ...(await pack(assets, sights.files)), ...(await writeFonts(assets, sights.letters)) };
const { output } = (await build({
  logLevel: 'warn',
  define: { __SHIPPED__: JSON.stringify(shipped) },
  plugins: [early(shipped)],
  build: { emptyOutDir: false, sourcemap: 'hidden' },
})) as Rolldown.RolldownOutput;
await keepMaps(join(OUT, 'code'), join(OUT, 'maps'));
await writeHomeIcon(join(assets, 'icon.png'));
await writeLicences(
  OUT,
  output.flatMap((file) => (file.type === 'chunk' ? file.moduleIds : [])),
);
const files = (await Promise.all(OWN.slice(1).map(filesIn))).flat();
console.log(`${OUT}: ${files.length + 2} files, ${inMb(total(files))}. Playing in a browser …`);

const problems: string[] = [];
if (files.length > MOST_FILES) problems.push(`more than ${MOST_FILES} files`);
async function start(who: keyof typeof MOST, save: Record<string, string>): Promise<string[]> {
  const { bytes, seconds, renderer, textures, files, problems } = await openPage(OUT, `shots/page-${who}.png`, save);
  console.log(
    `Until a ${who} plays: ${files.length} files, ${inKb(bytes)}; ${seconds.join(', ')}; ` +
      `${inMb(textures)} in ${renderer}, shots/page-${who}.png`,
  );
  if (bytes <= MOST[who]) return problems;
  const largest = files.slice(0, 15).map(([path, size]) => `${inKb(size).padStart(8)} ${path}`);
  return [...problems, `more than ${inKb(MOST[who])} before a ${who} plays; the largest files:`, ...largest];
}
const started = await Promise.all([start('newcomer', {}), start('returning', RETURNING)]);
// not before it is known to start: these would only say that they have waited in vain
const played = await Promise.all([openTwice(OUT, RETURNING), crossGaps(OUT, RETURNING)]);
problems.push(...started.flat(), ...played.flat());
for (const problem of problems) console.error(problem);
process.exit(problems.length ? 1 : 0);
