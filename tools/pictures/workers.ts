import { type ChildProcess, fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';
import type { Box } from '../art/render.js';
import type { Answer, Job } from './worker.js';

export interface NamedJob extends Job {
  name: string;
}

const start = () => fork(fileURLToPath(new URL('./worker.ts', import.meta.url)), { execArgv: ['--import', 'tsx'] });

function ask(worker: ChildProcess, { svg, cut, scale, margin, file }: Job): Promise<Answer> {
  return new Promise((resolve) => {
    const finish = (answer: Answer) => {
      worker.off('exit', gone).off('message', finish);
      resolve(answer);
    };
    const gone = () =>
      finish({ error: 'the drawing ended its process (a part with filter, clip or opacity far outside?)' });
    worker.once('message', finish).once('exit', gone);
    worker.send({ svg, cut, scale, margin, file });
  });
}

/** Draws several pictures at a time; `done` gets the visible box, or nothing for an empty drawing. */
export async function drawAll<T extends NamedJob>(
  jobs: T[],
  done: (job: T, box: Box | undefined) => void,
  failed: (job: T, reason: string) => void,
): Promise<void> {
  const waiting = [...jobs].reverse();
  const line = async () => {
    let worker: ChildProcess | undefined;
    for (let job = waiting.pop(); job; job = waiting.pop()) {
      if (!worker?.connected) worker = start();
      const answer = await ask(worker, job);
      if ('error' in answer) failed(job, answer.error);
      else done(job, answer.box);
    }
    worker?.disconnect();
  };
  const count = Math.min(jobs.length, Number(process.env.PICTURE_WORKERS) || Math.max(1, availableParallelism() >> 1));
  await Promise.all(Array.from({ length: count }, line));
}
