// Packs pictures for players: small ones into atlases, atlases and large pictures into packs, and lists together. A
// screen then needs a few files instead of hundreds. All hosts get the same files, named by their hashes.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { deserialize, serialize } from 'node:v8';
import { type Canvas, createCanvas, type Image, loadImage } from '@napi-rs/canvas';
import type { BundleManifest, PictureFrame } from '#engine/assets/manifest';
import { ASSETS, drawnManifests, framesIn } from './plan.ts';

/** Pixels. Larger atlases would contain too much that the screen doesn't show. */
const ATLAS_SIZE = 1024;
const GAP = 2;
/** Of WebP. The loss can't be seen, and files are a fifth smaller. */
const QUALITY = 80;
/** Steps of opacity along edges. Finer ones can't be seen, but take a quarter of all bytes. */
const EDGE_ALPHA = { steps: 17, steep: 24 };
/** Scale of packed pictures, which are drawn finer than any phone shows them. */
const DOWNSCALE = 0.75;
/** Pixels per unit of the loading screen: slightly coarse, since it delays everything else. */
const LOADING_SCREEN = { home: '0-first/0', finest: 1.2 };
/** Pictures with fewer pixels per unit, such as backdrops, aren't scaled. */
const KEEP_BELOW = 1.8;
/** Larger pictures aren't put into atlases: scenes, and cars of which one is seen at a time. */
const LARGE = 400;
/** A folder or series with more pictures, such as all items of the bag, gets its own atlases. */
const COLLECTION = 8;
/** "head/lady" of "head/lady07". */
const seriesOf = (name: string) => name.replace(/\/?\d+$/, '');

type Drawing = Image | Canvas;
/** Most bytes of a pack, which is always loaded whole. */
const PACK_BYTES = 120_000;
/** Most bytes of a file of lists, uncompressed. */
const LIST_BYTES = 100_000;
/** First screens. Pictures that some of them share get their own atlases, so that a screen loads no others. */
const FIRST_SCREENS = [
  'resources',
  'communal2',
  'v_chapterone',
  'v_gamePrologueNext',
  'p_plotGame_PoWu',
  'v_gameLobby',
];

/** Bundles whose lists a new player needs first, in this order. */
export const EARLY_LISTS = ['resources', 'first_scene', 'v_chapterone', 'communal2'];

interface Place {
  image: Drawing;
  x: number;
  y: number;
}
type Atlas = Map<string, Place>;

/** Places pictures in rows, the highest first. */
export function layOutAtlases(images: Map<string, Drawing>, size = ATLAS_SIZE): Atlas[] {
  const atlases: Atlas[] = [];
  let x = 0;
  let y = 0;
  let row = 0;
  const sorted = [...images].sort(([a, one], [b, two]) => two.height - one.height || (a < b ? -1 : 1));
  for (const [name, image] of sorted) {
    if (x + image.width > size) [x, y, row] = [0, y + row + GAP, 0];
    if (!atlases.length || y + image.height > size) {
      atlases.push(new Map());
      [x, y, row] = [0, 0, 0];
    }
    atlases.at(-1)!.set(name, { image, x, y });
    x += image.width + GAP;
    row = Math.max(row, image.height);
  }
  return atlases;
}

async function encode(atlas: Atlas): Promise<Buffer> {
  const places = [...atlas.values()];
  const canvas = createCanvas(
    Math.max(...places.map(({ image, x }) => x + image.width)),
    Math.max(...places.map(({ image, y }) => y + image.height)),
  );
  const pen = canvas.getContext('2d');
  for (const { image, x, y } of places) pen.drawImage(image, x, y);
  const pixels = pen.getImageData(0, 0, canvas.width, canvas.height);
  if (coarsenEdges(pixels)) pen.putImageData(pixels, 0, 0);
  return canvas.encode('webp', QUALITY);
}
/**
 * Reduces the steps of opacity along edges, but not in shadows and glows. Plain loops, as this takes most of a first
 * build.
 */
function coarsenEdges({ data, width }: { data: Uint8ClampedArray; width: number }): boolean {
  const opacity = new Uint8Array(data.length / 4);
  for (let i = 0; i < opacity.length; i++) opacity[i] = data[4 * i + 3];
  const isSteep = (one: number, other: number) => Math.abs(opacity[one] - opacity[other]) >= EDGE_ALPHA.steep;
  const step = 255 / (EDGE_ALPHA.steps - 1);
  let found = false;
  for (let i = 0; i < opacity.length; i++) {
    const own = opacity[i];
    if (own === 0 || own === 255) continue;
    if (!isSteep(i, i - 1) && !isSteep(i, i + 1) && !isSteep(i, i - width) && !isSteep(i, i + width)) continue;
    data[4 * i + 3] = Math.round(Math.round(own / step) * step);
    found = true;
  }
  return found;
}

