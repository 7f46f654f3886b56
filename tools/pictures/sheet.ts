// Contact sheet of a bundle, for looking at what was drawn.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import type { BundleManifest } from '#engine/assets/manifest';
import { CLIPS } from '../art/figures/clips.ts';
import { draw } from '../art/figures/figure.ts';
import { doc } from '../art/paint.ts';
import { measure, render } from '../art/render.ts';
import { ASSETS, manifestFile, readList } from './plan.ts';

const CELL = 190;
const CAPTION = 22;
const PER_ROW = 8;

export async function sheet(bundle: string): Promise<string> {
  const { pictures } = JSON.parse(readFileSync(manifestFile(bundle), 'utf8')) as BundleManifest;
  const cells = Object.entries(pictures).map(([name, { image }]) => ({
    name,
    load: async () => loadImage(join(ASSETS, image)),
  }));
  for (const [name, { figure, animations }] of Object.entries((await readList(bundle)).skeletons))
    for (const [animation, clip] of Object.entries(animations))
      cells.push({
        name: `${name} ${animation}`,
        load: async () => {
          const { time } = typeof clip === 'string' ? CLIPS[clip] : clip;
          const svg = doc(draw(figure(), { clip, t: time * 0.4 }));
          return loadImage(await render(svg, 1, measure(svg) ?? { x: 0, y: 0, w: 8, h: 8 }).encode('png'));
        },
      });
  const canvas = createCanvas(CELL * PER_ROW, (CELL + CAPTION) * Math.ceil(cells.length / PER_ROW));
  const pen = canvas.getContext('2d');
  pen.fillStyle = '#8fb8cc';
  pen.fillRect(0, 0, canvas.width, canvas.height);
  pen.font = '12px sans-serif';
  pen.textAlign = 'center';
  for (const [i, { name, load }] of cells.entries()) {
    const [x, y] = [(i % PER_ROW) * CELL, Math.floor(i / PER_ROW) * (CELL + CAPTION)];
    const image = await load();
    const scale = Math.min((CELL - 16) / image.width, (CELL - 12) / image.height, 1);
    const [w, h] = [image.width * scale, image.height * scale];
    pen.drawImage(image, x + (CELL - w) / 2, y + (CELL - h) / 2, w, h);
    pen.fillStyle = '#1d2b33';
    pen.fillText(name.slice(-30), x + CELL / 2, y + CELL + 12);
  }
  const file = join('shots', `pictures-${bundle}.png`);
  mkdirSync('shots', { recursive: true });
  writeFileSync(file, await canvas.encode('png'));
  return file;
}
