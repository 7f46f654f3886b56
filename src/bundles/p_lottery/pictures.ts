import { at, dark, fade, flat, light, line, oval, raised, ring, shape } from '#art/paint';
import { pictures, standing } from '#pictures/list';

const R = 246;
/** By sector, clockwise from the top. */
const COLORS = ['#6bd36a', '#58b4f5', '#a97bff', '#ff7b6b', '#ffc02e'];
const HALF = Math.PI / COLORS.length;
const [X, Y] = [R * Math.sin(HALF), -R * Math.cos(HALF)];
const SECTOR = `M0 0L${-X} ${Y}A${R} ${R} 0 0 1 ${X} ${Y}Z`;

const wheel = () => [
  flat(oval(0, 0, R + 3), '#8e4a12'),
  COLORS.map((color, i) =>
    at(0, 0, [flat(SECTOR, fade('down', light(color, 0.15), color, dark(color, 0.08))), line(SECTOR, '#fff3d0', 5)], {
      rotate: i * 72,
    }),
  ),
  flat(oval(0, 0, R), fade('glow', '#ffffff00', '#ffffff00', '#5a2a1040')),
];
/** The fixed ring round the wheel. It carries two sets of lamps. */
const rim = () => [
  shape(oval(0, 0, R + 34), '#f2a52c', { depth: 14 }),
  line(oval(0, 0, R + 18), '#b96a0a', 5, 0.5),
  flat(oval(0, 0, R + 6), '#8e4a12'),
];
const lamps = () => ring(10, at(0, -R - 19, [flat(oval(0, 0, 10), '#b96a0a'), flat(oval(0, -1, 8), '#fff6c8')]));
const hub = () => [
  shape('M-34 -62L0 -128L34 -62Z', '#ff5a4a', { depth: 8 }),
  raised(shape(oval(0, 0, 76), '#ffc83d', { depth: 12 })),
  shape(oval(0, 0, 60), '#ff5a4a', { depth: 10 }),
];

export default pictures({
  'texture/rim': standing(rim),
  'texture/lamps': standing(lamps),
  'texture/wheel': standing(wheel),
  'texture/highlight': standing(() => [flat(SECTOR, '#ffffff', 0.26), line(SECTOR, '#fff6a8', 12)]),
  'texture/hub': standing(hub),
});