/** Reads a picture that is `w` design units wide, and scales it down. */
async function readImage(file: string, w: number, finest = Infinity): Promise<Drawing> {
  const image = await loadImage(join(ASSETS, file));
  const fineness = image.width / w;
  const share = Math.min(fineness < KEEP_BELOW ? 1 : DOWNSCALE, finest / fineness);
  if (share === 1) return image;
  const [width, height] = [image.width, image.height].map((length) => Math.max(1, Math.round(length * share)));
  const canvas = createCanvas(width, height);
  const pen = canvas.getContext('2d');
  pen.imageSmoothingQuality = 'high';
  pen.drawImage(image, 0, 0, width, height);
  return canvas;
}

/** Groups values by key, in their order. */
function grouped<T>(pairs: Iterable<[key: string, value: T]>): Map<string, T[]> {
  const groups = new Map<string, T[]>();
  for (const [key, value] of pairs) groups.set(key, [...(groups.get(key) ?? []), value]);
  return groups;
}

/** The images of a bundle, each with its figure or collection. */
function* usesIn({ pictures, skeletons, images }: BundleManifest): Generator<[image: string, by: string]> {
  const names = Object.keys(pictures);
  const groupsOf = (name: string) => [...new Set([seriesOf(name), dirname(name)])];
  const members = grouped(names.flatMap((name) => groupsOf(name).map((group): [string, string] => [group, name])));
  const isCollection = (group: string) => {
    const { length } = members.get(group)!;
    return length > COLLECTION && length < names.length;
  };
  for (const [name, { image }] of Object.entries(pictures))
    yield [image, groupsOf(name).find(isCollection) ?? 'pictures'];
  for (const [name, { slots }] of Object.entries(skeletons))
    for (const { pictures: parts } of slots)
      for (const { image } of Object.values(parts)) yield [images[image].image, name];
}

/** The group of each image: a figure, a folder, a bundle, or several bundles. */
function groupsOfImages(manifests: Map<string, BundleManifest>): Map<string, string> {
  const uses = [...manifests].flatMap(([bundle, manifest]) =>
    [...usesIn(manifest)].map(([image, by]): [string, string] => [image, `${bundle}/${by}`]),
  );
  const found = new Map<string, string>();
  const shared: [bundles: string, image: string][] = [];
  for (const [image, users] of grouped(uses)) {
    const bundles = [...new Set(users.map((user) => user.split('/')[0]))];
    if (new Set(users).size === 1) found.set(image, users[0]);
    else if (bundles.length === 1) found.set(image, `${bundles[0]}/figures`);
    else shared.push([`${bundles}`, image]);
  }
  // Pictures of several bundles: many form a group, few go to the first screen that needs them.
  for (const [i, [users, images]] of [...grouped(shared)].entries()) {
    const bundles = users.split(',');
    const first = FIRST_SCREENS.filter((bundle) => bundles.includes(bundle)).join('/');
    for (const image of images)
      found.set(image, images.length > COLLECTION ? `shared/${i + 1}` : `shared/${first || 'later'}`);
  }
  return found;
}

const fingerprint = (bytes: Buffer | string) => createHash('sha1').update(bytes).digest('hex').slice(0, 12);

/** Joins neighbours of one group, up to a size. */
function chunked<T extends { home: string; size: number }>(items: T[], most: number): T[][] {
  const groups: T[][] = [];
  let size = 0;
  for (const item of items) {
    const last = groups.at(-1);
    if (last?.[0].home === item.home && size + item.size <= most) last.push(item);
    else {
      groups.push([item]);
      size = 0;
    }
    size += item.size;
  }
  return groups;
}

/** An atlas or a large picture, ready to be fetched. */
interface EncodedImage {
  places: [file: string, rect?: PictureFrame['rect']][];
  bytes: Buffer;
  /** Large pictures load when they are shown, small ones with their bundle. */
  isLarge: boolean;
}
/** Groups that are encoded at the same time, limited by memory. */
const AT_A_TIME = 6;

/** Encoded images are cached for the next build. */
const CACHE = '.cache/packed';
const used = new Set<string>();
/** Part of the cache key. Raise the first number when the code of packing changes. */
const SETTINGS = [2, ATLAS_SIZE, GAP, QUALITY, EDGE_ALPHA, DOWNSCALE, KEEP_BELOW, LARGE];
async function encodedImages(files: string[], widths: Map<string, number>, finest?: number): Promise<EncodedImage[]> {
  const name = fingerprint(JSON.stringify([SETTINGS, finest, files.map((file) => [file, widths.get(file)])]));
  const kept = join(CACHE, name);
  used.add(name);
  if (existsSync(kept)) return deserialize(readFileSync(kept));
  const pieces = await encodeImages(files, widths, finest);
  mkdirSync(CACHE, { recursive: true });
  writeFileSync(`${kept}-${process.pid}`, serialize(pieces));
  renameSync(`${kept}-${process.pid}`, kept);
  return pieces;
}
async function encodeImages(files: string[], widths: Map<string, number>, finest?: number): Promise<EncodedImage[]> {
  const small = new Map<string, Drawing>();
  const atlases: Atlas[] = [];
  for (const file of files) {
    const image = await readImage(file, widths.get(file)!, finest);
    if (Math.max(image.width, image.height) <= LARGE) small.set(file, image);
    else atlases.push(new Map([[file, { image, x: 0, y: 0 }]]));
  }
  const large = atlases.length;
  atlases.push(...layOutAtlases(small));
  return Promise.all(
    atlases.map(async (atlas, i) => {
      const bytes = await encode(atlas);
      const isWhole = atlas.size === 1;
      const places = [...atlas].map(([file, { image, x, y }]): EncodedImage['places'][0] =>
        isWhole ? [file] : [file, [x, y, image.width, image.height]],
      );
      return { places, bytes, isLarge: i < large };
    }),
  );
}

