import { figure } from '#art/figures/figure';
import { type Art, at, clear, dark, fade, flat, label, line, oval, raised, rect, ring, shape, times } from '#art/paint';
import { STAR } from '#art/signs';
import { BALL, CUSHION, PEG, PINWHEEL, VORTEX } from '../board.ts';

const GOLD = '#ffc83d';

/** The ball turns. Its shine is another picture and doesn't. */
export const ball = (color: string): Art => [
  flat(oval(0, 0, BALL), fade('glow', color, color, dark(color, 0.28))),
  at(0, 0, flat(STAR, '#ffffff', 0.95), { scale: 0.2 }),
  line(oval(0, 0, BALL - 1.2), dark(color, 0.35), 1.6, 0.6),
];
export const shine = (): Art => [
  flat(oval(-7, -9.5, 5, 3.2), '#ffffff', 0.9),
  line('M-11 9Q0 19 11 9', '#ffffff', 2.2, 0.35),
];
export const peg = (): Art => [
  flat(oval(0, 2, PEG + 6), fade('glow', '#ffd76a90', '#ffd76a00')),
  shape(oval(0, 0, PEG), GOLD, { depth: 5 }),
  flat(oval(-2.5, -3, 2.6), '#ffffff', 0.9),
];
/** Four sails, each a box of `board.ts` wide. */
export function pinwheel(): Art {
  const { arm, w } = PINWHEEL;
  const sail = (color: string) => [
    shape(`M${-w / 2} 0V${-arm}Q${w * 1.3} ${-arm + 2} ${w / 2 + 3} 0Z`, color, { depth: 5 }),
  ];
  const sails = ['#ff6b8a', '#5cc8f4', '#ff6b8a', '#5cc8f4'];
  return [sails.map((color, i) => at(0, 0, sail(color), { rotate: i * 90 })), shape(oval(0, 0, 9), GOLD, { depth: 4 })];
}
export function whirl(): Art {
  const r = VORTEX.radius + 10;
  const arm = `M0 0Q${r * 0.5} ${-r * 0.1} ${r * 0.62} ${-r * 0.56}Q${r * 0.5} ${-r * 0.95} ${-r * 0.1} ${-r}Q${r * 0.2} ${-r * 0.5} 0 0Z`;
  return [
    flat(oval(0, 0, r + 8), fade('glow', clear('#7ff0ff', 0.9), clear('#7ff0ff', 0.5), clear('#7ff0ff', 0))),
    flat(oval(0, 0, r), fade('glow', '#1a1050', '#2f7fe0', '#8ff0ff')),
    ring(5, flat(arm, '#ffffff', 0.55)),
    flat(oval(0, 0, 10), '#1a1050'),
  ];
}

/** The club that the player pulls by its knob. (0, 0) is the middle of its head. */
export const club = (): Art => [
  shape(rect(-12, 0, 24, 40, 6), '#c9cfe6', { depth: 5 }),
  shape(rect(-23, -12, 46, 24, 9), '#ffffff', { depth: 6, over: flat(rect(-23, 2, 46, 12), '#ff8f3c') }),
  raised([
    shape(oval(0, 66, 41), GOLD, { depth: 10 }),
    shape(oval(0, 65, 32), '#f0574f', { depth: 9 }),
    line('M-13 54L0 66L13 54M-13 68L0 80L13 68', '#ffffff', 6.5),
  ]),
];
/** One winding; stacked, they are a spring. */
export const spring = (): Art => {
  const turns = 9;
  const step = 26;
  return times(turns, (i) => {
    const y = (i - turns / 2) * step;
    return [
      line(`M-22 ${y}Q0 ${y + 8} 22 ${y + 13}`, '#8f96b8', 6),
      line(`M22 ${y + 13}Q0 ${y + 24} -22 ${y + step}`, '#e6eaf8', 7),
    ];
  });
};
export const lamp = (on: boolean): Art =>
  on
    ? [flat(oval(0, 0, 17), fade('glow', '#ffffffc0', '#ffffff00')), shape(oval(0, 0, 9), '#ffffff', { depth: 3 })]
    : [shape(oval(0, 0, 9), '#ffffff', { depth: 4 })];
export const cushion = (): Art => {
  const { w, h } = CUSHION;
  const pad = rect(-w / 2, -h / 2, w, h, w / 2);
  return shape(pad, '#ffffff', { depth: 6, over: times(5, (i) => flat(rect(-w, i * 24 - 64, 2 * w, 12), '#f0574f')) });
};
/** Where the club strikes. */
export const strike = (): Art => [
  flat(oval(0, 0, 46), fade('glow', '#ffffff', '#ffe27acc', '#ffb84d00')),
  at(0, 0, ring(8, flat('M-5 -20L0 -54L5 -20Z', '#fff3b8')), { rotate: 12 }),
];
/** Soft across, even along: pieces of it join to a line. */
export const streak = (): Art => flat(rect(-8, -16, 16, 32), fade('down', '#ffffff00', '#ffffff', '#ffffff00'));

const GLYPHS: Record<number, string> = {
  1: '1',
  2: '2',
  5: '5',
  10: '10',
  11: '00',
  12: '000',
  13: '万',
  14: '亿',
  15: '-',
};
export const glyphs = Object.keys(GLYPHS).map(Number);
/** As wide as its letters, so that a row of them reads as one number; narrow, so that it fits a pocket. */
export function glyph(number: number): { w: number; art: Art } {
  const text = GLYPHS[number];
  const size = 31;
  const narrow = 0.82;
  if (number === 15) return { w: 15, art: line('M-4 0H4', '#3a2213', 11) + line('M-4 0H4', '#ffffff', 5) };
  const w = (number > 12 ? 0.94 : 0.66 * text.length) * size * narrow + 4;
  return { w, art: `<g transform="scale(${narrow} 1)">${label(text, size, { edge: '#3a2213', edgeWidth: 6 })}</g>` };
}

export const hostess = () =>
  figure({
    build: 'woman',
    eyes: '#7a3fa0',
    lips: '#ff5f8a',
    wear: {
      hair: { style: 'twintails', color: '#f08a3c', trim: '#3fc0e8' },
      skirt: { color: '#4a63e0', trim: '#ffc83d' },
      shirt: { color: '#fff3dc', print: 'stripes', inner: '#ff6b5e', sleeve: 'puff' },
      bow: { color: '#ff5f7e' },
      shoes: { color: '#ff5f7e' },
    },
  });
export const ballIcon = (): Art => raised([at(0, 0, [ball('#ff7a3c'), shine()], { scale: 1.7 })]);
