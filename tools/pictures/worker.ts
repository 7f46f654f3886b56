// Draws one picture after the other in a process of its own: resvg can end its process on a drawing that it dislikes.
import { renameSync, writeFileSync } from 'node:fs';
import { type Box, measure, reframed, render, windowOf } from '../art/render.js';
import type { Picture } from './list.js';

export interface Job {
  svg: string;
  cut: Picture['cut'];
  scale: number;
  file: string;
}
export type Answer = { box?: Box } | { error: string };

function cutOut({ svg, cut }: Job): Box | undefined {
  if (cut === 'whole') return windowOf(svg);
  const seen = measure(svg);
  if (!seen || cut === 'anchor') return seen;
  const [w, h] = [Math.max(-seen.x, seen.x + seen.w) * 2, Math.max(-seen.y, seen.y + seen.h) * 2];
  return { x: -w / 2, y: -h / 2, w, h };
}

async function draw(job: Job): Promise<Answer> {
  const box = cutOut(job);
  if (!box) return {};
  const picture = await render(reframed(job.svg, box), job.scale).encode('webp', 90);
  const unfinished = `${job.file}.${process.pid}`; // another run may draw the same picture at this moment
  writeFileSync(unfinished, picture);
  renameSync(unfinished, job.file);
  return { box };
}

process.on('message', (job: Job) => {
  draw(job).then(
    (answer) => process.send?.(answer),
    (error: unknown) => process.send?.({ error: String(error) }),
  );
});
