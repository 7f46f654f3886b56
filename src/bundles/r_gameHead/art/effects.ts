// A gift arrives: it fills the screen for a moment, and she sees it at "attack".
import { grow } from '#art/figures/clips';
import { puppet } from '#art/figures/props';
import { chocolate, heart, perfume, roses } from '#art/gifts';
import { icon } from '#art/icons';
import { type Art, at, clear, fade, flat, oval, polygon, ring } from '#art/paint';
import { glitter } from '#art/signs';
import { type Clip, type Skeleton, skeleton } from '#pictures/list';

const beams = ring(
  12,
  flat(polygon(0, 0, -28, -330, 28, -330), fade('down', clear('#fff3c0', 0), clear('#ffe27a', 0.75))),
);
const around = (art: Art, far: number) => ring(7, at(0, -far, art));

/** It bursts open in the middle, with a wreath of small things. */
const present = (art: Art, small: Art): Skeleton =>
  skeleton(
    () =>
      puppet({
        rays: { art: beams },
        wreath: { art: around(small, 210) },
        gift: { art: at(0, 0, art, { scale: 3 }) },
        spark: { art: [at(-150, -120, glitter(70)), at(160, -70, glitter(54)), at(-110, 130, glitter(46))] },
      }),
    {
      go: {
        time: 1.7,
        bones: {
          rays: { ...grow(0, 0, 0.25, 0, 0.5, 1.1, 1.4, 1, 1.7, 0), rotation: [0, 0, 1.7, 60] },
          wreath: { ...grow(0, 0, 0.35, 0, 0.65, 1.1, 1.4, 1.3, 1.7, 1.8), rotation: [0, -40, 1.7, 50] },
          gift: { ...grow(0, 0, 0.3, 1.3, 0.45, 0.92, 0.6, 1, 1.4, 1.05, 1.7, 0), rotation: [0, -30, 0.45, 8, 0.7, 0] },
          spark: grow(0, 0, 0.5, 0, 0.75, 1.2, 1, 0.7, 1.3, 1.2, 1.6, 0),
        },
        slots: { wreath: { alpha: [0, 1, 1.4, 1, 1.7, 0] } },
        events: [[1, 'attack']],
      },
    },
    { idle: '' },
  );

/** It crosses the screen and leaves a trail. */
const flight = (art: Art, trail: Art, move: NonNullable<Clip['bones']>[string]): Skeleton =>
  skeleton(
    () => puppet({ craft: { art: [] }, trail: { art: trail, on: 'craft' }, body: { art, on: 'craft' } }),
    {
      go: {
        time: 2,
        bones: { craft: move, trail: { scaleY: [0, 0.9, 0.1, 1.1, 0.2, 0.9, 0.3, 1.1, 0.4, 0.9, 2, 1.2] } },
        events: [[1.2, 'attack']],
      },
    },
    { idle: '' },
  );
const puff = (x: number, y: number, r: number) => flat(oval(x, y, r), '#ffffff', 0.85);

const burst = (color: string) => [
  ring(14, flat(polygon(-4, -40, 4, -40, 7, -150, 0, -166, -7, -150), color)),
  ring(14, at(0, 0, flat(oval(0, -84, 6), '#ffffff'), { rotate: 13 })),
];
/** Five bursts in the sky, one after the other, and a wheel of the fair. */
function fireworks(): Skeleton {
  const places: [string, number, number, string][] = [
    ['one', -220, -330, '#ff6b8a'],
    ['two', 210, -390, '#ffd23d'],
    ['three', -10, -480, '#6fd0ff'],
    ['four', -240, -40, '#8fe07a'],
    ['five', 240, -80, '#c58aff'],
  ];
  const each = <T>(make: (at: number) => T) =>
    Object.fromEntries(places.map(([name], i) => [name, make(0.2 + i * 0.28)]));
  return skeleton(
    () =>
      puppet({
        ...Object.fromEntries(places.map(([name, x, y, color]) => [name, { art: burst(color), x, y }])),
        wheel: {
          art: [
            at(0, 0, icon('ferris-wheel', 380)),
            at(-170, 90, icon('party-popper', 130)),
            at(170, 90, icon('balloon', 150)),
          ],
        },
      }),
    {
      go: {
        time: 2.4,
        bones: {
          ...each((t) => ({ ...grow(0, 0, t, 0, t + 0.3, 1.1, t + 0.8, 1.35), y: [t, 0, t + 0.8, 36] })),
          wheel: { ...grow(0, 0, 0.1, 0, 0.4, 1.15, 0.55, 1, 2, 1.04, 2.4, 0), y: [0, 200, 0.4, 0] },
        },
        slots: each((t) => ({ alpha: [0, 0, t, 1, t + 0.45, 1, t + 0.8, 0] })),
        events: [[1.6, 'attack']],
      },
    },
    { idle: '' },
  );
}

export const EFFECTS: Record<number, Skeleton> = {
  1: present(roses(), icon('rosette', 60)),
  2: present(chocolate(), heart(54, '#ff5f7e')),
  3: present(perfume(), icon('bubbles', 66)),
  4: flight(
    at(0, 0, icon('airplane', 330)),
    [puff(-150, 130, 30), puff(-200, 176, 38), puff(-262, 226, 46), puff(-330, 280, 54)],
    {
      x: [0, -640, 0.9, -10, 1.2, 30, 2, 720],
      y: [0, 520, 0.9, -60, 1.2, -100, 2, -760],
      ...grow(0, 0.7, 1, 1.1, 2, 1.3),
    },
  ),
  5: flight(
    at(0, 0, icon('rocket', 330), { rotate: -45 }),
    [at(0, 230, icon('fire', 170), { rotate: 180 }), puff(-34, 330, 44), puff(40, 350, 50), puff(0, 410, 60)],
    { y: [0, 1100, 0.8, 120, 1.2, 60, 2, -1300], x: [0, 0, 0.85, -6, 0.95, 6, 1.05, -6, 1.15, 6, 1.25, 0] },
  ),
  6: fireworks(),
};
