// Plans what must be drawn for the lists of the bundles.
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import type { BundleManifest, PictureFrame } from '#engine/assets/manifest';
import type { Box } from '../art/render.ts';
import type { Picture, PictureList } from './list.ts';
import { faults, partsOf, skeletonData } from './skeletons.ts';
import type { NamedJob } from './workers.ts';

const root = fileURLToPath(new URL('../../', import.meta.url));
export const ASSETS = join(root, 'assets');
export const DRAWN = join(ASSETS, 'drawn');
/** Screens, and the levels of the chapter mode. */
const BUNDLES = [join(root, 'src/bundles'), join(root, 'src/chapters')];

/** Raise this number when the code of drawing changes: all pictures are then drawn again. */
const DRAWING_VERSION = 2;

const listOf = (bundle: string) =>
  BUNDLES.map((folder) => join(folder, bundle, 'pictures.ts')).find((file) => existsSync(file));

export const listedBundles = () =>
  BUNDLES.flatMap((folder) => readdirSync(folder))
    .filter(listOf)
    .sort();

export async function readList(bundle: string): Promise<PictureList> {
  const module = await import(pathToFileURL(listOf(bundle)!).href);
  return module.default;
}

export const manifestFile = (bundle: string) => join(ASSETS, bundle, 'manifest.json');

export const drawnFile = (id: string) => join(DRAWN, `${id}.webp`);
const imageOf = (id: string) => `drawn/${id}.webp`;
const idOf = (image: string) => image.replace(/^drawn\/|\.webp$/g, '');

/** The manifest of each bundle. */
export function drawnManifests(): Map<string, BundleManifest> {
  const drawn = existsSync(ASSETS) ? readdirSync(ASSETS).sort() : [];
  return new Map(
    drawn
      .filter((bundle) => existsSync(manifestFile(bundle)))
      .map((bundle) => [bundle, JSON.parse(readFileSync(manifestFile(bundle), 'utf8'))]),
  );
}
/** All pictures of a bundle, with those of its figures. */
export const framesIn = ({ pictures, images }: BundleManifest): PictureFrame[] => [
  ...Object.values(pictures),
  ...Object.values(images),
];

/** The boxes of all drawn pictures by their ids, read from the manifests. */
export function drawnBoxes(): Map<string, Box> {
  const boxes = new Map<string, Box>();
  for (const { pictures, skeletons } of drawnManifests().values()) {
    for (const { image, w, h, anchor: [ax, ay] = [0.5, 0.5] } of Object.values(pictures))
      boxes.set(idOf(image), { x: Math.round(-ax * w * 2) / 2, y: Math.round((ay - 1) * h * 2) / 2, w, h });
    for (const { slots } of Object.values(skeletons))
      for (const slot of slots)
        for (const { image, x, y, w, h } of Object.values(slot.pictures))
          boxes.set(image, { x: x - w / 2, y: -y - h / 2, w, h });
  }
  for (const id of boxes.keys()) if (!existsSync(drawnFile(id))) boxes.delete(id);
  return boxes;
}

export interface PlannedJob extends NamedJob {
  /** Hash of the drawing and its options: the name of its file. */
  id: string;
  /** Parts of figures may be empty, such as a bun under a hat. */
  part: boolean;
}

function job(
  name: string,
  svg: string,
  { cut, scale, margin = 0 }: Pick<Picture, 'cut' | 'scale' | 'margin'>,
  part = false,
): PlannedJob {
  const id = createHash('sha1')
    .update(`${DRAWING_VERSION} ${cut} ${scale} ${margin || ''}${svg}`)
    .digest('hex')
    .slice(0, 12);
  return { name, id, part, svg, cut, scale, margin, file: drawnFile(id) };
}

export interface Plan {
  jobs: PlannedJob[];
  faults: string[];
  /** `boxes`: of all jobs. Empty parts of figures have none, and are left out. */
  manifest(boxes: Map<string, Box>): BundleManifest;
}

const round = (value: number) => Math.round(value * 1e4) / 1e4;

function frameOf({ id, cut }: PlannedJob, { x, y, w, h }: Box, slice: Picture['slice']): PictureFrame {
  return {
    image: imageOf(id),
    w,
    h,
    ...(cut === 'anchor' && { anchor: [round(-x / w), round((y + h) / h)] }),
    ...(slice && { slice: [...slice] }),
  };
}

export function plan(bundle: string, list: PictureList): Plan {
  const found: string[] = [];
  const attempt = <T>(name: string, make: () => T): T | undefined => {
    try {
      return make();
    } catch (error) {
      found.push(`${bundle}/${name}: ${error}`);
      return undefined;
    }
  };
  const pictures = Object.entries(list.pictures).flatMap(([name, picture]) => {
    const svg = attempt(name, picture.svg);
    return svg ? [{ name, picture, job: job(`${bundle}/${name}`, svg, picture) }] : [];
  });
  const skeletons = Object.entries(list.skeletons).flatMap(([name, listed]) => {
    const doll = attempt(name, listed.figure);
    if (!doll) return [];
    const wrong = faults(listed, doll);
    found.push(...wrong.map((fault) => `${bundle}/${name}: ${fault}`));
    if (wrong.length) return [];
    const parts = partsOf(listed, doll).map((part) => ({
      ...part,
      job: job(`${bundle}/${name} ${part.slot}.${part.name}`, part.svg, { cut: 'anchor', scale: listed.scale }, true),
    }));
    return [{ name, listed, doll, parts }];
  });
  return {
    jobs: [...pictures.map((entry) => entry.job), ...skeletons.flatMap(({ parts }) => parts.map((part) => part.job))],
    faults: found,
    manifest(boxes) {
      const images: BundleManifest['images'] = {};
      return {
        pictures: Object.fromEntries(
          pictures.flatMap(({ name, picture, job }) => {
            const box = boxes.get(job.id);
            return box ? [[name, frameOf(job, box, picture.slice)]] : [];
          }),
        ),
        skeletons: Object.fromEntries(
          skeletons.map(({ name, listed, doll, parts }) => [
            name,
            skeletonData(listed, doll, (slot, picture) => {
              const part = parts.find((entry) => entry.slot === slot && entry.name === picture);
              const box = part && boxes.get(part.job.id);
              if (!box) return undefined;
              const { id } = part.job;
              const { x, y, w, h } = box;
              images[id] ??= { image: imageOf(id), w, h };
              return { image: id, x: x + w / 2, y: -(y + h / 2) || 0, w, h };
            }),
          ]),
        ),
        images,
      };
    },
  };
}

/** One entry per line, for readable diffs. */
export function manifestText(manifest: BundleManifest): string {
  const part = (entries: object) => {
    const lines = Object.entries(entries).map(
      ([name, value]) => `    ${JSON.stringify(name)}: ${JSON.stringify(value)}`,
    );
    return lines.length ? `{\n${lines.join(',\n')}\n  }` : '{}';
  };
  const { pictures, skeletons, images } = manifest;
  return `{\n  "pictures": ${part(pictures)},\n  "skeletons": ${part(skeletons)},\n  "images": ${part(images)}\n}\n`;
}
