import { DOMAdapter } from 'pixi.js';

/** Keeps its pixels in main memory. Phones sometimes reset the graphics card, and texts would be lost. */
export function makeCanvas(width: number, height: number) {
  const canvas = DOMAdapter.get().createCanvas(Math.max(1, Math.ceil(width)), Math.max(1, Math.ceil(height)));
  const context = canvas.getContext('2d', { willReadFrequently: true }) as unknown as CanvasRenderingContext2D;
  return { canvas, context };
}
