// For players: small pictures go into shared pages, pages and large pictures into packs, picture lists together, so
// that a screen costs a few files instead of hundreds. All hosts get the same files, named by their fingerprints.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { deserialize, serialize } from 'node:v8';
import { type Canvas, createCanvas, type Image, loadImage } from '@napi-rs/canvas';
import type { BundleManifest, PictureFrame } from '#engine/assets/manifest';
import { ASSETS, drawnManifests } from './plan.ts';

/** Larger pages would bring too much that the screen does not show. */
const PAGE = 1024;
const GAP = 2;
/** The loss can't be seen, and files are a fifth smaller. */
const QUALITY = 80;
/** Steps of opacity along the rims of things. Finer ones can't be seen and take a quarter of all bytes. */
const RIM = { steps: 17, steep: 24 };
/** Pictures are drawn finer than any phone shows them: this share of their pixels a side is enough, here and in memory. */
const ENOUGH = 0.75;
/** The loading screen is seen for seconds and delays everything else: slightly finer than a phone shows. */
const LOADING_SCREEN = { home: '0-first/0', finest: 1.2 };
/** Backdrops have one pixel for each of the screen, and keep it. */
const COARSE = 1.8;
/** Larger pictures lie on no page: scenes, and cars of which one is seen at a time. */
const LARGE = 400;
/** A folder or series with more pictures than this is a collection, such as all items of the bag, and gets its own pages. */
const COLLECTION = 8;
/** "head/lady" of "head/lady07". */
const seriesOf = (name: string) => name.replace(/\/?\d+$/, '');

type Drawing = Image | Canvas;
/** Bytes: who needs one picture of a pack gets all of them. */
const PACK = 120_000;
/** The same of lists, before the server compresses them. */
const LISTS = 100_000;
/** Each group of these that shares small pictures gets pages of its own, so that a first screen fetches no others. */
const FIRST_SCREENS = [
  'resources',
  'communal2',
  'v_chapterone',
  'v_gamePrologueNext',
  'p_plotGame_PoWu',
  'v_gameLobby',
];

/** Bundles whose lists a new player needs before he plays, in that order. */
export const EARLY_LISTS = ['resources', 'first_scene', 'v_chapterone', 'communal2'];

interface Place {
  image: Drawing;
  x: number;
  y: number;
}
type Page = Map<string, Place>;

/** Rows of pictures, the highest first. */
export function layOut(images: Map<string, Drawing>, size = PAGE): Page[] {
  const pages: Page[] = [];
  let [x, y, row] = [0, 0, 0];
  const sorted = [...images].sort(([a, one], [b, two]) => two.height - one.height || (a < b ? -1 : 1));
  for (const [name, image] of sorted) {
    if (x + image.width > size) [x, y, row] = [0, y + row + GAP, 0];
    if (!pages.length || y + image.height > size) {
      pages.push(new Map());
      [x, y, row] = [0, 0, 0];
    }
    pages.at(-1)!.set(name, { image, x, y });
    x += image.width + GAP;
    row = Math.max(row, image.height);
  }
  return pages;
}