/** Format: number of files, size of each, then their bytes. `hosts/builtFiles.ts` reads it. */
export function packOf(parts: Buffer[]): Buffer {
  const head = Buffer.alloc(4 + 4 * parts.length);
  head.writeUInt32LE(parts.length);
  for (const [i, { length }] of parts.entries()) head.writeUInt32LE(length, 4 + 4 * i);
  return Buffer.concat([head, ...parts]);
}

/**
 * Writes all lists and pictures; returns the file of each list. `first`: picture files that a new player needs first,
 * in groups.
 */
export async function pack(out: string, first: Set<string>[]): Promise<Record<string, string>> {
  const drawn = drawnManifests();
  const widths = new Map<string, number>();
  for (const manifest of drawn.values()) for (const { image, w } of framesIn(manifest)) widths.set(image, w);

  const together = grouped(
    [...groupsOfImages(drawn)].map(([file, usual]): [string, string] => {
      const early = first.findIndex((files) => files.has(file));
      return [early < 0 ? usual : `0-first/${early}`, file];
    }),
  );
  const packed = writePacks(out, await encodeAll(together, widths));
  const moved = (frames: Record<string, PictureFrame>) =>
    Object.fromEntries(Object.entries(frames).map(([name, frame]) => [name, { ...frame, ...packed.get(frame.image) }]));
  const lists = [...drawn].map(([bundle, { pictures, skeletons, images }]) => ({
    path: `${bundle}/manifest.json`,
    text: JSON.stringify({ pictures: moved(pictures), skeletons, images: moved(images) }),
    isFirst: EARLY_LISTS.includes(bundle),
  }));
  lists.push({ path: 'clips.json', text: readFileSync(join(ASSETS, 'clips.json'), 'utf8'), isFirst: true });
  return writeLists(out, lists);
}

type Encoded = EncodedImage & { home: string; size: number };
async function encodeAll(together: Map<string, string[]>, widths: Map<string, number>): Promise<Encoded[]> {
  const encoded: Encoded[] = [];
  const waiting = together.entries();
  const work = async () => {
    for (const [group, files] of waiting) {
      // shared and first pictures don't belong to one bundle
      const home = /^(0-first|shared)/.test(group) ? group : group.split('/')[0];
      const finest = group === LOADING_SCREEN.home ? LOADING_SCREEN.finest : undefined;
      for (const piece of await encodedImages(files, widths, finest))
        encoded.push({ ...piece, home, size: piece.bytes.length });
    }
  };
  await Promise.all(Array.from({ length: AT_A_TIME }, work));
  // `-`: another build may be writing these
  for (const name of readdirSync(CACHE))
    if (!used.has(name) && !name.includes('-')) rmSync(join(CACHE, name), { recursive: true, force: true });
  return encoded;
}

/** Writes the packs; returns the new place of each picture file. */
function writePacks(out: string, encoded: Encoded[]): Map<string, Pick<PictureFrame, 'image' | 'rect'>> {
  mkdirSync(join(out, 'packs'), { recursive: true });
  const packed = new Map<string, Pick<PictureFrame, 'image' | 'rect'>>();
  const order = ({ home, isLarge, size, places }: Encoded) =>
    `${home} ${isLarge ? 1 : 0} ${1e9 - size} ${places[0][0]}`;
  const sorted = encoded.sort((a, b) => (order(a) < order(b) ? -1 : 1));
  for (const parts of chunked(sorted, PACK_BYTES)) {
    const bytes = packOf(parts.map((part) => part.bytes));
    const name = fingerprint(bytes);
    writeFileSync(join(out, `packs/${name}.bin`), bytes);
    for (const [i, { places }] of parts.entries())
      for (const [file, rect] of places) packed.set(file, { image: `${name}/${i}`, ...(rect && { rect }) });
  }
  return packed;
}

function writeLists(out: string, lists: { path: string; text: string; isFirst: boolean }[]): Record<string, string> {
  const items = lists.map((list) => ({ ...list, home: `${list.isFirst}`, size: list.text.length }));
  const places: Record<string, string> = {};
  mkdirSync(join(out, 'lists'), { recursive: true });
  for (const group of chunked(
    items.sort((a, b) => Number(b.isFirst) - Number(a.isFirst)),
    LIST_BYTES,
  )) {
    const text = `{${group.map((list) => `${JSON.stringify(list.path)}:${list.text}`)}}`;
    const file = `lists/${fingerprint(text)}.json`;
    writeFileSync(join(out, file), text);
    for (const { path } of group) places[path] = file;
  }
  return places;
}
