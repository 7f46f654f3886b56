import { standing } from '../icons.ts';
import { type Art, at, box, dice, flat, label, oval, polygon, rect, times } from '../paint.ts';
import { onSides, room, roomFloor, roomWall } from '../rooms.ts';
import { bushes, FLOOR, pair, sky } from '../scenery.ts';
import { chequers, gate, tyres } from './fittings.ts';

const RED = '#e8493f';

const track = (): Art => {
  const random = dice(8);
  const people = ['#ff8f7a', '#ffd54a', '#7cc8ff', '#ffffff', '#9be08a'];
  return [
    sky('day', { y: 560, clouds: 3, sun: [180, 120] }),
    bushes(480, '#8fd48a', { size: 110 }),
    flat(polygon(120, 330, 750, 270, 750, 520, 120, 520), '#c8d4ec'),
    times(5, (row) =>
      times(26, (i) =>
        flat(oval(140 + i * 24, 366 + row * 32 - i * 1.6, 9, 10), people[Math.floor(random() * 5)], 0.75),
      ),
    ),
    flat(polygon(100, 296, 750, 226, 750, 268, 100, 330), RED),
    flat(rect(0, 500, 750, 70), '#8fd46a'),
    times(10, (i) => flat(rect(i * 80, 562, 80, 24), i % 2 ? '#ffffff' : RED)),
    flat(rect(0, 586, 750, 170), '#7d8098'),
    times(5, (i) => flat(rect(30 + i * 170, 676, 96, 10, 4), '#f4efe2')),
  ];
};

/** Lap times on a screen under the ceiling; (0, 0) = middle of its upper edge. */
const lapTimes = (rows: [string, string][]): Art => [
  box(-5, -60, 10, 64, '#c8cfe0', { r: 3, depth: 4 }),
  box(-52, 0, 104, 106, '#4a4668', { r: 10, depth: 8 }),
  flat(rect(-45, 7, 90, 90, 5), '#2c2a4c'),
  rows.map(([time, color], i) => [
    flat(rect(-40, 13 + i * 21, 8, 14, 2), color),
    at(-28, 20 + i * 21, label(time, 17, { color: '#eafff0', align: 'start' })),
  ]),
];

export const paddock = () =>
  room(
    {
      back: [
        roomWall('paint', '#dfe4f2', { skirting: '' }),
        times(13, (i) => flat(rect(i * 80 + 18, 0, 3, FLOOR), '#b4bcd6', 0.7)),
        flat(rect(0, 448, 1000, 252), RED),
        flat(rect(0, 458, 1000, 8), '#ffffff'),
        chequers(0, 424, 84, 2, 12),
        box(-20, FLOOR - 26, 1040, 28, '#ffffff', { r: 5, depth: 6 }),
      ],
      ground: roomFloor('tiles', '#d4d8e8', { second: '#c4c9de', size: 240 }),
      side: '#c9cfe2',
      ceiling: '#f6f8ff',
      skirting: '#ffffff',
      panels: [
        onSides([0, 177], [0.57, 0.955], '#c93a36'),
        onSides([0, 177], [0.58, 0.595], '#ffffff'),
        onSides([64, 154], [0.2, 0.48], '#8f98b8'),
        onSides([70, 148], [0.22, 0.46], '#f4f6ff'),
      ],
      shade: ['#6a6aa0', 0.35],
    },
    [
      // the box in which the car stops
      flat(polygon(92, 880, 658, 880, 672, 894, 78, 894), '#ffffff', 0.85),
      flat(polygon(78, 894, 92, 880, 104, 880, 26, 1090, 4, 1090), '#ffffff', 0.85),
      flat(polygon(672, 894, 658, 880, 646, 880, 724, 1090, 746, 1090), '#ffffff', 0.85),
      at(
        596,
        138,
        lapTimes([
          ['P1 58.2', '#ff6b5e'],
          ['P2 58.6', '#ffd54a'],
          ['P3 59.0', '#7cc8ff'],
          ['P4 59.9', '#9be08a'],
        ]),
      ),
      at(606, 414, [box(-52, -4, 104, 14, '#ffffff', { r: 4, depth: 5 }), standing('trophy', 92)]),
      at(-58, 920, tyres(4, '#ffd54a')),
      at(812, 930, standing('fuel-pump', 180)),
    ],
    [
      gate('#ffffff', { view: track() }),
      at(128, 716, tyres(6, '#ff6b5e')),
      at(624, 716, tyres(6, '#7cc8ff')),
      pair(334, (x) => at(x, 800, standing('toolbox', 120))),
    ],
  );
