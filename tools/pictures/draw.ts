// The command `npm run pictures`; `--help` explains it.
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { iconEdition } from '../art/iconSet.ts';
import { ICON_BOXES, MEASURED_EDITION } from '../art/icons.ts';
import { type Box, measure, measureIcons } from '../art/render.ts';
import {
  ASSETS,
  DRAWN,
  drawnBoxes,
  drawnFile,
  listedBundles,
  manifestFile,
  manifestText,
  type Plan,
  plan,
  readList,
} from './plan.ts';
import { sheet } from './sheet.ts';
import { sharedClips } from './skeletons.ts';
import { drawAll } from './workers.ts';

const clipsFile = join(ASSETS, 'clips.json');
const clipsText = () => `${JSON.stringify(sharedClips())}\n`;

function write(file: string, text: string) {
  if (existsSync(file) && readFileSync(file, 'utf8') === text) return;
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(`${file}.${process.pid}`, text);
  renameSync(`${file}.${process.pid}`, file);
}

/** The boxes of icons change only with their package. */
const iconsChanged = () => iconEdition !== MEASURED_EDITION;
function measureNewIcons() {
  if (!iconsChanged()) return;
  const boxes = measureIcons();
  Object.assign(ICON_BOXES, boxes);
  const rows = Object.entries(boxes).map(([name, box]) => `    "${name}": [${box.join(', ')}]`);
  write(
    join(ASSETS, '../tools/art/icon-boxes.json'),
    `{\n  "edition": "${iconEdition}",\n  "boxes": {\n${rows.join(',\n')}\n  }\n}\n`,
  );
}

const missing = ({ jobs }: Pick<Plan, 'jobs'>, boxes: Map<string, Box>) => {
  const byId = new Map(jobs.filter(({ id }) => !boxes.has(id)).map((job) => [job.id, job]));
  return [...byId.values()];
};

/** Reports outdated and wrong pictures. Draws nothing. */
export async function check(bundles = listedBundles()): Promise<string[]> {
  const boxes = drawnBoxes();
  const found: string[] = [];
  for (const bundle of bundles) {
    const planned = plan(bundle, await readList(bundle));
    found.push(...planned.faults);
    const stale = missing(planned, boxes).filter((job) => !job.part || measure(job.svg));
    if (stale.length) found.push(`${bundle}: ${stale.length} pictures are not drawn, such as ${stale[0].name}`);
    const written = existsSync(manifestFile(bundle)) && readFileSync(manifestFile(bundle), 'utf8');
    if (!stale.length && !planned.faults.length && written !== manifestText(planned.manifest(boxes)))
      found.push(`${bundle}: the manifest is old`);
  }
  if (!existsSync(clipsFile) || readFileSync(clipsFile, 'utf8') !== clipsText()) found.push('clips.json is old');
  if (iconsChanged()) found.push('icon-boxes.json is old');
  return found;
}

async function draw(bundles: string[]): Promise<string[]> {
  mkdirSync(DRAWN, { recursive: true });
  measureNewIcons();
  const boxes = drawnBoxes();
  write(clipsFile, clipsText());
  const plans: Plan[] = [];
  for (const bundle of bundles) plans.push(plan(bundle, await readList(bundle)));
  const found = plans.flatMap(({ faults }) => faults);
  // all bundles together, as starting the workers takes longer than most pictures
  const jobs = missing({ jobs: plans.flatMap((planned) => planned.jobs) }, boxes);
  const begin = performance.now();
  await drawAll(
    jobs,
    (job, box) => {
      if (box) boxes.set(job.id, box);
      else if (!job.part) found.push(`${job.name}: nothing to see`);
    },
    (job, reason) => found.push(`${job.name}: ${reason}`),
  );
  bundles.forEach((bundle, i) => void write(manifestFile(bundle), manifestText(plans[i].manifest(boxes))));
  const drawn = jobs.filter(({ id }) => boxes.has(id)); // some parts of figures are empty
  console.log(`${drawn.length} pictures drawn in ${((performance.now() - begin) / 1000).toFixed(1)} s`);
  return found;
}

async function prune() {
  const used = new Set<string>();
  for (const bundle of listedBundles())
    for (const { id } of plan(bundle, await readList(bundle)).jobs) used.add(drawnFile(id));
  const unused = readdirSync(DRAWN)
    .map((name) => join(DRAWN, name))
    .filter((file) => !used.has(file));
  for (const file of unused) rmSync(file);
  for (const name of readdirSync(ASSETS))
    if (existsSync(manifestFile(name)) && !listedBundles().includes(name))
      rmSync(join(ASSETS, name), { recursive: true });
  console.log(`${unused.length} unused files removed`);
}

async function main(words: string[]) {
  const flags = words.filter((word) => word.startsWith('--'));
  const named = words.filter((word) => !word.startsWith('--'));
  const unknown = named.find((name) => !listedBundles().includes(name));
  if (unknown) {
    console.error(`${unknown} has no pictures of its own. To give it some, list them in its folder, in pictures.ts.`);
    process.exitCode = 1;
    return;
  }
  const bundles = named.length ? named : listedBundles();
  const found = flags.includes('--check') ? await check(bundles) : await draw(bundles);
  if (flags.includes('--prune')) await prune();
  if (flags.includes('--sheet')) for (const bundle of bundles) console.log(await sheet(bundle));
  for (const fault of found) console.error(fault);
  if (found.length) process.exitCode = 1;
}

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) await main(process.argv.slice(2));
