import { DOMAdapter } from 'pixi.js';

/** Its pixels stay off the graphics card: a phone that takes the card away from a page would blank all texts for good. */
export function makeCanvas(width: number, height: number) {
  const canvas = DOMAdapter.get().createCanvas(Math.max(1, Math.ceil(width)), Math.max(1, Math.ceil(height)));
  const context = canvas.getContext('2d', { willReadFrequently: true }) as unknown as CanvasRenderingContext2D;
  return { canvas, context };
}
