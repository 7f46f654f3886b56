import { mkdir, readdir, stat, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { build } from 'vite';
import { writeFonts } from '../fonts/fonts.ts';
import { pack } from '../pictures/pack.ts';
import { openPage } from './page.ts';

const OUT = 'dist';
/** What the first playable screen may cost over the network. */
const MOST = { all: 3_000_000, code: 500_000 };
const inKb = (bytes: number) => `${Math.round(bytes / 1000)} KB`;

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

const { all, code, seconds, renderer, files, problems } = await openPage(OUT, 'shots/page.png');
console.log(
  `First screen: ${files.length} files, ${inKb(all)}, of it ${inKb(code)} code; ${seconds.toFixed(1)} s, ${renderer}, shots/page.png`,
);
if (all > MOST.all || code > MOST.code) {
  problems.push(`more than ${inKb(MOST.all)} in all or ${inKb(MOST.code)} of code; the largest files:`);
  for (const [path, bytes] of files.slice(0, 15)) problems.push(`${inKb(bytes).padStart(8)} ${path}`);
}
for (const problem of problems) console.error(problem);
process.exit(problems.length ? 1 : 0);
