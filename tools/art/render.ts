// From SVG text to pixels. The only module of the kit that touches resvg, canvas and fonts.
import { createRequire } from 'node:module';
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { Resvg } from '@resvg/resvg-js';
import { FONTS } from '#engine/host/fontFiles';
import { iconBody, iconNames } from './iconSet.ts';
import { TITLE_FONT } from './paint.ts';

const find = createRequire(import.meta.url).resolve;
/** In this order: a character that one font lacks is taken from the next. */
const fontFiles = Object.values(FONTS).map((file) => find(file));
/** Reading the fonts takes longer than drawing a small picture, so only those with text do it. */
function picture(svg: string, zoom = 1): Resvg {
  const font = { loadSystemFonts: false, ...(svg.includes('<text') && { fontFiles, defaultFontFamily: TITLE_FONT }) };
  return new Resvg(svg, { font, fitTo: { mode: 'zoom', value: zoom } });
}

/**
 * Draws a picture, or one window of it; scale = pixels per design pixel. It is drawn twice as large first: cut edges come
 * out clean.
 */
export function render(svg: string, scale = 1, { x, y, w, h }: Box = windowOf(svg), roomy = false): Canvas {
  // resvg cuts off turned parts with filters near the picture's edge, or ends the process: they get more room
  const around = roomy ? 1.5 : svg.includes('rotate(') && svg.includes('<filter') ? 0.4 : 0;
  const room = Math.ceil(Math.max(w, h) * around);
  const spacious = reframed(svg, { x: x - room, y: y - room, w: w + 2 * room, h: h + 2 * room });
  const large = picture(spacious, scale * 2).render();
  const from = large.pixels; // colours are premultiplied, so that four of them may simply be added
  const [width, height] = [Math.round(w * scale), Math.round(h * scale)];
  const skip = Math.round(room * scale * 2);
  const canvas = createCanvas(width, height);
  const pen = canvas.getContext('2d');
  const image = pen.createImageData(width, height);
  const to = image.data;
  const row = large.width * 4;
  for (let line = 0, out = 0; line < height; line++)
    for (let column = 0, i = (skip + 2 * line) * row + skip * 4; column < width; column++, i += 8, out += 4) {
      const alpha = from[i + 3] + from[i + 7] + from[i + row + 3] + from[i + row + 7];
      if (!alpha) continue;
      for (let c = 0; c < 3; c++)
        to[out + c] = ((from[i + c] + from[i + 4 + c] + from[i + row + c] + from[i + row + 4 + c]) * 255) / alpha + 0.5;
      to[out + 3] = alpha / 4 + 0.5;
    }
  pen.putImageData(image, 0, 0);
  return canvas;
}

export interface Box {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** The same drawing seen through another window. */
const reframed = (svg: string, { x, y, w, h }: Box) =>
  svg.replace(
    /^<svg[^>]*>/,
    `<svg xmlns="http://www.w3.org/2000/svg" width="${w}" height="${h}" viewBox="${x} ${y} ${w} ${h}">`,
  );

/** Position and size of the window that a drawing was made for. */
export function windowOf(svg: string): Box {
  const [x, y, w, h] = /viewBox="([^"]*)"/.exec(svg)![1].split(' ').map(Number);
  return { x, y, w, h };
}

/** The part of a drawing in which something shows, with one pixel around it. */
export function measure(svg: string, roomy = false): Box | undefined {
  const area = picture(svg).getBBox();
  if (!area) return undefined;
  // The box is only a guess: it counts what a clip cuts off and misses shadows and turned groups. The pixels decide.
  for (let margin = 12 + Math.max(area.width, area.height) * (roomy ? 1.5 : 0.4); ; margin *= 2) {
    const [x, y] = [Math.floor(area.x - margin), Math.floor(area.y - margin)];
    const [w, h] = [Math.ceil(area.width + 2 * margin), Math.ceil(area.height + 2 * margin)];
    const { pixels } = picture(reframed(svg, { x, y, w, h })).render();
    let left = w;
    let top = h;
    let right = -1;
    let bottom = -1;
    for (let i = 3, n = 0; i < pixels.length; i += 4, n++)
      if (pixels[i]) {
        const [px, py] = [n % w, Math.floor(n / w)];
        [left, top] = [Math.min(left, px), Math.min(top, py)];
        [right, bottom] = [Math.max(right, px), Math.max(bottom, py)];
      }
    if (right < 0) return undefined;
    const cutOff = left === 0 || top === 0 || right === w - 1 || bottom === h - 1;
    if (!cutOff) return { x: x + left - 1, y: y + top - 1, w: right - left + 3, h: bottom - top + 3 };
  }
}

/** The visible part of every 32 x 32 picture of the icon set: left, top, width, height. */
export const measureIcons = (): Record<string, number[]> =>
  Object.fromEntries(
    iconNames().map((name) => {
      const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="32" height="32">${iconBody(name)}</svg>`;
      const box = picture(svg).getBBox()!;
      return [name, [box.x, box.y, box.width, box.height].map((value) => +value.toFixed(1))];
    }),
  );
