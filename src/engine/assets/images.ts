import { CanvasSource, type Container, Rectangle, Texture, type TextureSource } from 'pixi.js';
import { app } from '../scene/app.ts';
import { reportMissing, warn } from '../scene/log.ts';
import { onClose } from '../scene/perRun.ts';
import { makeCanvas } from './canvas.ts';
import type { PictureFrame } from './manifest.ts';
import { retry } from './network.ts';
import { tracked } from './pending.ts';

interface ImageFile {
  source: TextureSource | null;
  loading: Promise<TextureSource | null> | null;
  /** Texture of each picture in the file, by its `rect`. */
  textures: Map<PictureFrame['rect'], Texture>;
  greyTextures: Map<PictureFrame['rect'], Texture>;
  /** Number of sprites that show the file. The last one frees a picture from an address. */
  holders: number;
  /** Time of the last use, by the host's clock. */
  lastUsed: number;
  /** The pixels were freed to save memory. The next use loads them again. */
  isUnloaded: boolean;
  /** When the server last answered that there is no such file. */
  missingSince: number;
}

const files = new Map<string, ImageFile>();

function fileOf(image: string): ImageFile {
  let found = files.get(image);
  if (!found) {
    found = {
      source: null,
      loading: null,
      textures: new Map(),
      greyTextures: new Map(),
      holders: 0,
      lastUsed: 0,
      isUnloaded: false,
      missingSince: -Infinity,
    };
    files.set(image, found);
  }
  found.lastUsed = app.host.now();
  return found;
}

/** Pictures from other servers, such as players' faces, are tried three times only. */
const triesFor = (image: string) => (/^https?:/.test(image) ? 3 : Infinity);

/** Seconds after which a missing file is requested again: the server may have been updated. */
const RECHECK_AFTER = 60;

/** Loads an image file once. Null if there is none. */
export function loadImage(image: string): Promise<TextureSource | null> {
  const file = fileOf(image);
  if (file.source && !file.isUnloaded) return Promise.resolve(file.source);
  if (app.since(file.missingSince) < RECHECK_AFTER) return Promise.resolve(null);
  const tries = triesFor(image);
  file.loading ??= tracked(
    retry(() => app.host.loadImage(image), tries).then((source) => {
      file.loading = null;
      if (!source) {
        (tries === Infinity ? reportMissing : warn)(`no image "${image}"`);
        if (tries === Infinity) file.missingSince = app.host.now();
      } else if (files.get(image) === file) setSource(file, source);
      else source.destroy(); // released meanwhile
      cleanUpSoon();
      return source && file.source;
    }),
  );
  return file.loading;
}

function setSource(file: ImageFile, source: TextureSource): void {
  if (file.source) restore(file, source);
  else file.source = source;
  // uploaded at once, or an opening screen would upload all its images in one frame
  app.renderer?.texture?.initSource(file.source);
}

/** The picture's texture, or null while its file isn't loaded. */
export function textureOf({ image, rect }: Pick<PictureFrame, 'image' | 'rect'>, grey = false): Texture | null {
  const file = files.get(image);
  if (!file?.source || file.isUnloaded) return null;
  file.lastUsed = app.host.now();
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
    // browsers don't let code read pixels from other servers: these stay coloured
  }
  return new CanvasSource({ resource: canvas });
}

// ------------------------------------------------------------ memory

/** Seconds since its last use in which an image is kept: an opening screen may need it. */
const KEEP_RECENT = 20;
const CLEANUP_DELAY = 3;
let cleanupIsDue = false;

function cleanUpSoon(): void {
  if (cleanupIsDue || app.host.imageMemory === undefined) return;
  cleanupIsDue = true;
  app.host.setTimer(() => {
    cleanupIsDue = false;
    cleanUp(app.host.imageMemory ?? Infinity);
  }, CLEANUP_DELAY);
}
/** Frees images that no node in the scene shows, the longest unused first, until the rest fits. */
function cleanUp(memory: number): void {
  const sizeOf = ({ source, isUnloaded }: ImageFile) =>
    source && !isUnloaded ? source.pixelWidth * source.pixelHeight * 4 : 0;
  let size = [...files.values()].reduce((sum, file) => sum + sizeOf(file), 0);
  if (size <= memory) return;
  const held = sourcesIn(app.stage);
  const isOld = (file: ImageFile) => app.since(file.lastUsed) > KEEP_RECENT;
  const spare = [...files.values()].filter((file) => sizeOf(file) && !file.holders && !held.has(file.source!));
  for (const file of spare.filter(isOld).sort((one, other) => one.lastUsed - other.lastUsed)) {
    if (size <= memory) return;
    size -= sizeOf(file);
    unload(file);
  }
  // tried again later, as nothing else may be loaded until then
  if (size > memory && !spare.every(isOld)) cleanUpSoon();
}
function sourcesIn(view: Container, found = new Set<TextureSource>()): Set<TextureSource> {
  const { texture } = view as Container & { texture?: Texture };
  if (texture) found.add(texture.source);
  for (const child of view.children) sourcesIn(child, found);
  return found;
}

/** Frees the pixels. The textures stay valid for nodes outside the scene, but show nothing. */
function unload(file: ImageFile): void {
  const source = file.source!;
  (source.resource as Partial<ImageBitmap>).close?.();
  source.resource = null;
  source.uploadMethodId = 'none';
  source.unload();
  file.isUnloaded = true;
}
function restore(file: ImageFile, fresh: TextureSource): void {
  const source = file.source!;
  source.resource = fresh.resource;
  source.uploadMethodId = fresh.uploadMethodId;
  source.update();
  fresh.destroy();
  file.isUnloaded = false;
}

export function holdImage(image: string): void {
  fileOf(image).holders++;
}
/** The last holder frees the file. */
export function releaseImage(image: string): void {
  const file = files.get(image);
  if (!file || --file.holders > 0) return;
  freeImage(image);
}
export const isHeld = (image: string) => (files.get(image)?.holders ?? 0) > 0;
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
onClose(() => {
  for (const image of [...files.keys()]) freeImage(image);
  cleanupIsDue = false;
});
