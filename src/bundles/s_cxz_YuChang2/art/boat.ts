import { CAST } from '#art/figures/cast';
import { figure } from '#art/figures/figure';
import { icon } from '#art/icons';
import { type Art, at, clipped, dark, fade, flat, light, line, oval, shape, times } from '#art/paint';

const WOOD = '#e0773f';
const TRIM = '#fff3dc';

/** What lies behind the people in it. (0, 0) of the boat is the middle of its waterline. */
export const stern = (): Art =>
  shape('M-262 -112Q0 -150 262 -112Q140 -62 0 -62Q-140 -62 -262 -112Z', dark(WOOD, 0.4), { depth: 6 });

/** The side towards the viewer. */
export const hull = (): Art => {
  const side = 'M-280 -120Q-140 -74 0 -74Q140 -74 280 -120Q262 -30 190 10Q0 30 -190 10Q-262 -30 -280 -120Z';
  return [
    flat(oval(0, 10, 262, 25), '#dff7ff', 0.75),
    shape(side, fade('down', light(WOOD, 0.2), WOOD, dark(WOOD, 0.25)), {
      depth: 12,
      over: [
        line('M-284 -78Q-140 -32 0 -32Q140 -32 284 -78', TRIM, 13),
        line('M-250 -36Q-130 -2 0 -2Q130 -2 250 -36', dark(WOOD, 0.3), 3, 0.6),
      ],
    }),
    line('M-279 -119Q-140 -73 0 -73Q140 -73 279 -119', light(WOOD, 0.55), 13),
    at(-196, -32, icon('ring-buoy', 74)),
    // foam where the water laps at the planks
    times(9, (i) => flat(oval(-192 + i * 48, 16 + (i % 2) * 4 - Math.abs(i - 4) * 2.4, 31, 8), '#ffffff', 0.9)),
  ];
};

/** Sits, so that the side of the boat hides his short legs. */
export const angler = () =>
  figure({
    ...CAST.hero,
    holds: undefined,
    stance: 'hold',
    measures: { leg: 64 },
    wear: {
      hair: { style: 'spiky', color: '#5a3526' },
      overalls: { color: '#1fa89a', inner: '#fff3dc' },
      straw: {},
    },
  });
export const cat = () => figure({ build: 'pet', beast: 'cat', wear: { fur: {}, scarf: { color: '#3f8fe8' } } });

/** So much fish that the net bulges. (0, 0) is the middle of its foot. */
export const fullNet = (): Art => {
  const bag = 'M-74 -112Q-112 -40 -70 0H70Q112 -40 74 -112Z';
  const knots = times(9, (i) => [
    line(`M${-130 + i * 30} -120L${-40 + i * 30} 10`, '#fff3dc', 3, 0.85),
    line(`M${130 - i * 30} -120L${40 - i * 30} 10`, '#fff3dc', 3, 0.85),
  ]);
  return [
    at(-34, -128, icon('fish', 66), { rotate: 58 }),
    at(34, -124, icon('tropical-fish', 62), { rotate: 118 }),
    at(0, -146, icon('shrimp', 56), { rotate: -20 }),
    shape(bag, '#4a90c8', {
      depth: 10,
      over: [
        at(-42, -70, icon('blowfish', 68)),
        at(30, -76, icon('fish', 76), { rotate: -20 }),
        at(-6, -26, icon('tropical-fish', 70), { rotate: 16 }),
        at(62, -26, icon('crab', 58)),
        at(-66, -18, icon('fish', 60), { flip: true }),
        clipped(bag, knots),
      ],
    }),
    line('M-76 -112Q0 -92 76 -112', '#c98f58', 13),
    line('M-74 -115Q0 -95 74 -115', '#f0c48c', 4),
  ];
};
