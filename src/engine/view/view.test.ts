import { beforeEach, expect, test } from 'vitest';
import { assets } from '../assets/assets.ts';
import { colorAt, openWith } from '../assets/fakeAssets.ts';
import { freeImage, imageCount } from '../assets/images.ts';
import type { HeadlessHost } from '../host/headless.ts';
import { app } from '../scene/app.ts';
import { clone, node } from '../scene/build.ts';
import type { Node } from '../scene/Node.ts';
import { Label, label } from './Label.ts';
import { PaintedMask } from './masks/PaintedMask.ts';
import { RectMask } from './masks/RectMask.ts';
import { Particles, particles } from './Particles.ts';
import { Snapshot } from './Snapshot.ts';
import { Sprite, sprite } from './Sprite.ts';

const RED = '255,0,0';
const BLUE = '0,0,255';
const BLACK = '0,0,0';
let host: HeadlessHost;
beforeEach(async () => {
  host = await openWith({
    a: {
      pictures: {
        red: { image: 'red 200x100', w: 200, h: 100 },
        blue: { image: 'blue 100x100', w: 100, h: 100, anchor: [0.5, 0] },
        piece: { image: 'red+blue 200x100', rect: [100, 0, 100, 100], w: 100, h: 100 },
        panel: { image: 'blue 40x40', w: 40, h: 40, slice: [10, 10, 10, 10] },
      },
    },
  });
  await assets.load('a');
});
async function show(...nodes: Node[]): Promise<void> {
  for (const one of nodes) app.screen.addChild(one);
  app.frame(0.016);
  host.picture();
  await assets.settled();
  app.frame(0.016);
}

test('a sprite takes size and anchor of its picture unless they are given', () => {
  const sizes = (made: Node) => ({
    width: made.width,
    height: made.height,
    anchorX: made.anchorX,
    anchorY: made.anchorY,
  });
  expect(sizes(sprite('s', 'a/blue'))).toEqual({ width: 100, height: 100, anchorX: 0.5, anchorY: 0 });
  expect(sizes(sprite('s', 'a/red', { w: 100, anchor: 0 }))).toEqual({
    width: 100,
    height: 50,
    anchorX: 0,
    anchorY: 0,
  });
  expect(sizes(sprite('s', 'a/panel', { w: 300 }))).toEqual({ width: 300, height: 40, anchorX: 0.5, anchorY: 0.5 });
  const changing = sprite('s', 'a/red');
  changing.get(Sprite).picture = 'a/blue';
  expect(sizes(changing)).toEqual({ width: 100, height: 100, anchorX: 0.5, anchorY: 0 });
  const kept = sprite('s', 'a/red', { w: 70, h: 70 });
  kept.get(Sprite).picture = 'a/blue';
  expect([kept.width, kept.height]).toEqual([70, 70]);
  changing.setSize(33, 44);
  expect(clone(changing).width).toBe(33);
  expect(clone(changing).get(Sprite).picture).toBe('a/blue');
});

test('sprites draw: colour, fill, grey, missing picture, switched off with its children showing', async () => {
  const child = sprite('child', 'a/blue', { x: 200, y: 200 });
  const full = sprite('s', 'a/red', { y: 200 }, [child]);
  const half = sprite('half', 'a/red', { fill: { from: 'right', range: 0.5 } });
  const grey = sprite('grey', 'a/red', { y: -200, grey: true });
  await show(full, half, grey);
  expect([colorAt(host, 0, 200), colorAt(host, -60, 0), colorAt(host, 60, 0), colorAt(host, 0, -200)]).toEqual([
    RED,
    BLACK,
    RED,
    '122,122,131',
  ]);
  full.get(Sprite).enabled = false;
  half.get(Sprite).picture = 'a/none';
  app.frame(0.016);
  expect([colorAt(host, 0, 200), colorAt(host, 200, 420), colorAt(host, 60, 0)]).toEqual([BLACK, BLUE, BLACK]);
});

test('a hidden node is not drawn, a pale one is pale with all below it', async () => {
  const pale = node('pale', { y: -200, opacity: 51 }, [sprite('s', 'a/red')]);
  const hidden = sprite('hidden', 'a/red', { y: 200 });
  await show(pale, hidden);
  hidden.active = false;
  app.frame(0.016);
  expect([colorAt(host, 0, -200), colorAt(host, 0, 200)]).toEqual(['51,0,0', BLACK]);
});

test('of a file with several pictures a sprite shows its own, in colour and in grey', async () => {
  await show(sprite('s', 'a/piece', { y: 200 }), sprite('grey', 'a/piece', { y: -200, grey: true }));
  expect([colorAt(host, 0, 200), colorAt(host, 0, -200)]).toEqual([BLUE, '89,89,98']);
});

test('a picture from an address leaves the old one until it is there, and is freed with its last sprite', async () => {
  const shown = sprite('s', 'a/red', { w: 100, h: 100 });
  await show(shown);
  const before = imageCount();
  const photo = shown.get(Sprite);
  photo.url = 'https://nowhere/x.png';
  await assets.settled();
  expect(colorAt(host, 0, 0)).toBe(RED);
  photo.url = 'lime 30x30';
  await assets.settled();
  expect(colorAt(host, 0, 0)).toBe('0,255,0');
  expect(imageCount()).toBe(before + 1);
  photo.picture = 'a/red';
  expect(colorAt(host, 0, 0)).toBe(RED);
  expect(imageCount()).toBe(before);
});

