import { afterEach, expect, test } from 'vitest';
import { app, Label, type Node, node, PaintedMask } from '#engine';
import { Player } from '#play/Player';
import type { ScratchSurface } from './ScratchSurface.ts';
import { ScratchTicket } from './ScratchTicket.ts';
import { Scratch_ticket } from './unplaced.ts';

let player: Player;
let told: number[];
afterEach(() => player.close());

/** An area in the middle of the screen. */
async function open<T extends ScratchSurface>(surface: T, w = 400, h = 240, cells: Node[] = []): Promise<T> {
  told = [];
  surface.ticketNode = node('area', { w, h }, cells);
  surface.ticketNode.on('updateProgress', (ratio: number) => told.push(ratio));
  surface.maskNode = node('mask', { w, h, use: [new PaintedMask()] });
  const root = node('root', { use: [surface] }, [surface.ticketNode, surface.maskNode]);
  player = await Player.open({ start: () => app.screen.addChild(root) });
  await player.wait(0.1);
  return surface;
}
/** From the upper left corner of the area. */
const at = (x: number, y: number, w = 400, h = 240) => ({ x: 375 - w / 2 + x, y: 667 - h / 2 + y });

test('a tap frees every square that its brush touches; progress is told when the finger lifts', async () => {
  const surface = await open(new ScratchTicket());
  await player.tap(at(120, 120));
  // the brush ends on the edges of the neighbours
  expect(told).toEqual([9 / 15]);
  expect([surface.checkPosHit(10, 10), surface.checkPosHit(250, 10), surface.checkPosHit(-5, 10)]).toEqual([1, 0, 0]);
  surface.reset();
  await player.tap(at(30, 30));
  expect(told.at(-1)).toBe(1 / 15);
});

test('the stroke ends one point before the finger', async () => {
  const surface = await open(new ScratchTicket());
  const stroke: { x: number; y: number }[] = [];
  const paint = surface.maskNode.get(PaintedMask);
  for (const x of [-160, -160, 0, 160]) surface.clearMask({ x, y: 0 }, stroke);
  await player.wait(0.1);
  expect([surface.checkPosHit(200, 120), surface.checkPosHit(360, 120)]).toEqual([1, 0]);
  expect(paint.share()).toBeGreaterThan(0.1);
  expect(paint.share()).toBeLessThan(0.3);
  surface.complete();
  expect(paint.share()).toBeCloseTo(1);
});

test('six of nine points reveal a cell; where children count, all of them must be free', async () => {
  const cell = node('cell', { x: 0, y: 0, w: 200, h: 120 }, [
    node('left', { x: -80, w: 20, h: 20 }),
    node('right', { x: 80, w: 20, h: 20 }),
  ]);
  const surface = await open(new ScratchTicket(), 400, 240, [cell, node('dot', {})]);
  expect(surface.checkNode(cell)).toBe(false);
  expect(surface.checkNode(surface.ticketNode.child('dot'))).toBe(true);
  surface.clearMask({ x: -120, y: 80 }, []);
  surface.clearMask({ x: -120, y: -80 }, []);
  expect(surface.checkNode(cell)).toBe(false);
  surface.clearMask({ x: 0, y: 0 }, []);
  expect(surface.checkNode(cell)).toBe(true);
  surface.needCheckChild = true;
  surface.reset();
  for (const x of [-100, -20]) for (const y of [-80, 0, 80]) surface.clearMask({ x, y }, []);
  expect(surface.checkNode(cell)).toBe(false);
  expect([...surface._chachu].map(({ name }) => name)).toEqual(['left']);
});

test('the finer surface counts single squares and writes the share', async () => {
  const surface = new Scratch_ticket();
  surface.progerss = new Label();
  node('progress', { use: [surface.progerss] });
  await open(surface, 400, 40);
  expect(surface.progerss.text).toBe('已经刮开了 0%');
  await player.tap(at(20, 20, 400, 40));
  expect(surface.progerss.text).toBe('已经刮开了 10%');
  await player.drag(at(20, 20, 400, 40), at(395, 20, 400, 40));
  expect(surface.progerss.text).toBe('已经刮开了 100%');
});
