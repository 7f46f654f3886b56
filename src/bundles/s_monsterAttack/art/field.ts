import { CARS } from '#art/cars';
import { standing } from '#art/icons';
import { type Art, at, clear, dice, fade, flat, floorShadow, join, light, oval, rect, times } from '#art/paint';
import { onTablets, ROOM_WIDTH as W } from '#art/rooms';
import { bushes, floor, hills, sky, skyline, tree, vignette } from '#art/scenery';

const GRASS = '#86cf58';
const ROAD = '#f0d3a0';
const LAWN = 800;
const FAR = 858;
const NEAR = 1246;

/** The country road of the monsters, and the hero's clean car. */
export function field(): Art {
  const random = dice(9);
  const bank = (y: number, side: number) =>
    times(W / 46 + 1, (i) => flat(oval(i * 46, y + side * random() * 8, 34, 13 + random() * 7), ROAD));
  return join([
    sky('day', { y: 700, w: W, clouds: 6, sun: [860, 90] }),
    skyline(720, '#a9d2f0', { w: W, height: 300, seed: 4 }),
    hills(770, '#9bdc86', { w: W, height: 90, seed: 3 }),
    bushes(LAWN, '#5fb750', { to: W, size: 96 }),
    floor('grass', GRASS, { y: LAWN, w: W }),
    flat(rect(0, FAR, W, NEAR - FAR), fade('down', '#e2bf88', ROAD, light(ROAD, 0.35))),
    bank(FAR, -1),
    bank(NEAR, 1),
    times(60, () => {
      const size = 3 + random() * 7;
      return flat(
        oval(random() * W, FAR + 14 + random() * (NEAR - FAR - 28), size, size * 0.45),
        random() < 0.5 ? '#fff3d6' : '#c99c64',
        0.55,
      );
    }),
    [-1, 1].map((side) => flat(rect(0, 1010 + side * 62, W, 10, 5), '#d3aa72', 0.35)),
    flat(rect(0, LAWN, W, 60), fade('down', clear('#24503a', 0.35), clear('#24503a', 0))),
    onTablets([
      at(-66, 830, tree(270)),
      at(820, 836, tree(300, { color: '#4fae58' })),
      at(62, 1318, standing('sunflower', 78)),
      at(150, 1334, standing('tulip', 54)),
      at(676, 1330, standing('mushroom', 54)),
      at(604, 1338, standing('blossom', 40)),
    ]),
    vignette('#6f9a58', { w: W, strength: 0.25 }),
  ]);
}

/** What he has just washed. */
export const cleanCar = () => [floorShadow(520), at(0, 0, CARS.car3())];
