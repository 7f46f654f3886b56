// The names over the doors, as the table of the shop levels gives them.
import { RemakeConfig } from '#game/data/RemakeConfig';
import { board } from '../furniture.ts';
import { icon, standing } from '../icons.ts';
import { type Art, at, both, box, GOLD, shape, TEXT_FONT } from '../paint.ts';

const latin = (letters: string) => `<tspan font-family="${TEXT_FONT}" font-weight="700">${letters}</tspan>`;
/** As lettering: the P of the title font reads like a Chinese word that frightens customers away. */
export const SHOP_NAMES = RemakeConfig.map(({ name }) => name.replace(/^LV\d+\./, '').replace(/[A-Z]+/g, latin));
const [hut, neighbour, centre, paddock, hangar, station] = SHOP_NAMES;

/** Signs that follow the ceiling of tall phones, round their middle. */
export const HALL_SIGNS: (() => string)[] = [
  () =>
    at(
      0,
      50,
      [
        board(hut, 290, 96, { color: '#e0a860', ink: '#7a3b22', edge: '#ffe9c0' }),
        at(-128, -82, icon('spider-web', 44)),
      ],
      { rotate: -4 },
    ),
  () =>
    at(0, 52, [
      both(at(182, -96, standing('red-paper-lantern', 84, { shadow: false }), { rotate: -4 })),
      board(neighbour, 360, 104, { color: '#3fae7a' }),
    ]),
  () =>
    at(0, 56, [
      both(box(96, -190, 8, 90, GOLD, { r: 4, depth: 4 })),
      board(centre, 400, 108, { color: '#5a3a92', ink: '#ffd9ec', edge: '#b03a86', size: 58, bulbs: '#ffe27a' }),
    ]),
  () =>
    at(0, 56, [
      both(at(108, -86, standing('chequered-flag', 84, { shadow: false }), { rotate: 8 })),
      board(paddock, 304, 108, { color: '#ffb020', edge: '#8a3a10', bulbs: '#fff3b0' }),
    ]),
];

/** Signs that belong to their walls; (0, 0) = middle of the lower edge. */
const wing = shape('M0 -70L118 -82Q134 -80 126 -66L96 -58L106 -52L72 -44L80 -38L0 -26Z', GOLD, { depth: 7 });
export const hangarSign = (): Art => [
  both(at(110, 0, wing)),
  board(hangar, 270, 98, { color: '#e8713a', bulbs: '#fff3b0' }),
];
export const stationSign = (): Art =>
  board(station, 380, 98, { color: '#6a4fe0', ink: '#e4f8ff', edge: '#2f2a8a', bulbs: '#9fe8ff' });
