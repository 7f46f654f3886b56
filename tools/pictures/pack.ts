// For players: small pictures go into shared pages, so that a screen costs a few files instead of hundreds.
import { copyFileSync, existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { type Canvas, createCanvas, type Image, loadImage } from '@napi-rs/canvas';
import type { BundleManifest, PictureFrame } from '../../src/engine/assets/manifest.js';
import { ASSETS, manifestFile } from './plan.js';

/** Larger pages would bring too much that the screen does not show. */
const PAGE = 1024;
const GAP = 2;
/** What this loses nobody sees, and a fifth less has to be fetched. */
const QUALITY = 80;
/** Pictures are drawn finer than any phone shows them: this share of their pixels a side is enough, here and in memory. */
const ENOUGH = 0.75;
/** Backdrops have one pixel for each of the screen, and keep it. */
const COARSE = 1.8;
/** Larger pictures stay files of their own: scenes, and cars of which one is seen at a time. */
const LARGE = 400;
/** A folder or series with more pictures than this is a collection, such as all items of the bag, and gets its own pages. */
const COLLECTION = 8;
/** "head/lady" of "head/lady07". */
const seriesOf = (name: string) => name.replace(/\/?\d+$/, '');

type Drawing = Image | Canvas;
/** Each group of these that shares small pictures gets pages of its own, so that a first screen fetches no others. */
const FIRST_SCREENS = [
  'resources',
  'communal2',
  'v_chapterone',
  'v_gamePrologueNext',
  'p_plotGame_PoWu',
  'v_gameLobby',
];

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

async function writePage(page: Page, file: string) {
  const places = [...page.values()];
  const canvas = createCanvas(
    Math.max(...places.map(({ image, x }) => x + image.width)),
    Math.max(...places.map(({ image, y }) => y + image.height)),
  );
  const pen = canvas.getContext('2d');
  for (const { image, x, y } of places) pen.drawImage(image, x, y);
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, await canvas.encode('webp', QUALITY));
}

/** Reads a picture that is `w` design units wide, no finer than it will be seen. */
async function readImage(file: string, w: number): Promise<Drawing> {
  const image = await loadImage(join(ASSETS, file));
  if (image.width / w < COARSE) return image;
  const [width, height] = [image.width, image.height].map((length) => Math.max(1, Math.round(length * ENOUGH)));
  const canvas = createCanvas(width, height);
  const pen = canvas.getContext('2d');
  pen.imageSmoothingQuality = 'high';
  pen.drawImage(image, 0, 0, width, height);
  return canvas;
}

/** Where an image belongs: to one figure, one folder, one bundle, or to several bundles. */
function homes(manifests: Map<string, BundleManifest>): Map<string, string> {
  const users = new Map<string, Set<string>>();
  const use = (image: string, user: string) => users.set(image, (users.get(image) ?? new Set()).add(user));
  for (const [bundle, { pictures, skeletons, images }] of manifests) {
    const counts = new Map<string, number>();
    const names = Object.keys(pictures);
    for (const name of names)
      for (const group of new Set([dirname(name), seriesOf(name)])) counts.set(group, (counts.get(group) ?? 0) + 1);
    for (const [name, { image }] of Object.entries(pictures)) {
      const size = (group: string) => counts.get(group)!;
      const own = [seriesOf(name), dirname(name)].find(
        (group) => size(group) > COLLECTION && size(group) < names.length,
      );
      use(image, `${bundle}/${own ?? 'pictures'}`);
    }
    for (const [name, { slots }] of Object.entries(skeletons))
      for (const { pictures: parts } of slots)
        for (const { image } of Object.values(parts)) use(images[image].image, `${bundle}/${name}`);
  }
  const together = new Map<string, string[]>();
  const found = new Map<string, string>();
  for (const [image, by] of users) {
    const bundles = [...new Set([...by].map((user) => user.split('/')[0]))];
    if (by.size === 1) found.set(image, [...by][0]);
    else if (bundles.length === 1) found.set(image, `${bundles[0]}/figures`);
    else together.set(`${bundles}`, [...(together.get(`${bundles}`) ?? []), image]);
  }
  // What the same bundles use is the same people, who come together; single things lie together by who on the way in needs them
  for (const [i, [users, images]] of [...together].entries()) {
    const bundles = users.split(',');
    const first = FIRST_SCREENS.filter((bundle) => bundles.includes(bundle)).join('/');
    for (const image of images)
      found.set(image, images.length > COLLECTION ? `shared/${i + 1}` : `shared/${first || 'later'}`);
  }
  return found;
}

/** Writes all manifests with their pictures to a folder. */
export async function pack(out: string): Promise<void> {
  const manifests = new Map<string, BundleManifest>();
  for (const bundle of readdirSync(ASSETS).sort())
    if (existsSync(manifestFile(bundle))) manifests.set(bundle, JSON.parse(readFileSync(manifestFile(bundle), 'utf8')));

  const widths = new Map<string, number>();
  for (const { pictures, images } of manifests.values())
    for (const { image, w } of [...Object.values(pictures), ...Object.values(images)]) widths.set(image, w);

  const groups = new Map<string, Map<string, Drawing>>();
  const packed = new Map<string, Pick<PictureFrame, 'image' | 'rect'>>();
  mkdirSync(join(out, 'drawn'), { recursive: true });
  const written: Promise<void>[] = [];
  for (const [file, home] of homes(manifests)) {
    const image = await readImage(file, widths.get(file)!);
    if (Math.max(image.width, image.height) > LARGE) {
      written.push(writePage(new Map([[file, { image, x: 0, y: 0 }]]), join(out, file)));
      packed.set(file, { image: file });
    } else groups.set(home, (groups.get(home) ?? new Map()).set(file, image));
  }
  for (const [home, images] of groups)
    for (const [i, page] of layOut(images).entries()) {
      const name = `pages/${home.replaceAll('/', '-')}-${i + 1}.webp`;
      written.push(writePage(page, join(out, name)));
      for (const [file, { image, x, y }] of page)
        packed.set(file, { image: name, rect: [x, y, image.width, image.height] });
    }

  const moved = (frames: Record<string, PictureFrame>) =>
    Object.fromEntries(Object.entries(frames).map(([name, frame]) => [name, { ...frame, ...packed.get(frame.image) }]));
  for (const [bundle, { pictures, skeletons, images }] of manifests) {
    mkdirSync(join(out, bundle), { recursive: true });
    const text = JSON.stringify({ pictures: moved(pictures), skeletons, images: moved(images) });
    writeFileSync(join(out, bundle, 'manifest.json'), text);
  }
  await Promise.all(written);
  copyFileSync(join(ASSETS, 'clips.json'), join(out, 'clips.json'));
}
