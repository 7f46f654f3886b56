import { BoxShape, CircleShape, Vec2, World } from 'planck';
import { app, Node, node } from '#engine';
import { BoxCollider, CircleCollider, physics, RigidBody } from '#engine/physics';
import { ratio, times } from './compare.ts';

const METRE = 32;
const STEPS = 90;
const BALLS = Array.from({ length: 160 }, (_, i) => ({
  x: (i % 16) * 36 - 270 + (i % 7),
  y: 700 + 36 * Math.floor(i / 16),
}));
const BLOCKS = Array.from({ length: 110 }, (_, i) => ({ x: (i % 11) * 62 - 310, y: 62 * Math.floor(i / 11) }));

/** Balls that fall on blocks, with the engine's nodes and with planck alone. */
export function fallingBalls(): number {
  const ours = () => {
    const scene = app.scene.addChild(new Node('heap'));
    for (const at of BALLS)
      scene.addChild(node('ball', { ...at, use: [new RigidBody(), new CircleCollider().set({ radius: 17 })] }));
    for (const at of BLOCKS)
      scene.addChild(
        node('block', {
          ...at,
          w: 60,
          h: 60,
          use: [new RigidBody().set({ type: 'static' }), new BoxCollider()],
        }),
      );
    const taken = times(STEPS, () => physics.step());
    scene.destroy();
    return taken;
  };
  // one world for all rounds, as in the game
  const world = new World({ gravity: new Vec2(0, -1000 / METRE) });
  const theirs = () => {
    const place = ({ x, y }: { x: number; y: number }) => new Vec2(x / METRE, y / METRE);
    const balls = BALLS.map((at) => world.createBody({ type: 'dynamic', position: place(at) }));
    for (const ball of balls) ball.createFixture(new CircleShape(17 / METRE), { density: 1 });
    const blocks = BLOCKS.map((at) => world.createBody({ position: place(at) }));
    for (const block of blocks) block.createFixture(new BoxShape(30 / METRE, 30 / METRE), { density: 1 });
    const taken = times(STEPS, () => world.step(1 / 60, 4, 4));
    for (const body of [...balls, ...blocks]) world.destroyBody(body);
    return taken;
  };
  return ratio(ours, theirs);
}
