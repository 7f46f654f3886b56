import { type Node, particles } from '#engine';
import { addBurst } from './celebration.ts';

/** A short burst of stars over a node: something was bought or won there. */
export function sparkle(over: Node): void {
  const stars = particles('sparkle', {
    pictures: ['communal2/texture/light/star', 'communal2/texture/light/glitter'],
    burst: 16,
    life: [0.35, 0.7],
    speed: [140, 380],
    gravity: -500,
    size: [18, 38],
    grow: 0.4,
    spin: [-200, 200],
    colors: [0xffe27a, 0xffffff, 0xffb347],
  });
  addBurst(over, stars);
}
