import { type ChildProcess, fork } from 'node:child_process';
import { availableParallelism } from 'node:os';
import { fileURLToPath } from 'node:url';
import type { Box } from '../art/render.ts';
import type { Answer, Job } from './worker.ts';

export interface NamedJob extends Job {
  name: string;
}

const ENDED = 'the drawing ended its process (a part with filter, clip or opacity far outside?)';

const start = () =>
  fork(fileURLToPath(new URL('./worker.ts', import.meta.url)), {
    execArgv: ['--import', 'tsx'],
    stdio: ['ignore', 'inherit', 'ignore', 'ipc'], // resvg's errors are handled by a second attempt
  });

function ask(worker: ChildProcess, { svg, cut, scale, margin, file, roomy }: Job): Promise<Answer> {
  return new Promise((resolve) => {
    const finish = (answer: Answer) => {
      worker.off('exit', gone).off('message', finish);
      resolve(answer);
    };
    const gone = () => finish({ error: ENDED });
    worker.once('message', finish).once('exit', gone);
    worker.send({ svg, cut, scale, margin, file, roomy });
  });
}

/** Draws pictures in parallel. `done` gets the visible box, or nothing for an empty drawing. */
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
      let answer = await ask(worker, job);
      if ('error' in answer && answer.error === ENDED) answer = await ask((worker = start()), { ...job, roomy: true });
      if ('error' in answer) failed(job, answer.error);
      else done(job, answer.box);
    }
    worker?.disconnect();
  };
  const count = Math.min(jobs.length, Number(process.env.PICTURE_WORKERS) || Math.max(1, availableParallelism() >> 1));
  await Promise.all(Array.from({ length: count }, line));
}