test('masks cut to a rectangle and to what is painted', async () => {
  const cover = () => sprite('cover', 'a/red', { w: 300, h: 300 });
  const paint = new PaintedMask();
  const rect = new RectMask();
  const cut = node('rect', { y: 400, w: 100, h: 100, use: [rect] }, [cover()]);
  await show(cut, node('ticket', { y: -400, w: 300, h: 300, use: [paint] }, [cover()]));
  paint.circle(100, 0, 30);
  const points = [
    [0, 400],
    [100, 400],
    [0, -400],
    [100, -400],
  ];
  const colors = () => points.map(([x, y]) => colorAt(host, x, y));
  expect(colors()).toEqual([RED, BLACK, RED, BLACK]);
  expect(paint.share()).toBeCloseTo((Math.PI * 900) / 90000, 2);
  rect.enabled = false;
  paint.fill();
  expect(colors()[1]).toBe(RED);
  expect(colors()[2]).toBe(BLACK);
  expect(paint.share()).toBe(1);
  paint.clear();
  expect(colors()[3]).toBe(RED);
  expect(paint.share()).toBe(0);
});

test('a label sizes its node at once and grows from its place', () => {
  const made = label('n', 8, { size: 20, align: 'left' });
  const text = made.get(Label);
  const one = made.width;
  text.text = 8888;
  expect(text.text).toBe('8888');
  expect(made.width / one).toBe(4);
  expect(made.anchorX).toBe(0);
  text.style = { ...text.style, shrink: one * 2 };
  expect(made.width).toBeCloseTo(one * 2);
  const boxed = label('n', '一二三四', { size: 20, w: 50, wrap: 50 });
  expect(boxed.width).toBe(50);
  expect(boxed.height).toBe(52);
  expect(boxed.get(Label).lines).toHaveLength(2);
  expect(clone(boxed).get(Label).text).toBe('一二三四');
});

test('a text that changes keeps its size after the window got smaller', async () => {
  host.resize(1500, 2668);
  const text = label('text', '田', { size: 300, stroke: 0xffffff, strokeWidth: 60 });
  await show(text);
  host.resize(100, 178);
  text.get(Label).text = '由';
  await show();
  expect(colorAt(host, 150, 0)).toBe('255,255,255');
});

test('a label in coloured light shows its new text', async () => {
  const text = label('text', '田', { size: 300 });
  text.light = 0xff0000;
  await show(text);
  const before = colorAt(host, 0, 0);
  text.get(Label).text = '.';
  await show();
  expect(before).toBe(RED);
  expect(colorAt(host, 0, 0)).toBe(BLACK);
});

test('particles: a burst at each showing, an end for each, and a trail that stays behind', async () => {
  const made = particles('p', { burst: 3, rate: 10, life: 0.5, speed: 0, size: 40, trail: true });
  const sparks = made.get(Particles);
  await show(made);
  expect(sparks.count).toBe(3);
  made.x = 200;
  app.frame(0.05);
  expect([colorAt(host, 0, 0), colorAt(host, 200, 0)]).toEqual(['255,255,255', BLACK]);
  sparks.emitting = false;
  for (let i = 0; i < 12; i++) app.frame(0.05);
  expect(sparks.count).toBe(0);
  sparks.emitting = true;
  made.active = false;
  made.active = true;
  expect(sparks.count).toBe(3);
});

test('particles that are set off later fetch a picture that was given back, and come once', async () => {
  const made = particles('p', { picture: 'a/red', rate: 60, emitting: false });
  const sparks = made.get(Particles);
  await show(made);
  freeImage('red 200x100');
  sparks.emitting = true;
  app.frame(0.05);
  await assets.settled();
  app.frame(0.05);
  expect(sparks.count).toBeGreaterThan(0);
  sparks.emitting = false;
  sparks.restart();
  made.active = false;
  made.active = true;
  expect(sparks.emitting).toBe(false);
  expect(sparks.count).toBe(0);
});

test('particles emitted for some seconds end that long after the last call', async () => {
  const made = particles('p', { rate: 60, emitting: false });
  const sparks = made.get(Particles);
  await show(made);
  sparks.emitFor(0.2);
  app.frame(0.15);
  sparks.emitFor(0.2);
  app.frame(0.15);
  expect(sparks.emitting).toBe(true);
  app.frame(0.1);
  expect(sparks.emitting).toBe(false);
});

test('a snapshot outlives what it shows, and of neither anything stays in the renderer', async () => {
  const { batch } = app.renderer!.renderPipes as unknown as { batch: { _batchersByInstructionSet: object } };
  const counts: number[] = [];
  for (let round = 0; round < 3; round++) {
    const shown = node('shown', {}, [sprite('s', 'a/red')]);
    await show(shown);
    const snapshot = node('snapshot', { use: [new Snapshot(shown)] });
    shown.destroy();
    await show(snapshot);
    expect(colorAt(host, 0, 0)).toBe(RED);
    snapshot.destroy();
    counts.push(Object.keys(batch._batchersByInstructionSet).length);
  }
  expect(counts).toEqual([counts[0], counts[0], counts[0]]);
});
