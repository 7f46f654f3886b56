// One small scene for each mini-game.
import { splash } from '#art/carwash';
import { CAST } from '#art/figures/cast';
import { bust, figure } from '#art/figures/figure';
import { type IconName, icon } from '#art/icons';
import { type Art, at, clipped, fade, flat, line, oval, polygon, raised, rect, ring, shape } from '#art/paint';
import { glitter } from '#art/signs';

import { frame, pictures } from '#pictures/list';

const [W, H] = [206, 146];
const plate = (inset: number, radius: number) =>
  rect(inset - W / 2, inset - H / 2, W - 2 * inset, H - 2 * inset, radius);

/** Sky with rays, what stands in it, a bright edge. */
const scene = (edge: string, from: string, to: string, things: () => Art) =>
  frame(W, H, () => [
    flat(plate(0, 26), edge),
    clipped(plate(4, 22), [
      flat(plate(0, 0), fade('down', from, to)),
      at(0, 10, ring(12, flat(polygon(0, 0, -22, -200, 22, -200), '#ffffff', 0.16))),
      things(),
    ]),
    line(plate(7, 19), '#ffffff', 2.5, 0.45),
  ]);
const put = (name: IconName, x: number, y: number, size: number, rotate = 0) =>
  at(x, y, raised(icon(name, size)), { rotate });
const ball = (x: number, y: number, color: string) => [
  flat(oval(x, y, 17), color),
  flat(oval(x - 5, y - 6, 5, 4), '#ffffff', 0.75),
];
const BALLS = ['#ff6b5e', '#ffc83d', '#4fc26b', '#4aa8f0', '#b678e6'];

/** She waits in a bubble over a heap of coloured balls. */
const rescue = () => [
  at(0, 62, bust(figure(CAST.lry), 112, { clip: 'cry', t: 0.2 })),
  flat(oval(0, -8, 72), fade('glow', '#ffffff00', '#bfe9ff30', '#ffffffa0')),
  flat(oval(-32, -44, 16, 9), '#ffffff', 0.8),
  Array.from({ length: 7 }, (_, i) => ball(-96 + i * 32, 62 - (i % 2) * 5, BALLS[i % 5])),
  Array.from({ length: 2 }, (_, i) => [ball(-88 + i * 176, 34, BALLS[3 - i])]),
];
const waterGun = () => [
  at(52, 74, bust(figure(CAST.ogre), 128, { clip: 'shiver', t: 0.1 })),
  flat(polygon(-22, -9, 30, -20, 30, 14, -22, 1), '#dff6ff', 0.95),
  at(34, -2, splash(58)),
  put('droplet', 4, -46, 24, 30),
  put('droplet', 88, -52, 20, -30),
  at(-56, 14, raised(icon('water-pistol', 84)), { flip: true, rotate: -4 }),
];
const leaflets = () => [
  flat(polygon(-40, -20, 40, -20, 120, 80, -120, 80), '#6d6a86'),
  [0, 1, 2].map((i) =>
    flat(polygon(-3 - i, -8 + i * 26, 3 + i, -8 + i * 26, 5 + i * 2, 8 + i * 28, -5 - i * 2, 8 + i * 28), '#ffe9a8'),
  ),
  put('oncoming-automobile', -34, 24, 84),
  put('oncoming-taxi', 46, -4, 58),
  put('page-with-curl', -72, -40, 42, -22),
  put('page-with-curl', 4, -46, 36, 16),
  put('page-with-curl', 78, 40, 50, 24),
];
const tyre = (r: number) => [
  raised(shape(oval(0, 0, r), '#4a4668', { depth: 6 })),
  shape(oval(0, 0, r * 0.6), '#dfe3f2', { depth: 3 }),
  ring(5, flat(oval(0, -r * 0.34, r * 0.1), '#8a8fb0')),
  flat(oval(0, 0, r * 0.12), '#8a8fb0'),
];
const merging = () => [
  flat(rect(-110, 36, 220, 50), '#b8743f'),
  at(-58, 8, tyre(36)),
  at(-8, 30, tyre(22)),
  put('gear', 48, 14, 72),
  put('wrench', 6, -34, 50, 20),
  put('battery', 86, 38, 44),
  put('nut-and-bolt', -80, -42, 34),
  at(30, -50, glitter(34)),
];
const fruits = () => [
  put('pineapple', -64, -8, 84, -14),
  put('watermelon', 60, 10, 84, 10),
  put('grapes', -10, -26, 62),
  put('strawberry', -28, 36, 54, -10),
  put('tangerine', 18, 42, 48),
  put('cherries', -82, 46, 40),
  put('banana', 44, -44, 52, 20),
];

export default pictures({
  'texture/icon/1': scene('#8a5a2a', '#ffe0a0', '#f5a95a', merging),
  'texture/icon/2': scene('#154c8c', '#8fd6ff', '#c9f0ff', leaflets),
  'texture/icon/3': scene('#17632a', '#7fe0c8', '#3fae8a', waterGun),
  'texture/icon/4': scene('#8e1b20', '#ffd0dc', '#ff9ab0', fruits),
  'texture/icon/5': scene('#40158f', '#d9b8ff', '#8a6af0', rescue),
});
