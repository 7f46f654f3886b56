import { BoxShape, CircleShape, Vec2, World } from 'planck';
import { app, BoxCollider, CircleCollider, Node, node, physics, RigidBody } from '#engine';
import { ratio, time } from './compare.ts';

const METRE = 32;
const STEPS = 120;
const BALLS = Array.from({ length: 160 }, (_, i) => ({
  x: (i % 16) * 36 - 270 + (i % 7),
  y: 700 + 36 * Math.floor(i / 16),
}));
const BLOCKS = Array.from({ length: 110 }, (_, i) => ({ x: (i % 11) * 62 - 310, y: 62 * Math.floor(i / 11) }));

/** A heap of balls that falls on blocks, with our nodes and with the solver alone. */
export function fallingBalls(): number {
  const ours = () => {
    const scene = app.scene.addChild(new Node('heap'));
    for (const at of BALLS)
      scene.addChild(
        node('ball', { ...at, use: [new RigidBody(), Object.assign(new CircleCollider(), { radius: 17 })] }),
      );
    for (const at of BLOCKS)
      scene.addChild(
        node('block', {
          ...at,
          w: 60,
          h: 60,
          use: [Object.assign(new RigidBody(), { type: 'static' }), new BoxCollider()],
        }),
      );
    const taken = time(() => {
      for (let i = 0; i < STEPS; i++) physics.step();
    });
    scene.destroy();
    return taken;
  };
  const theirs = () => {
    const world = new World({ gravity: new Vec2(0, -1000 / METRE) });
    for (const { x, y } of BALLS)
      world
        .createBody({ type: 'dynamic', position: new Vec2(x / METRE, y / METRE) })
        .createFixture(new CircleShape(17 / METRE), { density: 1 });
    for (const { x, y } of BLOCKS)
      world
        .createBody({ position: new Vec2(x / METRE, y / METRE) })
        .createFixture(new BoxShape(30 / METRE, 30 / METRE), { density: 1 });
    return time(() => {
      for (let i = 0; i < STEPS; i++) world.step(1 / 60, 4, 4);
    });
  };
  return ratio(ours, theirs, 12);
}
