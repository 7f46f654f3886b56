import { beforeEach, expect, test } from 'vitest';
import { added, emptyScene, frames } from '../motion/stage.fixture.ts';
import { tween } from '../motion/Tween.ts';
import { app } from '../scene/app.ts';
import { node } from '../scene/build.ts';
import type { Node } from '../scene/Node.ts';
import type { Collider } from './Collider.ts';
import { BoxCollider, ChainCollider, CircleCollider, PolygonCollider } from './colliders.ts';
import { physics } from './physics.ts';
import { RigidBody } from './RigidBody.ts';

const body = (fields: Partial<RigidBody> = {}) => new RigidBody().set(fields);
const box = (fields: Partial<BoxCollider> = {}) => new BoxCollider().set(fields);
const circle = (radius: number, fields: Partial<CircleCollider> = {}) =>
  new CircleCollider().set({ radius, ...fields });

const floor = (y = 0, parent = app.scene) =>
  parent.addChild(node('floor', { y, w: 600, h: 20, use: [body({ type: 'static' }), box()] }));
const ball = (x: number, y: number, fields: Partial<RigidBody> = {}, parent = app.scene) =>
  parent.addChild(node('ball', { x, y, use: [body(fields), circle(20)] }));
/** The names of what a node began and ended to touch. */
function touches(of: Node) {
  const heard: string[] = [];
  of.on('contact-begin', (_, own: Collider, other: Collider) => heard.push(`${own.node.name}+${other.node.name}`));
  of.on('contact-end', (_, own: Collider, other: Collider) => heard.push(`${own.node.name}-${other.node.name}`));
  return heard;
}

beforeEach(emptyScene);

test('falls by the gravity, rests on the floor, and wakes when the floor moves or goes', () => {
  const ground = floor();
  const stone = ball(0, 530);
  const heard = touches(stone);
  frames(0.5);
  expect(stone.y).toBeGreaterThan(530 - 130);
  expect(stone.y).toBeLessThan(530 - 120);
  frames(4);
  expect(stone.y).toBeCloseTo(30, 0);
  expect(heard).toEqual(['ball+floor']);
  ground.y = -200;
  frames(3);
  expect(stone.y).toBeCloseTo(-170, 0);
  ground.destroy();
  frames(1);
  expect(stone.y).toBeLessThan(-300);
});

test('an outline that is replaced ends its contacts and begins new ones', () => {
  const ground = floor();
  const heard = touches(ball(0, 40));
  frames(1);
  ground.get(BoxCollider).width = 400;
  frames(0.5);
  expect(heard).toEqual(['ball+floor', 'ball-floor', 'ball+floor']);
});

test('code wins: places, turns and scales written by code or a tween move the body', () => {
  floor();
  const stone = ball(0, 100, { velocity: { x: 0, y: 0 } });
  frames(2);
  tween(stone).to(0.5, { x: 100, y: 200, angle: 90 }).start();
  frames(0.5);
  expect(stone.x).toBe(100);
  expect(stone.y).toBe(200);
  expect(stone.angle).toBe(90);
  stone.scale = 2;
  frames(3);
  expect(stone.y).toBeCloseTo(50, 0);
  stone.scale = 0; // its shape leaves the world
  frames(1);
  expect(stone.y).toBeLessThan(-100);
});

test('bodies live in the world, whatever their parents do', () => {
  const board = added('board');
  board.setPosition(300, 500);
  board.scaleX = -0.5;
  board.scaleY = 0.5;
  board.angle = 90;
  floor(0);
  const stone = ball(-800, 0, {}, board); // 400 below or above the board's middle
  const start = stone.toWorld();
  frames(0.2);
  expect(stone.toWorld().x).toBeCloseTo(start.x);
  expect(stone.toWorld().y).toBeLessThan(start.y - 15);
  frames(5);
  expect(stone.toWorld().y).toBeCloseTo(20, 0);
});

test('an outline grows with its parent', () => {
  const board = added('board');
  floor(0, board);
  const besideFloor = () => physics.query({ x: 400, y: 0, width: 10, height: 2 });
  frames(0.1);
  expect(besideFloor()).toEqual([]);
  board.scale = 2;
  frames(0.1);
  expect(besideFloor()).toHaveLength(1);
});

test('a velocity set in a contact callback holds after the step', () => {
  floor();
  const stone = ball(0, 60, { gravityScale: 0, velocity: { x: 0, y: -500 }, fixedRotation: true });
  stone.on('contact-begin', () => {
    const own = stone.get(RigidBody);
    own.velocity = { x: 120, y: -own.velocity.y / 5 };
    expect(own.velocity.x).toBeCloseTo(120);
  });
  frames(0.5);
  expect(stone.get(RigidBody).velocity).toEqual({ x: expect.closeTo(120), y: expect.closeTo(100) });
});

