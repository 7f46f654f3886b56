import { board, lamp, shelf } from '#art/furniture';
import { type IconName, standing } from '#art/icons';
import { type Art, at, box, clear, dark, fade, flat, rect, times } from '#art/paint';
import { onSides, room, roomFloor, roomWall } from '#art/rooms';
import { CEILING, FLOOR, pair } from '#art/scenery';
import { CELL, EDGE, SHELF } from '../shelf.ts';

const WOOD = '#c98b52';

const LEFT: IconName[][] = [
  ['amphora', 'jar', 'canned-food'],
  ['basket', 'yarn', 'bell'],
  ['books', 'teapot', 'alarm-clock'],
  ['red-apple', 'bread', 'cheese-wedge'],
];
const RIGHT: IconName[][] = [
  ['radio', 'kick-scooter', 'trophy'],
  ['honey-pot', 'beverage-box', 'jar'],
  ['soccer-ball', 'guitar', 'nesting-dolls'],
  ['tangerine', 'pineapple', 'grapes'],
];

export const shop = (): Art =>
  room(
    {
      back: [
        roomWall('paint', '#bfe8b4', { skirting: '' }),
        roomWall('wood', '#e8a868', { top: FLOOR - 150, size: 70, skirting: '#fff6e3' }),
      ],
      ground: roomFloor('tiles', '#fff3dc', { second: '#f3d9ae', size: 170 }),
      side: '#9fd49a',
      ceiling: '#fffaf0',
      skirting: '#fff6e3',
      panels: onSides([0, 177], [0.74, 0.95], '#d0904e'),
      shade: ['#7a9a6a', 0.3],
    },
    [
      pair(300, (x) => at(x, CEILING, lamp(96, 84, { color: '#ff8f3c' }))),
      at(92, 720, shelf(270, 480, LEFT, { color: WOOD })),
      at(660, 720, shelf(270, 480, RIGHT, { color: WOOD })),
      at(375, 212, board('杂 货 铺', 300, 80, { color: '#e8453c', bulbs: '#ffe27a' })),
      at(-70, 900, standing('basket', 150)),
      at(830, 900, standing('potted-plant', 190)),
      at(60, 1270, standing('package', 150)),
      at(700, 1280, standing('shopping-cart', 170)),
    ],
  );

/** Three boards; the goods are put on them while the game runs. */
export function goodsShelf(): Art {
  const { w, h } = SHELF;
  const inside = w - 40;
  return [
    box(-w / 2, -h / 2, w, h, WOOD, { r: 26 }),
    times(3, (i) => {
      const top = 18 - h / 2 + i * CELL.h;
      const deep = CELL.h - EDGE;
      return [
        flat(rect(-inside / 2, top, inside, deep, 14), fade('down', dark(WOOD, 0.52), dark(WOOD, 0.3))),
        flat(rect(-inside / 2, top, inside, 26, 13), fade('down', clear('#2a1034', 0.4), clear('#2a1034', 0))),
        box(-inside / 2 - 8, top + deep - 8, inside + 16, 22, '#f0bd80', { r: 7, depth: 6 }),
      ];
    }),
  ];
}
/** Over sold goods. */
export const emptied = (): Art => flat(rect(-CELL.w / 2 + 6, -84, CELL.w - 12, 168, 14), '#2a1034', 0.5);
export const stamp = (): Art => [
  flat(rect(-72, -30, 144, 60, 12), '#ffffff', 0.95),
  flat(rect(-67, -25, 134, 50, 9), '#e8453c'),
];