async function encode(page: Page): Promise<Buffer> {
  const places = [...page.values()];
  const canvas = createCanvas(
    Math.max(...places.map(({ image, x }) => x + image.width)),
    Math.max(...places.map(({ image, y }) => y + image.height)),
  );
  const pen = canvas.getContext('2d');
  for (const { image, x, y } of places) pen.drawImage(image, x, y);
  const pixels = pen.getImageData(0, 0, canvas.width, canvas.height);
  if (coarsenRims(pixels)) pen.putImageData(pixels, 0, 0);
  return canvas.encode('webp', QUALITY);
}
/** Shadows and glows, which fade slowly, stay as they are. Plain loops: this takes most of a first build's time. */
function coarsenRims({ data, width }: { data: Uint8ClampedArray; width: number }): boolean {
  const opacity = new Uint8Array(data.length / 4);
  for (let i = 0; i < opacity.length; i++) opacity[i] = data[4 * i + 3];
  const isSteep = (one: number, other: number) => Math.abs(opacity[one] - opacity[other]) >= RIM.steep;
  const step = 255 / (RIM.steps - 1);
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

/** Reads a picture that is `w` design units wide, no finer than it will be seen. */
async function readImage(file: string, w: number, finest = Infinity): Promise<Drawing> {
  const image = await loadImage(join(ASSETS, file));
  const fineness = image.width / w;
  const share = Math.min(fineness < COARSE ? 1 : ENOUGH, finest / fineness);
  if (share === 1) return image;
  const [width, height] = [image.width, image.height].map((length) => Math.max(1, Math.round(length * share)));
  const canvas = createCanvas(width, height);
  const pen = canvas.getContext('2d');
  pen.imageSmoothingQuality = 'high';
  pen.drawImage(image, 0, 0, width, height);
  return canvas;
}

/** Values by their key, in the order in which they come. */
function grouped<T>(pairs: Iterable<[key: string, value: T]>): Map<string, T[]> {
  const groups = new Map<string, T[]>();
  for (const [key, value] of pairs) groups.set(key, [...(groups.get(key) ?? []), value]);
  return groups;
}

/** The images of a bundle, each with the figure or collection that it belongs to. */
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

/** Where an image belongs: to one figure, one folder, one bundle, or to several bundles. */
function homes(manifests: Map<string, BundleManifest>): Map<string, string> {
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
  // Pictures of several bundles: people lie together, single things by the first screen that needs them.
  for (const [i, [users, images]] of [...grouped(shared)].entries()) {
    const bundles = users.split(',');
    const first = FIRST_SCREENS.filter((bundle) => bundles.includes(bundle)).join('/');
    for (const image of images)
      found.set(image, images.length > COLLECTION ? `shared/${i + 1}` : `shared/${first || 'later'}`);
  }
  return found;
}

const fingerprint = (bytes: Buffer | string) => createHash('sha1').update(bytes).digest('hex').slice(0, 12);

/** Neighbours together, as long as they belong to each other and stay below a size. */
function gather<T extends { home: string; size: number }>(items: T[], most: number): T[][] {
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

/** A page or a large picture, ready to be fetched. */
interface Piece {
  places: [file: string, rect?: PictureFrame['rect']][];
  bytes: Buffer;
  /** It comes when it is shown; small pictures come with their bundle. */
  isLarge: boolean;
}
/** Groups whose pictures are in memory together. */
const AT_A_TIME = 6;

/** Packed pages are kept for the next build, by the fingerprints of their pictures. */
const KEPT = '.cache/packed';
const used = new Set<string>();
/** Raise the first one when the way of packing changes. */
const WAY = [2, PAGE, GAP, QUALITY, RIM, ENOUGH, COARSE, LARGE];
async function piecesOf(files: string[], widths: Map<string, number>, finest?: number): Promise<Piece[]> {
  const name = fingerprint(JSON.stringify([WAY, finest, files.map((file) => [file, widths.get(file)])]));
  const kept = join(KEPT, name);
  used.add(name);
  if (existsSync(kept)) return deserialize(readFileSync(kept));
  const pieces = await makePieces(files, widths, finest);
  mkdirSync(KEPT, { recursive: true });
  writeFileSync(`${kept}-${process.pid}`, serialize(pieces));
  renameSync(`${kept}-${process.pid}`, kept);
  return pieces;
}
async function makePieces(files: string[], widths: Map<string, number>, finest?: number): Promise<Piece[]> {
  const small = new Map<string, Drawing>();
  const pages: Page[] = [];
  for (const file of files) {
    const image = await readImage(file, widths.get(file)!, finest);
    if (Math.max(image.width, image.height) <= LARGE) small.set(file, image);
    else pages.push(new Map([[file, { image, x: 0, y: 0 }]]));
  }
  const large = pages.length;
  pages.push(...layOut(small));
  return Promise.all(
    pages.map(async (page, i) => {
      const bytes = await encode(page);
      const isWhole = page.size === 1;
      const places = [...page].map(([file, { image, x, y }]): Piece['places'][0] =>
        isWhole ? [file] : [file, [x, y, image.width, image.height]],
      );
      return { places, bytes, isLarge: i < large };
    }),
  );
}

/** How many there are, the size of each, then one after the other: `hosts/shipped.ts` reads it. */
export function packOf(parts: Buffer[]): Buffer {
  const head = Buffer.alloc(4 + 4 * parts.length);
  head.writeUInt32LE(parts.length);
  for (const [i, { length }] of parts.entries()) head.writeUInt32LE(length, 4 + 4 * i);
  return Buffer.concat([head, ...parts]);
}

/**
 * Writes all lists with their pictures to a folder; tells in which file each list lies. `first`: picture files that a
 * new player needs before all others, in groups.
 */
export async function pack(out: string, first: Set<string>[]): Promise<Record<string, string>> {
  const drawn = drawnManifests();
  const widths = new Map<string, number>();
  for (const { pictures, images } of drawn.values())
    for (const { image, w } of [...Object.values(pictures), ...Object.values(images)]) widths.set(image, w);

  const together = grouped(
    [...homes(drawn)].map(([file, usual]): [string, string] => {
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

type Encoded = Piece & { home: string; size: number };
async function encodeAll(together: Map<string, string[]>, widths: Map<string, number>): Promise<Encoded[]> {
  const encoded: Encoded[] = [];
  const waiting = together.entries();
  const work = async () => {
    for (const [group, files] of waiting) {
      // what several bundles share, and what comes first, is no bundle's own
      const home = /^(0-first|shared)/.test(group) ? group : group.split('/')[0];
      const finest = group === LOADING_SCREEN.home ? LOADING_SCREEN.finest : undefined;
      for (const piece of await piecesOf(files, widths, finest))
        encoded.push({ ...piece, home, size: piece.bytes.length });
    }
  };
  await Promise.all(Array.from({ length: AT_A_TIME }, work));
  // another build may be writing
  for (const name of readdirSync(KEPT))
    if (!used.has(name) && !name.includes('-')) rmSync(join(KEPT, name), { recursive: true, force: true });
  return encoded;
}

/** Writes the packs; tells where in them each picture file lies. */
function writePacks(out: string, encoded: Encoded[]): Map<string, Pick<PictureFrame, 'image' | 'rect'>> {
  mkdirSync(join(out, 'packs'), { recursive: true });
  const packed = new Map<string, Pick<PictureFrame, 'image' | 'rect'>>();
  const order = ({ home, isLarge, size, places }: Encoded) =>
    `${home} ${isLarge ? 1 : 0} ${1e9 - size} ${places[0][0]}`;
  const sorted = encoded.sort((a, b) => (order(a) < order(b) ? -1 : 1));
  for (const parts of gather(sorted, PACK)) {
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
  for (const group of gather(
    items.sort((a, b) => Number(b.isFirst) - Number(a.isFirst)),
    LISTS,
  )) {
    const text = `{${group.map((list) => `${JSON.stringify(list.path)}:${list.text}`)}}`;
    const file = `lists/${fingerprint(text)}.json`;
    writeFileSync(join(out, file), text);
    for (const { path } of group) places[path] = file;
  }
  return places;
}
