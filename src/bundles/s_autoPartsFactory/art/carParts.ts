// What falls into the bin, smallest first: parts, half a car, and at last whole ones. (0, 0) is the middle.
import { CARS, lifted, WHEELS_Y } from '#art/cars';
import {
  type Art,
  at,
  both,
  dark,
  fade,
  flat,
  line,
  outline,
  oval,
  polygon,
  rect,
  ring,
  shape,
  times,
} from '#art/paint';
import { STAR } from '#art/signs';

const NIGHT = '#43315c';
const STEEL = '#c9cfe6';
const GLASS = fade('corner', '#b9f2ff', '#63c3ff', '#2f86ea');

/** A disc with a hole through it. */
const hoop = (r: number, hole: number) =>
  `${oval(0, 0, r)}M${-hole} 0a${hole} ${hole} 0 1 1 ${2 * hole} 0a${hole} ${hole} 0 1 1 ${-2 * hole} 0Z`;

const nut = (): Art => [
  shape(polygon(41, 0, 20.5, 35.5, -20.5, 35.5, -41, 0, -20.5, -35.5, 20.5, -35.5), '#ffc02e', { depth: 9 }),
  line(oval(0, 0, 27), '#fff0b8', 4, 0.8),
  flat(oval(0, 0, 19), fade('down', '#7a4208', '#b96a0a')),
  line('M-15 5Q0 14 15 5M-17 -4Q0 5 17 -4', '#e8930f', 3, 0.8),
];
const bearing = (): Art => [
  shape(oval(0, 0, 45), '#3f9ff0', { depth: 9 }),
  flat(oval(0, 0, 34), '#174a94'),
  ring(8, at(0, -26, shape(oval(0, 0, 8), '#ffffff', { depth: 4 }))),
  shape(oval(0, 0, 17), '#8fd0ff', { depth: 5 }),
  flat(oval(0, 0, 8), '#174a94'),
];
const battery = (): Art => [
  [-34, 34].map((x) => shape(rect(x - 11, -42, 22, 18, 5), STEEL, { depth: 4 })),
  shape(rect(-58, -24, 116, 64, 12), '#f0453f', { depth: 9, over: flat(rect(-58, 20, 116, 20), '#b81e2e', 0.5) }),
  shape(rect(-60, -32, 120, 20, 8), NIGHT, { depth: 6 }),
  line('M-34 -4V16M-44 6H-24M24 6H44', '#ffffff', 7),
  at(0, 8, flat('M4 -17L-11 3H-1L-4 17L11 -3H1Z', '#ffe27a')),
];
const gear = (): Art => {
  // a tooth has four corners: broad at its foot, narrow at its tip
  const teeth = polygon(
    ...Array.from({ length: 32 }, (_, i) => {
      const tip = i % 4 === 1 || i % 4 === 2;
      const angle = (Math.PI / 4) * Math.floor(i / 4) + [-0.27, -0.16, 0.16, 0.27][i % 4];
      return [Math.cos(angle), Math.sin(angle)].map((part) => part * (tip ? 70 : 53));
    }).flat(),
  );
  return [
    shape(teeth, '#22b58c', { depth: 10 }),
    line(oval(0, 0, 40), '#b6ffe4', 5, 0.6),
    ring(5, flat(oval(0, -32, 6), '#0c6e56')),
    shape(oval(0, 0, 20), '#7ff0cc', { depth: 6 }),
    flat(oval(0, 0, 10), '#0c6e56'),
  ];
};
const steeringWheel = (): Art => {
  const spoke = shape(rect(-11, -78, 22, 66, 6), '#cbb8ff', { depth: 6 });
  return [
    [90, 180, 270].map((rotate) => at(0, 0, spoke, { rotate })),
    shape(hoop(96, 70), '#7a4fe0', {
      depth: 11,
      over: [0, 90, 180, 270].map((rotate) => at(0, 0, flat(rect(-13, -98, 26, 32), '#ffc83d'), { rotate })),
    }),
    shape(oval(0, 0, 34), '#ff6b5e', { depth: 9 }),
    at(0, 0, flat(STAR, '#fff3b8'), { scale: 0.4 }),
  ];
};
const tyre = (r: number, rimColor = '#f4ecff', spoke = '#b9a3d6'): Art => [
  shape(oval(0, 0, r), NIGHT, { depth: r * 0.1 }),
  ring(18, line(`M${-r * 0.05} ${-r * 0.9}L${r * 0.05} ${-r * 0.98}`, '#7a659c', r * 0.05, 0.9)),
  line(oval(0, 0, r * 0.76), '#6d5a8c', r * 0.04, 0.8),
  shape(oval(0, 0, r * 0.62), rimColor, { depth: r * 0.07 }),
  ring(
    5,
    flat(
      `M${-r * 0.15} ${-r * 0.24}L${-r * 0.21} ${-r * 0.5}Q0 ${-r * 0.6} ${r * 0.21} ${-r * 0.5}L${r * 0.15} ${-r * 0.24}Z`,
      spoke,
    ),
  ),
  shape(oval(0, 0, r * 0.17), '#ffc83d', { depth: r * 0.04 }),
];
const seat = (): Art => {
  const pink = '#ff5f94';
  return [
    line('M-22 -96V-70M22 -96V-70', '#8a8fb0', 9),
    shape(rect(-46, -134, 92, 50, 22), pink, { depth: 10 }),
    shape(outline('-70,-74 0,-86 70,-74 92,-20 84,44! -84,44! -92,-20'), pink, { depth: 13 }),
    shape(outline('-42,-60 0,-66 42,-60 52,40! -52,40!'), '#fff0f6', { depth: 7 }),
    line('M-44 -26H44M-48 6H48', '#ff9fc0', 5),
    shape(rect(-102, 34, 204, 78, 32), pink, { depth: 13 }),
    shape(rect(-62, 40, 124, 46, 18), '#fff0f6', { depth: 7 }),
    shape(rect(-86, 108, 172, 22, 8), NIGHT, { depth: 6 }),
  ];
};
const engine = (): Art => [
  [-84, -28, 28, 84].map((x) =>
    at(x, -84, [shape(rect(-17, -26, 34, 44, 10), '#ffc83d', { depth: 6 }), flat(oval(0, -17, 10, 5), '#8a4b00')]),
  ),
  shape(rect(-118, -78, 236, 64, 18), '#ff7d2e', { depth: 11 }),
  at(0, -46, [
    flat(rect(-62, -15, 124, 30, 10), '#fff3dc'),
    times(4, (i) => flat(oval(-42 + i * 28, 0, 6), '#d9560b')),
  ]),
  shape(outline('-128,-20! 128,-20! 122,60 92,108! -92,108! -122,60'), '#8f9cc8', { depth: 14 }),
  times(5, (i) => line(`M${30 + i * 17} 4V56`, '#5f6c9c', 7, 0.8)),
  at(-56, 34, [
    shape(oval(0, 0, 50), NIGHT, { depth: 8 }),
    shape(oval(0, 0, 36), STEEL, { depth: 6 }),
    ring(6, flat(oval(0, -23, 5), '#5f6c9c')),
    shape(oval(0, 0, 11), '#ff7d2e', { depth: 4 }),
  ]),
  line('M20 84H84', '#5f6c9c', 8),
];
const door = (): Art => {
  const green = '#37b85c';
  return [
    shape(outline('-136,132! -142,-4 -70,-132 -44,-140! 122,-140! 138,-120 142,40 118,132!'), green, { depth: 15 }),
    shape(outline('-104,-14! -56,-110 -40,-116! 104,-116! 114,-106 116,-14!'), GLASS, {
      depth: 8,
      over: [
        flat(polygon(-60, 0, 10, -130, 50, -130, -20, 0), '#ffffff', 0.35),
        flat(polygon(50, 0, 116, -130, 134, -130, 68, 0), '#ffffff', 0.3),
      ],
    }),
    line('M-130 8H134', '#d8ffd0', 6, 0.7),
    shape(rect(54, 28, 62, 22, 11), STEEL, { depth: 6 }),
    line('M-112 92H112', dark(green, 0.4), 5, 0.5),
    at(-132, -20, shape(outline('-26,-26 14,-30 20,8 -14,20'), '#ffc83d', { depth: 8 })),
  ];
};
const chassis = (): Art => {
  const spring = (x: number) => [
    line(`M${x} -34V22`, '#8f9cc8', 10),
    times(4, (i) => line(`M${x - 17} ${-24 + i * 13}L${x + 17} ${-30 + i * 13}`, '#ff5a4a', 8)),
  ];
  return [
    shape(outline('-66,-14! -58,-76 -22,-84 -2,-62 6,-14!'), '#8a5bff', { depth: 10 }),
    line('M-118 -22L-96 -70', '#8f9cc8', 11),
    line('M-116 -82L-74 -66', NIGHT, 13),
    shape(rect(58, -72, 88, 54, 12), '#ff8f3c', { depth: 10 }),
    line('M76 -58V-32M94 -58V-32M112 -58V-32M130 -58V-32', '#b8480b', 6, 0.7),
    shape(outline('-176,-22! 176,-22! 180,8 168,20! -168,20! -180,8'), '#ffc02e', {
      depth: 10,
      over: times(9, (i) => flat(oval(-152 + i * 38, 0, 8), '#b96a0a')),
    }),
    both([spring(-112), at(-112, 34, tyre(56, STEEL, '#8a8fb0'))]),
  ];
};
/** Tiers differ only in their paint. `middle` = half its height over the ground. */
const car = (name: keyof typeof CARS, scale: number, middle: number): Art =>
  at(0, (middle - WHEELS_Y) * scale, lifted(CARS[name]()), { scale });

export const CAR_PARTS: (() => Art)[] = [
  nut,
  bearing,
  battery,
  gear,
  steeringWheel,
  () => tyre(108),
  seat,
  engine,
  () => at(0, 0, door(), { scale: 0.9 }),
  chassis,
  () => car('car1', 0.67, 150),
  () => car('car3', 0.72, 134),
  () => car('car10', 0.8, 170),
];
