import { CanvasSource, type Container, Rectangle, Texture, type TextureSource } from 'pixi.js';
import { app } from '../scene/app.ts';
import { warn } from '../scene/log.ts';
import { makeCanvas } from './canvas.ts';
import type { PictureFrame } from './manifest.ts';
import { insisting } from './network.ts';
import { tracked } from './pending.ts';

interface Entry {
  source: TextureSource | null;
  loading: Promise<TextureSource | null> | null;
  /** One for each piece of the file, by its `rect`. */
  textures: Map<PictureFrame['rect'], Texture>;
  greyTextures: Map<PictureFrame['rect'], Texture>;
  /** Holders of a picture that is freed when nobody shows it any more. */
  users: number;
  /** When it was last asked for, by the host's clock. */
  asked: number;
  /** Its pixels have been given back; the next one who asks loads them again. */
  asleep: boolean;
  /** When the server last said that there is no such file. */
  missed: number;
}

const files = new Map<string, Entry>();

function entry(image: string): Entry {
  let found = files.get(image);
  if (!found) {
    const textures = { textures: new Map(), greyTextures: new Map() };
    found = { source: null, loading: null, ...textures, users: 0, asked: 0, asleep: false, missed: -Infinity };
    files.set(image, found);
  }
  found.asked = app.host.now();
  return found;
}

/** Pictures from other servers, such as players' faces, are given up after three tries. */
const triesFor = (image: string) => (/^https?:/.test(image) ? 3 : Infinity);

/** Seconds before a file that wasn't there is asked for again: a server that is being renewed may have it then. */
const ABSENT = 60;

/** Reads an image file once; null when there is none. */
export function loadImage(image: string): Promise<TextureSource | null> {
  const file = entry(image);
  if (file.source && !file.asleep) return Promise.resolve(file.source);
  if (app.since(file.missed) < ABSENT) return Promise.resolve(null);
  const tries = triesFor(image);
  file.loading ??= tracked(
    insisting(() => app.host.loadImage(image), tries).then((source) => {
      file.loading = null;
      if (!source) {
        if (file.missed === -Infinity) warn(`no image "${image}"`);
        if (tries === Infinity) file.missed = app.host.now();
      } else if (files.get(image) === file) keep(file, source);
      else source.destroy(); // released meanwhile
      makeRoomSoon();
      return source && file.source;
    }),
  );
  return file.loading;
}

function keep(file: Entry, source: TextureSource): void {
  if (file.source) wake(file, source);
  else file.source = source;
  // now, as it comes: a screen that opens would else send all of them to the graphics card in one frame
  app.renderer?.texture?.initSource(file.source);
}

/** The texture of a picture whose file is there, else null. */
export function textureOf({ image, rect }: Pick<PictureFrame, 'image' | 'rect'>, grey = false): Texture | null {
  const file = files.get(image);
  if (!file?.source || file.asleep) return null;
  file.asked = app.host.now();
  const textures = grey ? file.greyTextures : file.textures;
  let texture = textures.get(rect);
  if (!texture) {
    const { source } = file;
    if (grey) texture = new Texture({ source: greyed(source, rect) });
    else texture = new Texture({ source, frame: rect && new Rectangle(...rect) });
    textures.set(rect, texture);
  }
  return texture;
}

/** A pale, slightly blue copy, for what is locked. */
function greyed(source: TextureSource, rect: PictureFrame['rect']): TextureSource {
  const [x, y, w, h] = rect ?? [0, 0, source.pixelWidth, source.pixelHeight];
  const { canvas, context } = makeCanvas(w, h);
  context.drawImage(source.resource, x, y, w, h, 0, 0, w, h);
  try {
    const pixels = context.getImageData(0, 0, w, h);
    const { data } = pixels;
    for (let i = 0; i < data.length; i += 4) {
      const light = 70 + 0.68 * (0.3 * data[i] + 0.59 * data[i + 1] + 0.11 * data[i + 2]);
      data[i] = data[i + 1] = light;
      data[i + 2] = light + 9;
    }
    context.putImageData(pixels, 0, 0);
  } catch {
    // pictures of foreign servers may be shown but not read: they stay coloured
  }
  return new CanvasSource({ resource: canvas });
}

// ------------------------------------------------------------ memory

/** Seconds: what was asked for since then may belong to a screen that is about to open. */
const FRESH = 20;
const PAUSE = 3;
let roomIsDue = false;

function makeRoomSoon(): void {
  if (roomIsDue || app.host.memory === undefined) return;
  roomIsDue = true;
  app.host.setTimer(() => {
    roomIsDue = false;
    makeRoom(app.host.memory ?? Infinity);
  }, PAUSE);
}
/** Gives back pictures that no open or hidden screen holds, the longest unasked first, until the rest fits. */
function makeRoom(memory: number): void {
  const sizeOf = ({ source, asleep }: Entry) => (source && !asleep ? source.pixelWidth * source.pixelHeight * 4 : 0);
  let size = [...files.values()].reduce((sum, file) => sum + sizeOf(file), 0);
  if (size <= memory) return;
  const held = sourcesIn(app.stage);
  const isOld = (file: Entry) => app.since(file.asked) > FRESH;
  const spare = [...files.values()].filter((file) => sizeOf(file) && !file.users && !held.has(file.source!));
  for (const file of spare.filter(isOld).sort((one, other) => one.asked - other.asked)) {
    if (size <= memory) return;
    size -= sizeOf(file);
    sleep(file);
  }
  // nothing else may be loaded for a long time
  if (size > memory && !spare.every(isOld)) makeRoomSoon();
}
function sourcesIn(view: Container, found = new Set<TextureSource>()): Set<TextureSource> {
  const { texture } = view as Container & { texture?: Texture };
  if (texture) found.add(texture.source);
  for (const child of view.children) sourcesIn(child, found);
  return found;
}

/** Its textures stay valid, for nodes that wait outside the scene; until it wakes they show nothing. */
function sleep(file: Entry): void {
  const source = file.source!;
  (source.resource as Partial<ImageBitmap>).close?.();
  source.resource = null;
  source.uploadMethodId = 'none';
  source.unload();
  file.asleep = true;
}
function wake(file: Entry, fresh: TextureSource): void {
  const source = file.source!;
  source.resource = fresh.resource;
  source.uploadMethodId = fresh.uploadMethodId;
  source.update();
  fresh.destroy();
  file.asleep = false;
}

export function holdImage(image: string): void {
  entry(image).users++;
}
/** The last holder frees the file. */
export function releaseImage(image: string): void {
  const file = files.get(image);
  if (!file || --file.users > 0) return;
  freeImage(image);
}
export const isHeld = (image: string) => (files.get(image)?.users ?? 0) > 0;
export function freeImage(image: string): void {
  const file = files.get(image);
  if (!file) return;
  files.delete(image);
  for (const texture of file.textures.values()) texture.destroy();
  for (const texture of file.greyTextures.values()) texture.destroy(true);
  file.source?.destroy();
}
/** Files in memory, for leak checks. */
export const imageCount = () => files.size;
/** For tests and a restart of the whole game. */
export function forgetImages(): void {
  for (const image of [...files.keys()]) freeImage(image);
  roomIsDue = false;
}
