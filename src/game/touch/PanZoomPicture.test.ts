import { beforeEach, expect, test } from 'vitest';
import { app, input, node } from '#engine';
import { down, drag, frames, move, openGame } from '#engine/input/testTouches';
import { PanZoomPicture } from './PanZoomPicture.ts';

class Scene extends PanZoomPicture {
  protected override smallest = 0.35;
  protected override movableFrom = 0.4;
  protected override fitsWidth = true;
}

beforeEach(async () => {
  await openGame();
});
/** In a window as large as the screen. */
function shown<T extends PanZoomPicture>(picture: T, w: number, h = 2000): T {
  const own = node('picture', { w, h, use: [picture] });
  app.scene.addChild(node('window', { x: 375, y: 667, w: 750, h: 1334 }, [own]));
  frames();
  return picture;
}
/** Two fingers, `apart` from each other, of which one goes by `dx`. */
function pinch(picture: PanZoomPicture, apart: number, dx: number): void {
  const location = { x: 300 + apart, y: 600 };
  const first = { id: 0, location, startLocation: location, delta: { x: dx, y: 0 } };
  const second = { ...first, id: 1, location: { x: 300, y: 600 }, delta: { x: 0, y: 0 } };
  picture.move({ touches: [first, second] } as never);
}
const wheel = (picture: PanZoomPicture, amount: number) => picture.mousewheel({ amount } as never);

test('a larger picture always covers its window, a smaller one stays inside', () => {
  const large = shown(new PanZoomPicture(), 1500);
  drag({ x: 300, y: 600 }, { x: 400, y: 600 });
  expect(large.node.x).toBeCloseTo(70);
  expect(large.delta).toBeCloseTo(100);
  large.setResictPos(-2000, 2000);
  expect(large.node.position).toEqual({ x: -375, y: 333 });
  large.node.scale = 0.4;
  large.setResictPos(-2000, 0);
  expect(large.node.x).toBe(-75);
});

test('fingers and the wheel zoom within limits', () => {
  const picture = shown(new PanZoomPicture(), 1500);
  pinch(picture, 200, 80);
  expect(picture.node.scale).toBeCloseTo(1.1);
  pinch(picture, 0, 80);
  expect(picture.node.scale).toBeCloseTo(1.1);
  pinch(picture, 10, 400);
  expect(picture.node.scale).toBe(4);
  expect(picture.curr_Scale).toBeCloseTo(12.1);
  pinch(picture, 10, -39);
  expect(picture.node.scale).toBe(0.2);
  wheel(picture, -100);
  expect(picture.node.scale).toBe(0.5);
  wheel(picture, 100);
  expect(picture.node.scale).toBeCloseTo(0.6);
});

test('a scene never gets narrower than the design, and is centred at that width', () => {
  const scene = shown(new Scene(), 1500);
  scene.node.setPosition(100, 0);
  pinch(scene, 10, -36);
  expect(scene.node.scale).toBe(0.5);
  expect(scene.node.x).toBe(0);
  drag({ x: 300, y: 600 }, { x: 400, y: 600 });
  expect(scene.node.x).toBe(0);
  expect(scene.IsCanMoveX).toBe(false);
  scene.set({ IsHadScaleMax: true, sfbl: 0.8 });
  pinch(scene, 10, -1);
  expect(scene.node.scale).toBe(0.8);
  drag({ x: 300, y: 600 }, { x: 310, y: 600 });
  expect(scene.node.x).toBeCloseTo(7);
  expect(scene.IsCanMoveX).toBe(true);
});

test('a scene that can only be zoomed is whole again once the fingers leave', () => {
  const scene = shown(new Scene(), 1500);
  scene.fill();
  pinch(scene, 10, 400);
  expect(scene.node.scale).toBe(4);
  drag({ x: 300, y: 600 }, { x: 310, y: 600 });
  frames(20);
  expect(scene.node.scale).toBeCloseTo(0.5);
});

test('a locked picture ignores fingers and wheel', () => {
  const picture = shown(new PanZoomPicture(), 1500);
  picture.IsCanMove = picture.IsCanSuoFang = false;
  drag({ x: 300, y: 600 }, { x: 400, y: 600 });
  pinch(picture, 200, 80);
  wheel(picture, 100);
  expect(picture.node.x).toBe(0);
  expect(picture.node.scale).toBe(1);
});

test('a picture that was hidden is moved and zoomed as before', () => {
  const { node: own } = shown(new PanZoomPicture(), 1500);
  own.active = false;
  own.active = true;
  drag({ x: 300, y: 600 }, { x: 400, y: 600 });
  expect(own.x).toBeCloseTo(70);
  input.wheel({ id: 0, x: 300, y: 600 }, -100);
  expect(own.scale).toBeCloseTo(1.1);
  down(300, 600, 0);
  down(400, 600, 1);
  move(500, 600, 1);
  expect(own.scale).toBeGreaterThan(1.2);
});
