// A wedding by the sea, as wide as tablets see it.
import { flowerArch } from '#art/backdrops';
import { garland, runner, table } from '#art/furniture';
import { icon, standing } from '#art/icons';
import { at, clear, fade, flat, join, rect } from '#art/paint';
import { onTablets, ROOM_WIDTH } from '#art/rooms';
import { away, bushes, floor, hills, pair, sailboat, sky, tree, vignette } from '#art/scenery';

const LAWN = 690;

export function garden(): string {
  const w = ROOM_WIDTH;
  return join([
    sky('day', { y: 540, w, clouds: 5, sun: [770, 110] }),
    hills(520, '#a9d8e8', { w, height: 60, seed: 6, to: 560 }),
    floor('water', '#3fb2ef', { y: 530, to: 720, w }),
    at(250, 549, sailboat(92)),
    at(812, 544, sailboat(64)),
    bushes(LAWN + 6, '#7ccf5c', { to: w, size: 76 }),
    floor('grass', '#8fd86a', { y: LAWN, w }),
    flat(rect(0, LAWN, w, 40), fade('down', clear('#2a5a3a', 0.25), clear('#2a5a3a', 0))),
    onTablets([
      runner(330, LAWN + 10, { color: '#ffffff', border: '#ffb8cc' }),
      flowerArch(),
      garland([-140, 150], [375, 190], { kind: 'flags' }),
      garland([375, 190], [890, 150], { kind: 'flags' }),
      pair(438, (x) => at(x, 760, tree(360, { color: '#6cc27a' }))),
      pair(286, (x) => [at(x, 778, table(180, 104, { cloth: '#ffffff' }))]),
      at(88, 678, standing('birthday-cake', 96, { shadow: false })),
      at(662, 678, standing('clinking-glasses', 84, { shadow: false })),
      pair(326, (x) => at(x, 540, icon('balloon', 92, { hue: x < 375 ? -40 : 0 }))),
      [
        [262, 900],
        [492, 960],
        [226, 1080],
        [560, 1190],
        [176, 1290],
        [408, 850],
      ].map(([x, y], i) => away(x, y, icon('cherry-blossom', 44), 380 - (i % 2) * 60)),
    ]),
    vignette('#4f9a8a', { w, strength: 0.28 }),
  ]);
}
