// The hero's special move: a washing machine that comes down from the sky.
import { foam, jet } from '#art/carwash';
import { type PuppetPart, puppet } from '#art/figures/props';
import { icon } from '#art/icons';
import { at, box, fade, flat, GOLD, line, oval, rect, ring, shape } from '#art/paint';
import type { Clip } from '#pictures/list';

const drum: PuppetPart = {
  y: 22,
  art: [
    flat(oval(0, 0, 84), fade('corner', '#bff0ff', '#4fb4ff', '#2f6fd0')),
    ring(3, line('M0 -16Q40 -40 20 -74', '#ffffff', 11, 0.7)),
    at(-30, 34, foam(60)),
    at(36, -22, foam(44)),
  ],
};
export const machine = () =>
  puppet({
    rays: { y: 10, art: ring(12, flat('M-16 -180L0 -250L16 -180Z', '#fff0a8', 0.9)) },
    body: {
      art: [
        box(-138, -160, 276, 310, '#ffffff', { r: 34, depth: 18 }),
        box(-112, -138, 224, 50, '#4cc3e8', { r: 16, depth: 7 }),
        [-78, -38].map((x) => at(x, -113, shape(oval(0, 0, 13), GOLD, { depth: 5 }))),
        flat(rect(0, -126, 92, 26, 8), '#17365c'),
        line('M10 -113h14l8 -8l10 16l8 -8h30', '#6bf0b0', 5),
        shape(oval(0, 22, 108), '#cfdcee', { depth: 12 }),
        at(0, -196, icon('crown', 92)),
      ],
    },
    drum: { ...drum, on: 'body' },
    glass: {
      on: 'body',
      y: 22,
      art: [line(oval(0, 0, 88), '#ffffff', 12), line('M-56 -34Q-40 -62 -8 -68', '#ffffff', 12, 0.85)],
    },
    jet: { on: 'body', x: 60, y: 30, art: at(0, 0, jet(620, 110), { rotate: 96 }) },
  });
const spin = (time: number, turns: number) => ({ rotation: [0, 0, time, 360 * turns] });
const shake = (time: number, by: number) => ({
  rotation: [0, -by, time / 4, by, time / 2, -by, (time * 3) / 4, by, time, -by],
});
const dry: Clip['slots'] = { jet: { alpha: [0, 0] } };
export const MACHINE: Record<string, Clip> = {
  appear: {
    time: 1,
    bones: {
      body: {
        y: [0, -900, 0.5, 20, 0.62, -20, 0.8, 0],
        scaleY: [0, 1.1, 0.46, 1.1, 0.56, 0.86, 0.8, 1],
        scaleX: [0, 0.95, 0.46, 0.95, 0.56, 1.1, 0.8, 1],
      },
      rays: { scaleX: [0, 0, 0.5, 0, 0.8, 1.2, 1, 1], scaleY: [0, 0, 0.5, 0, 0.8, 1.2, 1, 1] },
    },
    slots: dry,
  },
  idle: {
    time: 0.6,
    loop: true,
    bones: { drum: spin(0.6, 1), body: shake(0.6, 2), rays: spin(0.6, 0.083) },
    slots: dry,
  },
  go: {
    time: 3,
    loop: true,
    bones: {
      drum: spin(3, 9),
      body: { rotation: Array.from({ length: 31 }, (_, i) => [i / 10, i % 2 ? 5 : -5]).flat() },
      jet: { scaleX: [0, 0, 0.85, 0, 1.1, 1], scaleY: [0, 0, 0.85, 0, 1.1, 1] },
    },
    slots: { jet: { alpha: [0, 0, 0.85, 0, 0.9, 1, 2.4, 1, 2.6, 0] } },
  },
};
