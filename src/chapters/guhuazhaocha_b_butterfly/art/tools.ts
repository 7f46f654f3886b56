// Tools that the icon set lacks, for the list of pictures.
import { figure, headshot } from '#art/figures/figure';
import { icon } from '#art/icons';
import {
  type Art,
  at,
  both,
  box,
  flat,
  line,
  mirrored,
  outline,
  oval,
  raised,
  rect,
  ring,
  shape,
  times,
} from '#art/paint';

export const pump = (): Art => [
  box(-16, -30, 32, 84, '#ff8a3c', { r: 10 }),
  line('M0 -34V-62', '#8f97ac', 9),
  box(-38, -74, 76, 16, '#3f4560', { r: 8 }),
  box(-34, 48, 68, 14, '#3f4560', { r: 7 }),
  line('M16 36C60 40 66 0 50 -16', '#5a5f7a', 8),
  shape(oval(48, -24, 13), '#ff5f7e', { depth: 5 }),
];
export const barber = (): Art =>
  headshot(
    figure({
      man: true,
      build: 'man',
      slant: 6,
      wear: { hair: { style: 'spiky', color: '#ffb03d' }, shades: {}, shirt: { color: '#3a3550' } },
    }),
    120,
  );
export const matches = (): Art => [
  at(-4, -22, line('M0 24V-34', '#e8c48a', 9), { rotate: 16 }),
  at(14, -62, shape(oval(0, 0, 9, 11), '#e8453c', { depth: 4 })),
  box(-60, -16, 120, 66, '#ffc83d', { r: 10 }),
  flat(rect(-50, 26, 100, 14, 4), '#7a4a3a'),
  at(0, 6, icon('fire', 34)),
];
export const hood = (): Art => [
  box(-22, -66, 44, 50, '#aab4cc', { r: 6 }),
  shape(outline('-28,-22! 28,-22! 68,24! 68,44! -68,44! -68,24!'), '#c9d2e6', { depth: 10, shine: 0.9 }),
  both(shape(oval(28, 40, 20, 8), '#4a5270', { depth: 4 })),
  both(line('M28 56q8 8 0 16q-8 8 0 16', '#ffffff', 5, 0.8)),
];
export const rollingPin = (): Art =>
  at(0, 0, [box(-72, -9, 144, 18, '#a8602e', { r: 9 }), box(-46, -20, 92, 40, '#e8b070', { r: 14 })], { rotate: -32 });
export const dogPlaster = (): Art => [
  at(0, 0, box(-50, -50, 100, 100, '#f4dcb4', { r: 20 }), { rotate: 12 }),
  at(0, 0, icon('paw-prints', 62), { rotate: 12 }),
];
export const washer = (): Art => [
  box(-56, -64, 112, 128, '#f2f5fc', { r: 16 }),
  shape(oval(0, 10, 40), '#aab8d8', { depth: 6 }),
  shape(oval(0, 10, 31), '#7fd0f5', { depth: 6, shine: 1 }),
  line('M-22 14q11 -10 22 0t22 0', '#ffffff', 6, 0.9),
  flat(oval(-36, -46, 7), '#ff6b5e'),
  flat(rect(-10, -51, 48, 10, 5), '#c9d2e6'),
];
export const fan = (): Art => [
  box(-9, 20, 18, 46, '#8f97ac', { r: 6 }),
  box(-38, 56, 76, 14, '#5a6a9a', { r: 7 }),
  shape(oval(0, -14, 54), '#dff2ff', { depth: 6 }),
  at(0, -14, ring(3, shape(outline('0,0 -20,-20 -12,-44 10,-42 16,-18'), '#5ab0f0', { depth: 4 }))),
  line(oval(0, -14, 52), '#4f7fc0', 6),
  shape(oval(0, -14, 10), '#ffc83d', { depth: 4 }),
];

/** A pair of wings behind the back. */
export const wings = (color: string, second: string, torn = false): Art =>
  both([
    shape(outline('4,-40 30,-96 84,-128 112,-104 104,-62 70,-34 30,-26'), color, {
      depth: 9,
      over: [
        flat(oval(82, -92, 14), second),
        flat(oval(58, -64, 9), second),
        torn && flat(outline('112,-104! 78,-84! 104,-62!'), '#8fc0a0'),
      ],
    }),
    shape(outline('6,-28 50,-26 84,-4 80,34 52,44 26,20'), color, { depth: 8, over: flat(oval(60, 12, 13), second) }),
  ]);
export const chickenWings = (): Art =>
  both(
    at(
      46,
      -50,
      [
        shape(mirrored('0,-34 26,-26 30,6 14,34 0,40'), '#d8883c', { depth: 9 }),
        times(3, (i) => line(`M-12 ${-14 + i * 14}h18`, '#8a4a1f', 4, 0.6)),
      ],
      { rotate: 60 },
    ),
  );

const beam = (x: number) => flat(outline(`-34,0! 34,0! ${x + 110},640! ${x - 110},640!`), '#fff2a8', 0.6);
/** From the sun's three places; the middle one falls on her. */
export const beams = { left: beam(-60), middle: beam(0), right: beam(80) };
export const parachute = (): Art => [
  line('M-76 -190L-40 -100M76 -190L40 -100M0 -190V-100', '#8a6a5a', 4),
  shape(outline('-92,-186! -84,-250 0,-290 84,-250 92,-186! 62,-202 30,-186! 0,-202 -30,-186! -62,-202'), '#ff7f6b', {
    depth: 12,
  }),
  flat(outline('-30,-186! -26,-262 0,-286 26,-262 30,-186! 0,-202'), '#fff3e0', 0.9),
  at(0, -56, raised(icon('package', 130))),
];