test('becoming static ends the contacts and tells it', () => {
  floor();
  const melon = ball(0, 31);
  const heard = touches(melon);
  frames(1);
  const own = melon.get(RigidBody);
  melon.setPosition(0, 400);
  own.type = 'static';
  expect(own.type).toBe('static');
  expect(heard).toEqual(['ball+floor', 'ball-floor']);
  frames(1);
  expect(melon.y).toBe(400);
  own.type = 'dynamic';
  own.velocity = { x: 0, y: 200 };
  frames(0.1);
  expect(melon.y).toBeGreaterThan(405);
});

test('what a callback destroys, hides, adds or switches is settled after the step', () => {
  floor();
  const stones = [-200, -100, 100, 200].map((x) => ball(x, 40));
  const acts = [
    (one: Node) => one.destroy(),
    (one: Node) => void (one.active = false),
    (one: Node) => void (one.get(RigidBody).type = 'kinematic'),
    (one: Node) => void ball(one.x, 300),
  ];
  let told = 0;
  for (const [i, stone] of stones.entries())
    stone.once('contact-begin', () => {
      told++;
      acts[i](stone);
    });
  frames(3);
  expect(told).toBe(4);
  expect(stones[0].isValid).toBe(false);
  expect(stones[1].active).toBe(false);
  expect(stones[2].y).toBeGreaterThan(29);
  expect(app.scene.children.filter((one) => one.name === 'ball')).toHaveLength(4);
  stones[1].active = true;
  stones[1].y = 100;
  frames(0.1);
  expect(stones[1].y).toBeLessThan(100);
});

test('shapes of all kinds carry a ball; sensors let it through and tell it', () => {
  const arrow = [
    { x: -40, y: -40 },
    { x: 0, y: -10 },
    { x: 40, y: -40 },
    { x: 0, y: 40 },
  ];
  const line = [
    { x: -50, y: 0 },
    { x: 50, y: 0 },
  ];
  const cases: [Collider, number][] = [
    [box({ width: 80, height: 40 }), 40],
    [box({ width: 80, height: 40, offset: { x: 0, y: 15 } }), 55],
    [new PolygonCollider().set({ points: arrow }), 60],
    [new ChainCollider().set({ points: line }), 20],
  ];
  for (const [i, [collider, top]] of cases.entries()) {
    const x = i * 200;
    app.scene.addChild(node('base', { x, use: [body({ type: 'static' }), collider] }));
    const stone = ball(x, top + 5, { fixedRotation: true });
    frames(0.4);
    expect(Math.abs(stone.y - top), `shape ${i}`).toBeLessThan(1.5);
  }
  app.scene.addChild(node('zone', { x: -300, w: 50, h: 50, use: [body({ type: 'static' }), box({ sensor: true })] }));
  const falling = ball(-300, 100);
  const heard = touches(falling);
  frames(1);
  expect(heard).toEqual(['ball+zone', 'ball-zone']);
});

test('a size that code gives to a live node is final, others follow the scale', () => {
  const plank = app.scene.addChild(
    node('plank', { w: 100, h: 20, scale: 0.5, use: [body({ type: 'static' }), box()] }),
  );
  const widthOf = () => {
    let reach = 0;
    while (physics.query({ x: reach, y: -1, width: 1, height: 2 }).length) reach++;
    return reach * 2;
  };
  expect(widthOf()).toBeCloseTo(50, -1);
  const outline = plank.get(BoxCollider);
  outline.width = 80;
  expect(widthOf()).toBeCloseTo(80, -1);
  plank.scale = 1;
  expect(widthOf()).toBeCloseTo(160, -1);
});

test('a fast bullet stops at a thin wall, and merging parts hear of each other before they are solved', () => {
  app.scene.addChild(node('wall', { x: 500, w: 4, h: 400, use: [body({ type: 'static' }), box()] }));
  const shot = ball(0, 0, { bullet: true, gravityScale: 0, velocity: { x: 3500, y: 0 } });
  frames(1);
  expect(shot.x).toBeLessThan(500);
  floor(-1000);
  const parts = [ball(0, -970), ball(38, -970)];
  const heard: string[] = [];
  for (const [i, part] of parts.entries())
    part.on('contact-before', (_, __, other) => other.node.name === 'ball' && heard.push(`${i}`));
  frames(1 / 30);
  expect(heard.slice(0, 2).sort()).toEqual(['0', '1']);
});
