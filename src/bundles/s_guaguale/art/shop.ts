import { figure } from '#art/figures/figure';
import { board, counter, garland } from '#art/furniture';
import { standing } from '#art/icons';
import { at } from '#art/paint';
import { ROOM_WIDTH, room, roomFloor, roomWall } from '#art/rooms';

export const shop = () =>
  room(
    {
      back: roomWall('wallpaper', '#f7a55a', { ink: '#ffd08a' }),
      ground: roomFloor('tiles', '#ffe6c0', { second: '#f5b98a' }),
      side: '#d9603f',
      ceiling: '#c2453a',
      skirting: '#ffdf9a',
      shade: ['#a8443a', 0.4],
    },
    [
      garland([-130, 150], [375, 130], { kind: 'flags', sag: 26 }),
      garland([375, 130], [880, 150], { kind: 'flags', sag: 26 }),
      at(556, 258, board('刮刮乐', 320, 96, { bulbs: '#ffe9a3' })),
    ],
  );
export const desk = () => [
  counter(ROOM_WIDTH + 60, 150, { color: '#e8553f', doors: 8 }),
  at(92, -158, standing('popcorn', 112)),
  at(208, -158, standing('four-leaf-clover', 74)),
];
export const keeper = () =>
  figure({
    build: 'man',
    man: true,
    eyes: '#5a3a20',
    stance: 'greet',
    wear: {
      hair: { style: 'short', color: '#4a2f2a' },
      tang: { color: '#d8323f', trim: '#ffd76a', long: 0.9 },
      skullcap: {},
      shoes: { color: '#2f2a45' },
    },
  });
