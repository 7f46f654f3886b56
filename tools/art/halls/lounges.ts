// The two rooms beside the car wash.
import { roadView } from '../backdrops.ts';
import { board, chandelier, curtain, frame, lamp, pillar, runner, sofa } from '../furniture.ts';
import { icon, standing } from '../icons.ts';
import { at, both, box, floorShadow, GOLD, glow } from '../paint.ts';
import { onSides, room, roomFloor, roomWall } from '../rooms.ts';
import { CEILING, pair } from '../scenery.ts';

/** Where the ladies of the second page rest. */
export const lounge = () =>
  room(
    {
      back: roomWall('wallpaper', '#ffd0b8', { size: 64, skirting: '#fff6e3' }),
      ground: roomFloor('tiles', '#fff1e2', { second: '#ffd9c2', size: 180 }),
      side: '#f7b49a',
      ceiling: '#fff8f0',
      skirting: '#fff6e3',
      panels: [onSides([62, 152], [0.24, 0.66], '#fff6e3'), onSides([70, 144], [0.26, 0.64], '#ffd0b8')],
      shade: ['#d0806a', 0.35],
    },
    [
      at(375, 262, board('休 息 区', 330, 100, { color: '#ff7d6b', bulbs: '#fff3b0' })),
      pair(236, (x) => at(x, CEILING, lamp(90, 90, { color: '#ff8f7a' }))),
      at(50, 860, standing('potted-plant', 190)),
      at(700, 860, standing('potted-plant', 190)),
    ],
    [
      at(375, 694, frame(430, 340, { view: roadView, color: '#ff8f7a', panes: 3, sill: false, edge: 22 })),
      at(375, 694, curtain(470, 360, { color: '#5fc0b0', gap: 0.72 })),
      at(375, 716, sofa(430, { color: '#ff8f7a', seats: 3 })),
    ],
  );

const throne = () => [
  floorShadow(230),
  both(box(50, -36, 20, 36, GOLD, { r: 6, depth: 6 })),
  box(-78, -300, 156, 270, GOLD, { r: 54, depth: 14 }),
  box(-60, -282, 120, 190, '#d8487a', { r: 42, depth: 16 }),
  box(-92, -104, 184, 72, '#e8608c', { r: 22, depth: 14 }),
  both(box(70, -166, 32, 134, GOLD, { r: 15, depth: 10 })),
];
/** For the queens of the third page. */
export const throneHall = () =>
  room(
    {
      back: roomWall('wallpaper', '#7a5fd8', { size: 64, skirting: GOLD }),
      ground: [
        roomFloor('tiles', '#f4ecff', { second: '#d8c8f7', size: 180 }),
        at(125, 0, runner(330, 706, { color: '#d8487a' })),
      ],
      side: '#634bc0',
      ceiling: '#fff6e3',
      skirting: GOLD,
      panels: [onSides([62, 152], [0.16, 0.74], GOLD), onSides([68, 146], [0.175, 0.725], '#8a72e4')],
      shade: ['#5a3fb0', 0.4],
    },
    [
      at(375, 640, glow(300, { color: '#ffd76a', strength: 0.5 })),
      at(375, 330, icon('crown', 130)),
      at(375, CEILING, chandelier(200, 100)),
    ],
    [
      at(375, 700, curtain(380, 520, { color: '#d8487a', gap: 0.5 })),
      at(375, 716, throne()),
      pair(290, (x) => at(x, 712, pillar(46, 596))),
      pair(212, (x) => at(x, 712, pillar(42, 560, { color: '#ffe6f4' }))),
    ],
  );
