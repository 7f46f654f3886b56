// The first three levels: a shed, a neat small shop, and the finest car wash in town.
import { brush, puddle } from '../backdrops.ts';
import { awning, curtain, lamp, pillar, shelf } from '../furniture.ts';
import { standing } from '../icons.ts';
import { at, beam, box, GOLD, glow, line, shape } from '../paint.ts';
import { onSides, room, roomFloor, roomWall } from '../rooms.ts';
import { CEILING, FLOOR, pair } from '../scenery.ts';
import { gate } from './fittings.ts';

/** A poor shed with a leaking roof. */
export const hut = () =>
  room(
    {
      back: [
        roomWall('brick', '#d89474', { size: 66, skirting: '' }),
        at(125, 0, [
          shape('M0 100H240Q290 150 220 190Q240 240 150 250Q130 330 60 320Q30 420 0 410Z', '#f1dfbc'),
          shape('M750 380Q690 400 700 470Q640 500 670 570Q620 620 660 700H750Z', '#f1dfbc'),
        ]),
      ],
      ground: roomFloor('tiles', '#ecd3b4', { second: '#dfbf9c', size: 190 }),
      side: '#d8ae8c',
      ceiling: '#f2e2c6',
      skirting: '#b8937c',
      panels: [
        onSides([70, 150], [0.3, 0.62], '#b88468'),
        [0.32, 0.43, 0.54].map((v) => onSides([74, 146], [v, v + 0.07], '#d9a986')),
      ],
      shade: ['#a8705a', 0.3],
    },
    [
      gate('#a8765a'),
      at(132, 716, brush('#7fa8b8', '#b8a49c', 6)),
      at(618, 716, brush('#c89a92', '#b8a49c', 6)),
      at(250, CEILING, lamp(84, 74, { color: '#c9705a' })),
      at(606, 372, [box(-58, 0, 116, 14, '#a8765a', { r: 4, depth: 5 })]),
      at(582, 372, standing('soap', 46)),
      at(630, 372, standing('lotion-bottle', 62)),
      at(280, 968, puddle(230)),
      at(560, 1120, puddle(200)),
      line('M90 1240l60 -50l-10 -60l70 -40l10 -50M640 930l-50 40l10 40l-40 40', '#8a5f50', 5, 0.4),
      at(56, 880, standing('oil-drum', 150, { hue: 150 })),
      at(700, 880, standing('bucket', 96)),
      at(660, 760, standing('broom', 170), { rotate: -8 }),
      at(-62, 930, standing('package', 130)),
      at(812, 930, standing('package', 120)),
      at(375, FLOOR, beam(300, 420, { strength: 0.5, lean: 0.1 })),
    ],
  );

/** Clean, painted, with plants. */
export const neighbour = () =>
  room(
    {
      back: [
        roomWall('paint', '#ffdf94', { skirting: '' }),
        roomWall('wood', '#f0a860', { top: FLOOR - 150, size: 70, skirting: '#fff6e3' }),
      ],
      ground: roomFloor('tiles', '#fff1d8', { second: '#f7d9b0', size: 190 }),
      side: '#f5c87a',
      ceiling: '#fff8ea',
      skirting: '#fff6e3',
      panels: [
        onSides([0, 177], [0.74, 0.95], '#d98f4c'),
        onSides([66, 150], [0.26, 0.6], '#fff6e3'),
        onSides([74, 142], [0.29, 0.57], '#a8dcf4'),
      ],
      shade: ['#d0905a', 0.35],
    },
    [
      at(375, 392, awning(400, 74, { colors: ['#3fae7a', '#fff6e3'], stripes: 10 })),
      at(
        602,
        420,
        shelf(
          104,
          176,
          [
            ['soap', 'lotion-bottle'],
            ['bucket', 'sponge'],
          ],
          { shadow: false },
        ),
      ),
      at(44, 850, standing('potted-plant', 150)),
      at(706, 850, standing('potted-plant', 150)),
      at(-66, 940, standing('bucket', 110)),
      at(816, 940, standing('toolbox', 120)),
      at(200, 1060, puddle(200)),
    ],
    [
      gate('#e8813a', { h: 300 }),
      at(132, 716, brush('#5fc48a', '#f4ead8', 6)),
      at(618, 716, brush('#ff9a5c', '#f4ead8', 6)),
    ],
  );

/** Velvet, gold and warm water. */
export const centre = () =>
  room(
    {
      back: [
        roomWall('wallpaper', '#e6a6cf', { size: 64, ink: '#f6c8e0', skirting: '' }),
        roomWall('paint', '#8a5ab8', { top: FLOOR - 120, skirting: GOLD }),
      ],
      ground: roomFloor('tiles', '#f7e6f6', { second: '#dcc0ea', size: 180 }),
      side: '#d49ad4',
      ceiling: '#fff0f6',
      skirting: GOLD,
      panels: [
        onSides([62, 152], [0.2, 0.7], GOLD),
        onSides([68, 146], [0.215, 0.685], '#b878c8'),
        onSides([76, 138], [0.235, 0.665], '#e8b8e4'),
      ],
      shade: ['#8a4a9a', 0.35],
    },
    [
      at(606, 366, standing('mirror', 116, { shadow: false })),
      at(
        375,
        400,
        [-1, 1].map((side) => at(side * 238, 0, glow(70, { color: '#ffe0a0', strength: 0.3 }))),
      ),
      pair(334, (x) => at(x, 860, standing('potted-plant', 170))),
      pair(444, (x) => at(x, 930, standing('bouquet', 120))),
      at(375, 560, glow(300, { color: '#ff9fd0', strength: 0.14 })),
    ],
    [
      pair(306, (x) => at(x, 712, pillar(44, 596, { color: '#fff0f8' }))),
      at(140, 716, brush('#a86ae0', GOLD, 5)),
      at(610, 716, brush('#ff7fb8', GOLD, 5)),
      gate(GOLD, { h: 340 }),
      at(375, 694, curtain(330, 344, { color: '#c04a9a', gap: 0.74 })),
    ],
  );
