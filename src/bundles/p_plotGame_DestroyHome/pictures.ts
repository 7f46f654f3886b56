import { puppet } from '#art/figures/props';
import { airConditioner } from '#art/furniture';
import { icon } from '#art/icons';
import { at, box, fade, flat, line, oval, shape } from '#art/paint';
import { scrawl } from '#art/ruins';
import { type Clip, pictures, piece, skeleton, standing } from '#pictures/list';
import { PHOTOS } from './art/photos.ts';

const board = () => [
  at(-20, 6, box(-34, -13, 68, 26, '#c98a50', { r: 5, depth: 6 }), { rotate: -24 }),
  at(24, 6, box(-32, -13, 64, 26, '#d89a5c', { r: 5, depth: 6 }), { rotate: 26 }),
  line('M-2 -22l6 12l-10 8l8 14', '#fff0d4', 5),
];
const sole = (x: number, y: number, turn: number) =>
  at(
    x,
    y,
    [
      flat(oval(0, -12, 15, 23), '#6a4a58'),
      flat(oval(0, 24, 11, 11), '#6a4a58'),
      line('M-9 -18H9M-9 -8H9', '#a98a96', 4),
    ],
    {
      rotate: turn,
    },
  );
const hole = () => [
  shape('M-46 34L-42 0L-48 -18L-24 -34L-8 -46L18 -40L40 -24L46 6L50 34Z', '#e9c9ad', { depth: 6 }),
  flat('M-36 34L-32 0L-22 -20L2 -34L26 -20L36 4L38 34Z', fade('down', '#2a1728', '#4b3340')),
  at(12, 26, icon('cheese-wedge', 34)),
];
/** A fallen, filming camera. */
const camera = () => [at(0, -34, icon('video-camera', 108), { rotate: -14 }), flat(oval(-34, -66, 6), '#ff3b3b')];

const orbit = (phase: number): NonNullable<Clip['bones']>[string] => {
  const keys = (value: (angle: number) => number) =>
    Array.from({ length: 9 }, (_, i) => [i * 0.15, value((i / 8 + phase) * Math.PI * 2)]).flat();
  return {
    x: keys((a) => Math.cos(a) * 74),
    y: keys((a) => Math.sin(a) * 20),
    scaleX: keys((a) => 1 + Math.sin(a) * 0.25),
  };
};
const stars = () =>
  puppet({
    ring: { art: line(oval(0, 0, 74, 20), '#fff0b0', 4, 0.8) },
    a: { art: icon('star', 40) },
    b: { art: icon('star', 34) },
    c: { art: icon('dizzy', 38) },
  });

export default pictures(
  {
    ...Object.fromEntries(Object.entries(PHOTOS).map(([name, photo]) => [`texture/manhua/${name}`, photo])),
    'texture/answer/1': piece(board),
    'texture/answer/2': piece(() => at(0, 8, scrawl(), { scale: 0.56 })),
    'texture/answer/3': piece(() => [sole(-20, 4, -16), sole(20, -6, -6)]),
    'texture/answer/4': piece(hole),
    'texture/answer/5': piece(() => icon('video-camera', 96)),
    'texture/lift': piece(() => [
      at(0, 20, airConditioner(), { scale: 0.56 }),
      line('M0 -8V-40M-16 -26L0 -42L16 -26', '#ffffff', 17),
      line('M0 -8V-40M-16 -26L0 -42L16 -26', '#43c156', 9),
    ]),
    'texture/camera': standing(camera),
    'texture/glass': piece(() => icon('magnifying-glass-tilted-left', 64)),
  },
  {
    'spine/yun': skeleton(stars, {
      idle: { time: 1.2, loop: true, bones: { a: orbit(0), b: orbit(0.34), c: orbit(0.67) } },
    }),
  },
);
