// Before the car wash, where customers stop and the story meets them. As wide as tablets see it. The game writes the
// shop's name on the board (`shopName`).
import { brush, puddle } from './backdrops.ts';
import { awning, board, lamp } from './furniture.ts';
import { icon, standing } from './icons.ts';
import { type Art, at, box, clear, dark, fade, flat, glow, join, light, line, rect, shape, times } from './paint.ts';
import { onTablets, ROOM_WIDTH } from './rooms.ts';
import { bushes, floor, pair, sky, skyline, tree, vignette } from './scenery.ts';

const GROUND = 690;
const LOOKS = {
  day: {
    wall: '#9fdcf0',
    trim: '#ffffff',
    houses: '#a6cdec',
    hedge: '#6cc25a',
    tiles: ['#f6dfb8', '#eccfa0'],
    shade: '#b07a4f',
  },
  dusk: {
    wall: '#9a8fd8',
    trim: '#ffe2c4',
    houses: '#a878b8',
    hedge: '#5f8f8a',
    tiles: ['#e0b2a8', '#d09c9e'],
    shade: '#5f3f9a',
  },
};

/** The open gate: dark inside, brushes left and right, a curtain of rags. */
const gate = (color: string): Art => [
  box(-196, -316, 392, 320, color, { r: 16, depth: 8 }),
  flat(rect(-172, -294, 344, 296), fade('down', '#35305c', '#6a6a9c')),
  [-140, 140].map((x, i) => at(x, 2, brush(i ? '#ff7fa8' : '#3fb8e8', '#e6eef6', 7))),
  times(13, (i) =>
    shape(rect(-170 + i * 26.4, -296, 24, 74 + (i % 3) * 12, 10), ['#ff6b5e', '#ffffff', '#4cb8f8'][i % 3], {
      depth: 5,
    }),
  ),
];
const shopWindow = (lit: boolean): Art => [
  box(-62, -176, 124, 130, '#ffffff', { r: 12, depth: 6 }),
  flat(rect(-50, -164, 100, 106, 6), lit ? fade('down', '#ffe9a0', '#ffb95c') : fade('corner', '#e4f9ff', '#7cc8f0')),
  at(-20, -90, icon('soap', 52)),
  at(24, -86, icon('sponge', 44)),
  at(0, -170, awning(150, 46)),
];

export function forecourt(mood: keyof typeof LOOKS = 'day'): string {
  const { wall, trim, houses, hedge, tiles, shade } = LOOKS[mood];
  const evening = mood === 'dusk';
  const w = ROOM_WIDTH;
  return join([
    sky(mood, { y: 640, w, clouds: 5, sun: [790, 70] }),
    skyline(610, houses, { w, height: 330, seed: 8, lit: evening ? 0.5 : 0 }),
    bushes(GROUND, hedge, { to: w, size: 110 }),
    onTablets([
      box(8, 300, 734, 396, wall, { r: 18, depth: 14 }),
      times(6, (row) => flat(rect(20, 352 + row * 56, 710, 3), dark(wall, 0.2), 0.25)),
      flat(rect(12, 600, 726, 92), light(dark(wall, 0.25), 0.1)),
      box(-14, 286, 778, 44, trim, { r: 16, depth: 8 }),
      at(375, GROUND, gate(trim)),
      pair(290, (x) => at(x, GROUND - 20, shopWindow(evening))),
      at(375, 330, board('', 470, 130, { bulbs: '#fff3b0' })),
      evening && at(375, 262, glow(330, { color: '#ff9a5c', strength: 0.5, ry: 150 })),
    ]),
    floor('tiles', tiles[0], { y: GROUND, w, second: tiles[1], size: 190 }),
    flat(rect(0, GROUND, w, 34), fade('down', clear('#4a2a5a', 0.3), clear('#4a2a5a', 0))),
    onTablets([
      pair(446, (x) => at(x, 742, tree(350, { color: hedge }))),
      at(30, 752, standing('potted-plant', 120)),
      at(716, 760, standing('bucket', 92)),
      at(120, 1170, puddle(190)),
      at(640, 1080, puddle(130)),
      evening &&
        pair(318, (x) => at(x, 330, [lamp(70, 40), at(0, 60, glow(120, { color: '#ffb84d', strength: 0.6 }))])),
      [230, 520].map((x) => line(`M${x} 720L${x < 375 ? x - 130 : x + 130} 1484`, '#ffffff', 12, 0.55)),
    ]),
    vignette(shade, { w, strength: evening ? 0.5 : 0.3 }),
  ]);
}
