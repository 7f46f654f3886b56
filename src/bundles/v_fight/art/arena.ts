import { foam } from '#art/carwash';
import { board, garland } from '#art/furniture';
import { standing } from '#art/icons';
import { type Art, at, box, dark, dice, fade, flat, line, oval, rect, shape, soft, times } from '#art/paint';
import { onTablets, ROOM_WIDTH as w } from '#art/rooms';
import { FLOOR, floor, outOfFocus, pair, sky, skyline, vignette } from '#art/scenery';

const SKINS = ['#ffdcc4', '#ffcfae', '#eeb083', '#b97a50'];
const HAIR = ['#3b2730', '#5a3526', '#8a4a2b', '#d9a441', '#2f2f45'];
const SHIRTS = ['#ff7d6b', '#ffc83d', '#6bd36a', '#58b4f5', '#b78bff', '#ffffff', '#ff9ad0'];

/** Somebody in the crowd; some throw up their arms. */
function fan(random: () => number): Art {
  const pick = (list: string[]) => list[Math.floor(random() * list.length)];
  const skin = pick(SKINS);
  const shirt = pick(SHIRTS);
  const arms = random() < 0.45;
  return soft(
    [
      arms && line('M-20 -14Q-34 -40 -28 -62M20 -14Q34 -40 28 -62', skin, 11),
      flat(rect(-25, -24, 50, 60, 20), shirt),
      flat(oval(0, -42, 21), skin),
      flat('M-22 -42Q-24 -68 0 -68Q24 -68 22 -42Q12 -54 0 -53Q-12 -54 -22 -42Z', pick(HAIR)),
      flat(oval(-8, -38, 2.6), '#3b2730'),
      flat(oval(8, -38, 2.6), '#3b2730'),
      line('M-6 -31Q0 -25 6 -31', '#a03a3a', 3),
    ],
    { depth: 5 },
  );
}
function stands(): Art {
  const random = dice(11);
  return times(4, (row) => {
    const y = 462 + row * 62;
    return [
      times(15, (i) => at(i * 70 - 14 + (row % 2) * 35 + random() * 12, y + random() * 8, fan(random))),
      box(-20, y + 18, w + 40, 60, row % 2 ? '#7cc4ee' : '#93d2f4', { r: 6, depth: 10 }),
    ];
  });
}
/** Clear water on a bright floor. */
const puddle = (w: number): Art =>
  at(
    0,
    0,
    [
      flat(
        'M-130 0Q-120 -34 -40 -26Q10 -48 70 -26Q150 -20 128 8Q120 34 40 26Q-30 46 -70 24Q-140 26 -130 0Z',
        '#5cc4f4',
        0.6,
      ),
      line('M-84 -8Q-40 -24 20 -16M44 -18L66 -15', '#ffffff', 7, 0.85),
    ],
    { scale: w / 260 },
  );
const buoy = (x: number) => at(x, 690, standing('ring-buoy', 84, { shadow: false }));

/** A yard for water fights, as wide as tablets see it: the crowd sits where it stays dry. */
export const arena = (): Art => [
  sky('day', { y: 600, w, clouds: 4, sun: [735, 150] }),
  skyline(470, '#9cc6ea', { w, height: 210 }),
  pair(120, (x) => box(x - 8, 320, 16, 130, '#2f7fd0', { r: 6, depth: 6 }), w / 2),
  outOfFocus([stands()].flat().join(''), 1.2),
  at(w / 2, 336, board('喷水大擂台', 350, 86, { color: '#2f8fe0', ink: '#ffe27a', bulbs: '#fff3b0', size: 50 })),
  garland([-10, 350], [331, 300], { kind: 'flags', sag: 26 }),
  garland([669, 300], [w + 10, 350], { kind: 'flags', sag: 26 }),
  floor('tiles', '#a9e4f4', { w, second: '#8fd6ee', size: 170 }),
  // the barrier
  box(-20, FLOOR - 62, w + 40, 70, '#ffffff', { r: 10, depth: 12 }),
  times(14, (i) => flat(rect(i * 72 - 10, FLOOR - 52, 36, 48, 8), '#3f9fe8')),
  flat(rect(-20, FLOOR + 6, w + 40, 16), fade('down', '#2a145050', '#2a145000')),
  pair(300, buoy, w / 2),
  onTablets([
    // the ring
    at(375, 930, [
      flat(oval(0, 10, 352, 150), dark('#8fd6ee', 0.22), 0.8),
      shape(oval(0, 0, 346, 142), '#fff3dc', { depth: 10 }),
      flat(oval(0, 0, 322, 126), '#ff8a6b'),
      flat(oval(0, 0, 304, 116), '#ffe6b8'),
      flat(oval(0, 0, 120, 44), '#ffd58a'),
    ]),
    at(170, 1000, puddle(150)),
    at(560, 985, puddle(180)),
    at(86, 1130, puddle(230)),
    at(640, 1180, puddle(260)),
    at(52, 862, foam(120)),
    at(706, 850, foam(140)),
    at(700, 1080, standing('bucket', 90)),
    at(-62, 1010, standing('bucket', 84)),
    at(-40, 1240, puddle(150)),
    at(812, 960, puddle(140)),
  ]),
  vignette('#5f9fd8', { w, strength: 0.3 }),
];
