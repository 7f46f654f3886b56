// Touches for tests: real host events, frames run by the test. Coordinates are those of the world (y up).
import { HeadlessHost } from '../host/headless.ts';
import { app } from '../scene/app.ts';
import type { Point } from '../scene/Node.ts';
import { input } from './Input.ts';

export async function openGame(): Promise<HeadlessHost> {
  const host = new HeadlessHost();
  await app.open(host);
  app.frame(0);
  return host;
}
const pointer = ({ x, y }: Point, id: number) => ({ id, x, y: app.host.size().height - y });

export function frames(count = 1, dt = 1 / 60): void {
  for (let i = 0; i < count; i++) {
    const { clock } = app.host as HeadlessHost;
    clock.now += dt * 1000;
    app.frame(dt);
  }
}
export const down = (x: number, y: number, id = 0) => input.down(pointer({ x, y }, id));
export const up = (x: number, y: number, id = 0) => input.up(pointer({ x, y }, id));
export const move = (x: number, y: number, id = 0) => {
  input.move(pointer({ x, y }, id));
  frames();
};
export function tap(x: number, y: number, id = 0): void {
  down(x, y, id);
  up(x, y, id);
}
/** One step a frame, released at the end unless told to hold. */
export function drag(from: Point, to: Point, { steps = 10, hold = false } = {}): void {
  down(from.x, from.y);
  for (let i = 1; i <= steps; i++) move(from.x + ((to.x - from.x) * i) / steps, from.y + ((to.y - from.y) * i) / steps);
  if (!hold) up(to.x, to.y);
}
