// Effects for rewards: turning rays, confetti and glitter.
import {
  BlockInput,
  gameClock,
  type Node,
  node,
  type ParticleOptions,
  Particles,
  particles,
  sprite,
  tween,
} from '#engine';
import type { NodeOptions } from './style.ts';

/** A darker mask, for the root of popups that appear over another popup. */
export function nightMask(): Node {
  const dark = { w: 1450, h: 2100, color: 0x0d0820 };
  return sprite('mask', 'resources/texture/singleColor', { ...dark, z: -1, use: [new BlockInput()] }, [
    sprite('deeper', 'resources/texture/singleColor', dark),
    sprite('deepest', 'resources/texture/singleColor', dark),
  ]);
}

const LIGHT = 'communal2/texture/light';

/** Rays that turn round a soft glow; 640 wide at scale 1. */
export function rays(name: string, options: NodeOptions = {}): Node {
  const { color = 0xffe9a8, ...place } = options;
  const beams = sprite('beams', `${LIGHT}/rays`, { color, opacity: 190 });
  tween(beams, { clock: 'always' }).by(14, { angle: -360 }, 'linear').forever().start();
  return node(name, { w: 640, h: 640, ...place }, [
    sprite('soft', `${LIGHT}/soft`, { w: 560, h: 560, color, opacity: 200 }),
    beams,
  ]);
}

/** Adds particles that burst once, and removes their node afterwards. */
export function addBurst(over: Node, burst: Node): void {
  over.addChild(burst);
  const longest = Math.max(...[burst.get(Particles).settings.life].flat());
  gameClock.after(longest + 0.3, () => burst.destroy());
}
/** One burst of paper at each showing; it flies up and comes down. */
export const confetti = (name: string, options: ParticleOptions & { count?: number } = {}): Node => {
  const { count = 70, ...place } = options;
  return particles(name, {
    pictures: [1, 2, 3].map((kind) => `communal2/texture/confetti/${kind}`),
    burst: count,
    life: [1.6, 3],
    speed: [500, 1150],
    direction: 90,
    spread: 110,
    gravity: -950,
    size: [16, 30],
    spin: [-260, 260],
    colors: [0xff6b6b, 0xffc83d, 0x4fc26b, 0x4aa8f0, 0xb678e6, 0xff9ad0],
    ...place,
  });
};
/** Small lights that come and go all over the node's box. */
export const twinkle = (name: string, options: NodeOptions & { rate?: number } = {}): Node =>
  particles(name, {
    pictures: [`${LIGHT}/glitter`],
    rate: 7,
    life: [0.5, 1],
    speed: [0, 12],
    everywhere: true,
    size: [14, 44],
    grow: 0.3,
    colors: [0xffffff, 0xfff0b0],
    ...options,
  });
