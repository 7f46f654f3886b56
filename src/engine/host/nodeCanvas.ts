// Lets PixiJS draw in plain Node.
import './nodeGlobals.ts';

import { createRequire } from 'node:module';
import { resolve } from 'node:path';
import { type Canvas, createCanvas, GlobalFonts, Image } from '@napi-rs/canvas';
import { type Adapter, DOMAdapter, type ICanvas } from 'pixi.js';
import { FONTS } from './fontFiles.ts';

const nothing = () => {};

// the renderer tests `instanceof HTMLCanvasElement`
globalThis.HTMLCanvasElement ??= createCanvas(1, 1).constructor as typeof HTMLCanvasElement;
globalThis.document ??= {
  createElement: (kind: string) => (kind === 'canvas' ? makeNodeCanvas() : { style: {}, remove: nothing }),
  body: { contains: () => false, appendChild: nothing },
  addEventListener: nothing,
  removeEventListener: nothing,
} as unknown as Document;

/** A canvas with the few members of an element that the renderer touches. */
export function makeNodeCanvas(width = 1, height = 1): Canvas & ICanvas {
  const canvas = createCanvas(Math.max(1, width), Math.max(1, height));
  return Object.assign(canvas, {
    addEventListener: nothing,
    removeEventListener: nothing,
    remove: nothing,
    style: {},
    parentNode: null,
  }) as unknown as Canvas & ICanvas;
}

DOMAdapter.set({
  createCanvas: makeNodeCanvas,
  createImage: () => new Image(),
  getCanvasRenderingContext2D: () => makeNodeCanvas().getContext('2d').constructor,
  getWebGLRenderingContext: () => undefined,
  getNavigator: () => navigator,
  getBaseUrl: () => '',
  getFontFaceSet: () => null,
  fetch: () => Promise.reject(new Error('no network here')),
  parseXML: () => {
    throw new Error('no XML here');
  },
} as unknown as Adapter);

const find = createRequire(import.meta.url).resolve;
export function registerFonts(): void {
  for (const [family, file] of Object.entries(FONTS))
    if (!GlobalFonts.has(family)) GlobalFonts.registerFromPath(find(file), family);
}

/** Every command and test starts in the project's folder. */
export const ASSET_ROOT = resolve('assets');
