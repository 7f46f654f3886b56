// The rival's mansion, wide enough for tablets.
import { board, door, frame, pillar, runner } from '#art/furniture';
import { icon, standing } from '#art/icons';
import { at, box, clear, fade, flat, floorShadow, GOLD, join, line, polygon, rect, shape, times } from '#art/paint';
import { onTablets, ROOM_WIDTH } from '#art/rooms';
import { bushes, floor, hills, pair, sky, tree, vignette } from '#art/scenery';

const GROUND = 690;
const WALL = '#ffe9c4';
const ROOF = '#8a5ad0';

const moneyStatue = () => [
  floorShadow(130),
  box(-52, -58, 104, 58, '#fff6e6', { r: 8 }),
  box(-62, -74, 124, 20, GOLD, { r: 8, depth: 6 }),
  at(0, -72, standing('money-bag', 112, { shadow: false })),
];
const mansion = () => [
  shape(polygon(-24, 300, 130, 176, 620, 176, 774, 300), ROOF, { depth: 14 }),
  times(9, (i) => line(`M${86 + i * 72} 292L${150 + i * 56} 190`, '#5f3aa8', 4, 0.35)),
  box(8, 290, 734, 404, WALL, { r: 8, depth: 14 }),
  box(-10, 278, 770, 34, GOLD, { r: 12, depth: 7 }),
  pair(262, (x) => [at(x, 480, frame(104, 118, { color: GOLD })), at(x, 660, frame(104, 118, { color: GOLD }))]),
  pair(152, (x) => at(x, GROUND, pillar(54, 372))),
  box(206, 300, 338, 34, '#fff6e6', { r: 8, depth: 7 }),
  at(375, GROUND + 2, door(176, 270, { color: '#b83a52', trim: GOLD })),
  at(375, 566, icon('crown', 78)),
  at(375, 322, board('富贵庄园', 330, 104, { color: '#b83a52', ink: '#ffe27a', bulbs: '#fff3b0' })),
];

export function estate(): string {
  const w = ROOM_WIDTH;
  return join([
    sky('day', { y: 640, w, clouds: 5, sun: [800, 90] }),
    hills(560, '#a9dcc0', { w, height: 110, seed: 4, to: 720 }),
    bushes(GROUND, '#6cc25a', { to: w, size: 120 }),
    onTablets(mansion()),
    floor('tiles', '#fff0d8', { y: GROUND, w, second: '#f3d7a8', size: 180 }),
    flat(rect(0, GROUND, w, 34), fade('down', clear('#4a2a5a', 0.3), clear('#4a2a5a', 0))),
    onTablets([
      runner(430, GROUND + 8, { color: '#d63a4c' }),
      pair(318, (x) => at(x, 752, moneyStatue())),
      pair(446, (x) => at(x, 770, tree(360))),
      pair(452, (x) => at(x, 960, standing('potted-plant', 170))),
    ]),
    vignette('#b07a4f', { w, strength: 0.3 }),
  ]);
}
