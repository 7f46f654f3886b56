// Draws pictures in a process of its own, because resvg can end the process.
import { renameSync, writeFileSync } from 'node:fs';
import { type Canvas, createCanvas } from '@napi-rs/canvas';
import { type Box, measure, render, windowOf } from '../art/render.ts';
import type { Picture } from './list.ts';

export interface Job {
  svg: string;
  cut: Picture['cut'];
  scale: number;
  margin?: number;
  file: string;
  /** The second attempt, with more room, after the process has ended. */
  roomy?: boolean;
}
export type Answer = { box?: Box } | { error: string };

function cutOut({ svg, cut, roomy }: Job): Box | undefined {
  if (cut === 'whole') return windowOf(svg);
  const seen = measure(svg, roomy);
  if (!seen || cut === 'anchor') return seen;
  const [w, h] = [Math.max(-seen.x, seen.x + seen.w) * 2, Math.max(-seen.y, seen.y + seen.h) * 2];
  return { x: -w / 2, y: -h / 2, w, h };
}

/** Adds mirrored strips on the left and right. */
function widened(scene: Canvas, margin: number): Canvas {
  if (!margin) return scene;
  const { width, height } = scene;
  const canvas = createCanvas(width + 2 * margin, height);
  const pen = canvas.getContext('2d');
  for (const x of [margin, margin + 2 * width]) {
    pen.setTransform(-1, 0, 0, 1, x, 0);
    pen.drawImage(scene, 0, 0);
  }
  pen.setTransform(1, 0, 0, 1, margin, 0);
  pen.drawImage(scene, 0, 0);
  return canvas;
}

async function draw(job: Job): Promise<Answer> {
  const box = cutOut(job);
  if (!box) return {};
  const { margin = 0 } = job;
  const canvas = widened(render(job.svg, job.scale, box, job.roomy), margin * job.scale);
  const picture = await canvas.encode('webp', 90);
  const unfinished = `${job.file}.${process.pid}`; // another run may draw the same picture at this moment
  writeFileSync(unfinished, picture);
  renameSync(unfinished, job.file);
  return { box: { ...box, x: box.x - margin, w: box.w + 2 * margin } };
}

process.on('message', (job: Job) => {
  draw(job).then(
    (answer) => process.send?.(answer),
    (error: unknown) => process.send?.({ error: String(error) }),
  );
});
