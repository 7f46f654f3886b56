import type { TextureSource } from 'pixi.js';
import type { PictureFrame } from '../assets/manifest.ts';

/** Draws a picture into a canvas like a sprite of that size, with its borders. */
export function drawPicture(
  context: CanvasRenderingContext2D,
  source: TextureSource,
  { w, rect, slice }: PictureFrame,
  width: number,
  height: number,
): void {
  const [x, y, fullWidth, fullHeight] = rect ?? [0, 0, source.pixelWidth, source.pixelHeight];
  if (!slice) {
    context.drawImage(source.resource, x, y, fullWidth, fullHeight, 0, 0, width, height);
    return;
  }
  const pixels = fullWidth / w;
  const spans = (from: number, whole: number, to: number, start: number, end: number) => {
    const squeeze = Math.min(1, to / (start + end || 1));
    const [a, b] = [start * squeeze, end * squeeze];
    return [
      [from, start * pixels, 0, a],
      [from + start * pixels, whole - (start + end) * pixels, a, to - a - b],
      [from + whole - end * pixels, end * pixels, to - b, b],
    ].filter(([, size, , shown]) => size > 0 && shown > 0);
  };
  const [left, top, right, bottom] = slice;
  for (const [sx, sw, dx, dw] of spans(x, fullWidth, width, left, right))
    for (const [sy, sh, dy, dh] of spans(y, fullHeight, height, top, bottom))
      context.drawImage(source.resource, sx, sy, sw, sh, dx, dy, dw, dh);
}
