// For tests: bundles made of plain data, images of one colour.
import { CanvasSource, type ICanvas } from 'pixi.js';
import { HeadlessHost } from '../host/headless.ts';
import { makeNodeCanvas } from '../host/nodeCanvas.ts';
import { app } from '../scene/app.ts';
import type { BundleManifest, ClipData } from './manifest.ts';

/**
 * An image file named "red 20x10" is 20 by 10 pixels of red, one named "red+blue 20x10" has a blue right half; any other
 * one is missing.
 */
export async function openWith(
  bundles: Record<string, Partial<BundleManifest>>,
  clips: Record<string, ClipData> = {},
): Promise<HeadlessHost> {
  const host = new HeadlessHost({ width: 100, height: 178 });
  host.readJson = async (path) => {
    const [name] = path.split('/');
    if (path === 'clips.json') return clips;
    if (bundles[name]) return { pictures: {}, skeletons: {}, images: {}, ...bundles[name] };
    return null;
  };
  host.loadImage = async (path) => {
    const [, color, right = color, width, height] = /^(\w+)(?:\+(\w+))? (\d+)x(\d+)$/.exec(path) ?? [];
    if (!color) return null;
    const canvas = makeNodeCanvas(Number(width), Number(height));
    const context = canvas.getContext('2d');
    context.fillStyle = color;
    context.fillRect(0, 0, canvas.width, canvas.height);
    context.fillStyle = right;
    context.fillRect(canvas.width / 2, 0, canvas.width / 2, canvas.height);
    return new CanvasSource({ resource: canvas as ICanvas });
  };
  await app.open(host);
  return host;
}

/** Colour of a point of the screen in design units from the middle, y up, as "r,g,b". */
export function colorAt(host: HeadlessHost, x: number, y: number): string {
  host.picture();
  const context = host.canvas.getContext('2d');
  const scale = app.stage.scale.x;
  const left = host.canvas.width / 2 + x * scale;
  const top = host.canvas.height / 2 - y * scale;
  return [...context.getImageData(Math.floor(left), Math.floor(top), 1, 1).data.slice(0, 3)].join(',');
}
