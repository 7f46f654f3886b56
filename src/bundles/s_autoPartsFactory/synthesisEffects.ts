import { ClipPlayer, clip, gameClock, type Node, type Point, type Prefab, particles, sprite, tween } from '#engine';
import { fromPool, Pool } from '#game/common/Pool';
import { addBurst } from '#game/kit/celebration';
import { bright } from '#game/kit/style';
import { art } from './places.ts';

export enum eSynthesisEffectPath {
  SynthesisEffect1,
  SynthesisEffect2,
}
export const SynthesisEffectNames = [
  's_autoPartsFactory/prefab/SynthesisEffect1',
  's_autoPartsFactory/prefab/SynthesisEffect2',
];
const LENGTH = 0.25;

const effect =
  (name: string, picture: string, size: number): Prefab =>
  () => {
    const flare = clip({
      length: LENGTH,
      tracks: {
        '': {
          scale: [0, size * 0.55, LENGTH, size],
          opacity: [0, 255, LENGTH * 0.5, 255, LENGTH, 0],
          angle: [0, 0, LENGTH, 40],
        },
      },
    });
    return sprite(name, art(picture), {
      use: [new ClipPlayer().set({ clips: { flare } })],
    });
  };
export const SynthesisEffect1 = effect('SynthesisEffect1', 'spark', 1.1);
export const SynthesisEffect2 = effect('SynthesisEffect2', 'blaze', 1.7);

/** A burst of light in the bin; over when the promise resolves. */
export async function flare(kind: eSynthesisEffectPath, bin: Node, { x, y }: Point): Promise<void> {
  const path = SynthesisEffectNames[kind];
  const light = await fromPool(path, bin);
  if (!light) return;
  light.setPosition(x, y);
  bin.addChild(light);
  light.get(ClipPlayer).play();
  await gameClock.wait(LENGTH);
  Pool.put(path, light);
}

/** The score of a merge rises from where it happened. */
export function showScore(bin: Node, { x, y }: Point, score: number): void {
  const text = bright('gain', `+${score}`, 'yellow', { x, y: y + 30, size: score < 500 ? 40 : 58, z: 1 });
  bin.addChild(text);
  tween(text)
    .to(0.5, { y: y + 110 }, 'quadOut')
    .to(0.25, { opacity: 0 })
    .call(() => text.destroy())
    .start();
}

/** Dust flies to both sides where a part comes down. */
export function dust(bin: Node, part: Node): void {
  const cloud = particles('dust', {
    x: part.x,
    y: part.y - part.height / 2,
    pictures: ['communal2/texture/light/soft'],
    colors: [0xdfe4ff],
    burst: 12,
    life: [0.25, 0.45],
    speed: [90, 300],
    direction: 90,
    spread: 165,
    gravity: -300,
    size: [26, 54],
    grow: 1.5,
  });
  addBurst(bin, cloud);
}
