import { mask, type Node, node, sprite } from '#engine';
import { Traffic } from '../hall/Traffic.ts';
import { place } from './place.ts';

const WINDOW = { x: 376, y: 580, w: 306, h: 220 };
/** Height of the wheels relative to the window's middle, size and direction of the cars. */
const LANES = [
  { y: -74, scale: 0.62, direction: 1 },
  { y: -96, scale: 0.8, direction: -1 },
];

/** The road behind the window, which has the same place in every hall. */
export function street(): Node {
  const lanes = LANES.map(({ y, scale, direction }) =>
    node('lane', { y, scale, use: [new Traffic().set({ direction, reach: (WINDOW.w / 2 + 70) / scale })] }, [
      sprite('passer', null, { active: false, scale: [-direction, 1] }),
    ]),
  );
  const { w, h } = WINDOW;
  return node('street', {}, [mask('window', { ...place(WINDOW.x, WINDOW.y), w, h }, lanes)]);
}
