// The tickets: large as they lie on the counter, small as they hang in the shop.
import { icon } from '#art/icons';
import {
  type Art,
  at,
  clipped,
  dark,
  fade,
  flat,
  line,
  oval,
  polygon,
  raised,
  rect,
  ring,
  shape,
  times,
} from '#art/paint';
import { glitter } from '#art/signs';
import { areaMiddle, HEAD, PAPER_WIDTH, PAPERS, paperHeight, type TicketName } from '../papers.ts';
import { THEMES, type Theme } from './themes.ts';

/** Torn off a roll: a row of half holes above and below. */
function torn(w: number, h: number, hole: number): string {
  const count = Math.floor(w / (hole * 3.4));
  const gap = (w - count * hole * 2) / (count + 1);
  const edge = (way: 1 | -1) =>
    `${`h${way * gap}a${hole} ${hole} 0 0 0 ${way * hole * 2} 0`.repeat(count)}h${way * gap}`;
  return `M${-w / 2} ${-h / 2}${edge(1)}V${h / 2}${edge(-1)}Z`;
}
const beams = (y: number, length: number) =>
  at(0, y, ring(14, flat(polygon(0, 0, -length * 0.11, -length, length * 0.11, -length), '#ffffff', 0.13)));
const sparks = (places: [number, number, number][]) =>
  places.map(([x, y, size]) => at(x, y, glitter(size), { alpha: 0.8 }));

export function paper(name: TicketName): Art {
  const { colors, rim, icon: picture } = THEMES[name];
  const size = PAPERS[name];
  const [w, h] = [PAPER_WIDTH, paperHeight(size)];
  const top = -h / 2;
  const { area } = size;
  const window = { y: -areaMiddle(size) - area.h / 2 - size.open, h: area.h + size.open };
  const outline = torn(w - 6, h - 8, 9);
  return [
    at(0, 4, flat(outline, dark(colors[1], 0.45))),
    clipped(outline, [
      flat(rect(-w / 2, top, w, h), fade('down', ...colors)),
      beams(top + 70, 900),
      flat(rect(-320, top + HEAD - 58, 640, 44, 22), dark(colors[1], 0.4), 0.55),
      name !== 'chaojimajiang' && [
        at(-262, top + 66, raised(icon(picture, 104)), { rotate: -10 }),
        at(232, top + 66, raised(icon(picture, 88)), { rotate: 10, flip: true }),
      ],
      sparks([
        [-186, top + 38, 30],
        [190, top + 104, 26],
        [-300, h / 2 - 100, 34],
        [296, h / 2 - 42, 40],
      ]),
    ]),
    flat(rect(-330, window.y - 9, 660, window.h + 18, 24), rim),
    flat(rect(-325, window.y - 4, 650, window.h + 8, 20), fade('down', '#fff8e2', '#ffeecb')),
  ];
}

export const CARD = { w: 320, h: 206 };
/** The shop adds title and price. */
export function card({ colors, rim, icon: picture }: Theme): Art {
  const { w, h } = CARD;
  const outline = torn(w - 4, h - 8, 6);
  return [
    at(0, 4, flat(outline, dark(colors[1], 0.45))),
    clipped(outline, [
      flat(rect(-w / 2, -h / 2, w, h), fade('corner', ...colors)),
      at(-88, 0, ring(12, flat(polygon(0, 0, -34, -330, 34, -330), '#ffffff', 0.15))),
      flat(oval(-88, 6, 74), fade('glow', '#ffffffb0', '#ffffff00')),
    ]),
    line(rect(-w / 2 + 10, -h / 2 + 18, w - 20, h - 36, 14), rim, 2.5, 0.7),
    at(-90, 0, raised(icon(picture, 124)), { rotate: -7 }),
    at(62, 2, foilStrip(158, 44)),
    sparks([
      [-146, -52, 26],
      [-36, 50, 22],
    ]),
  ];
}
const SILVER = fade('corner', '#f3f5fb', '#b4bccf', '#e6eaf4', '#a3acc2');
const foilStrip = (w: number, h: number): Art => [
  flat(rect(-w / 2, -h / 2, w, h, 12), '#8f98b0'),
  flat(rect(-w / 2 + 2, -h / 2 + 2, w - 4, h - 5, 10), SILVER),
  times(3, (i) =>
    at((i - 1) * 44, 0, [flat(oval(0, 0, 13), '#8f98b0', 0.45), line('M-5 -3L0 3L5 -3', '#ffffff', 3.5)]),
  ),
];

/** The cover that is scratched away. */
export function foil(w: number, h: number): Art {
  const all = rect(-w / 2, -h / 2, w, h, 18);
  const columns = w / 64;
  const rows = Math.ceil(h / 64);
  return [
    flat(all, fade('corner', '#eef1f8', '#b9c1d3', '#e4e8f2', '#aeb7cb', '#dde2ee')),
    clipped(all, [
      times(5, (i) =>
        flat(
          polygon(
            i * 190 - 420,
            -h / 2,
            i * 190 - 350,
            -h / 2,
            i * 190 - 350 - h * 0.5,
            h / 2,
            i * 190 - 420 - h * 0.5,
            h / 2,
          ),
          '#ffffff',
          0.2,
        ),
      ),
      times(columns * rows, (i) => {
        const [column, row] = [i % columns, Math.floor(i / columns)];
        return at((column + (row % 2 ? 0.75 : 0.25)) * 64 - w / 2, (row + 0.5) * 64 - h / 2, [
          line(oval(0, 0, 12), '#8c95ad', 2.5, 0.28),
          line('M-5 -6L0 0L5 -6M0 0V7M-5 2H5', '#8c95ad', 2.5, 0.28),
        ]);
      }),
    ]),
    line(rect(-w / 2 + 3, -h / 2 + 3, w - 6, h - 6, 16), '#ffffff', 3, 0.6),
  ];
}
/** Marks a place to scratch. */
export const spot = (): Art => [
  flat(rect(-50, -50, 100, 100, 20), '#8992ab', 0.55),
  flat(rect(-47, -47, 94, 95, 18), fade('down', '#c3cada', '#d8deea')),
  line(rect(-44, -44, 88, 88, 15), '#ffffff', 2, 0.55),
];
/** Red circle round a win. */
export const circle = (): Art => [
  line(rect(-42, -42, 84, 84, 34), '#ffffff', 13, 0.85),
  line(rect(-42, -42, 84, 84, 34), '#f0282f', 7.5),
];
export const seal = (): Art =>
  raised([shape(oval(0, 0, 44), '#ffc83d', { depth: 6 }), shape(oval(0, 0, 36), '#e8453c', { depth: 6 })]);
