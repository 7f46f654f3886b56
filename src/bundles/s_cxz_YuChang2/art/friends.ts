import type { Clip } from '#art/figures/clips';
import { puppet } from '#art/figures/props';
import { type IconName, icon } from '#art/icons';
import { type Art, at, clipped, flat, line, oval, rect } from '#art/paint';
import { FRIENDS } from '../places.ts';

/** How deep each one stands in the water. */
const WHO: [IconName, number][] = [
  ['octopus', 34],
  ['frog', 30],
  ['squid', 30],
  ['seal', 20],
];
const SIZE = 156;

const friend = ([name, deep]: [IconName, number]): Art => [
  flat(oval(0, 0, 92, 17), '#dff7ff', 0.85),
  clipped(rect(-110, -190, 220, 190), at(0, deep - SIZE / 2, icon(name, SIZE))),
  line('M-70 0Q0 14 70 0', '#ffffff', 7, 0.95),
];

/** Sea animals that bring a large catch. */
export const friends = () =>
  puppet(Object.fromEntries(FRIENDS.map(({ x, y }, i) => [`friend${i + 1}`, { art: friend(WHO[i]), x, y: -y }])));

const first = 0.25;
const step = 0.4;
const each = <T>(make: (at: number) => T): Record<string, T> =>
  Object.fromEntries(FRIENDS.map((_, i) => [`friend${i + 1}`, make(first + i * step)]));

export const COME: Clip = {
  time: 2.2,
  bones: each((t) => ({
    scaleY: [0, 0, t, 0, t + 0.16, 1.22, t + 0.28, 0.9, t + 0.4, 1],
    scaleX: [0, 0.7, t, 0.7, t + 0.16, 0.92, t + 0.28, 1.06, t + 0.4, 1],
  })),
  slots: each((t) => ({ alpha: [0, 0, t, 0, t + 0.04, 1] })),
  events: FRIENDS.map((_, i) => [first + i * step + 0.12, `cha${i + 1}`]),
};
