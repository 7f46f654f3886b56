import { icon, standing } from '#art/icons';
import { type Art, at, dark, fade, flat, join, light, line, oval, rect, shape } from '#art/paint';
import { onTablets, ROOM_WIDTH as w } from '#art/rooms';
import { bushes, floor, hills, rock, SKY, sailboat, sky, vignette } from '#art/scenery';

/** Where the sea begins. */
const HORIZON = 500;
const SEA = '#35aef0';

/** Something in the water with the ripple round it. */
const afloat = (x: number, y: number, wide: number, art: Art) =>
  at(x, y, [flat(oval(0, 0, wide * 0.62, wide * 0.1), '#e4f9ff', 0.6), art]);

const lighthouse = (): Art => {
  const tower = 'M-24 0L-16 -150H16L24 0Z';
  const bands = [-128, -78, -28].map((y) => flat(rect(-40, y, 80, 24), '#ff6b5e'));
  return [
    shape(tower, '#fff6ec', { over: bands, depth: 7 }),
    shape(rect(-22, -162, 44, 14, 5), '#8a5a3a', { depth: 4 }),
    shape(rect(-13, -188, 26, 28, 4), '#ffe27a', { depth: 4 }),
    shape('M-20 -186Q0 -216 20 -186Z', '#ff6b5e', { depth: 5 }),
  ];
};

/** A landing stage on posts that comes in from the left, with what fishermen leave there. */
const jetty = (): Art => {
  const wood = '#c98f58';
  const post = (x: number, y: number) => [
    flat(oval(x, y + 58, 24, 6), '#e4f9ff', 0.7),
    shape(rect(x - 11, y, 22, 60, 6), dark(wood, 0.2), { depth: 6 }),
  ];
  return [
    [40, 110, 180, 240].map((x) => post(x, 600)),
    shape(rect(-60, 586, 330, 30, 8), wood, { depth: 7 }),
    shape('M-60 560H236L270 590H-60Z', fade('down', light(wood, 0.25), wood), { depth: 4 }),
    [10, 70, 130, 190].map((x) => line(`M${x} 562L${x + 8} 588`, dark(wood, 0.28), 3, 0.7)),
    at(42, 574, standing('basket', 74)),
    at(118, 578, standing('bucket', 58)),
    at(126, 530, icon('fish', 40), { rotate: 62 }),
    at(206, 576, standing('anchor', 60)),
  ];
};

/** A bay in the sun. Phones see its middle. */
export const bay = (): Art =>
  join([
    sky('day', { y: HORIZON + 20, w, sun: [250, 190], clouds: 5, seed: 7 }),
    hills(HORIZON - 50, light(SKY.day.air, 0.1), { w, height: 120, seed: 3, to: HORIZON + 10 }),
    hills(HORIZON - 8, '#8fd6a4', { w, height: 70, seed: 9, to: HORIZON + 10 }),
    floor('water', SEA, { y: HORIZON, w, eye: 300 }),
    flat(rect(0, HORIZON, w, 5), '#ffffff', 0.5),
    onTablets([
      at(640, HORIZON + 34, [
        flat(oval(0, 2, 170, 13), '#e4f9ff', 0.7),
        rock(250, 84, { color: '#a097b5', moss: '#7ccf5c', shadow: false }),
        at(66, -62, lighthouse()),
        bushes(-52, '#5fb86a', { from: -74, to: -14, size: 46 }),
      ]),
      afloat(150, HORIZON + 26, 60, sailboat(72)),
      jetty(),
      afloat(690, 720, 60, rock(64, 40, { moss: '#7ccf5c', shadow: false })),
      afloat(-60, 900, 110, rock(120, 80, { moss: '#7ccf5c', shadow: false })),
      afloat(812, 940, 110, rock(130, 90, { moss: '#7ccf5c', shadow: false })),
    ]),
    vignette('#5aa0c8', { w, strength: 0.3 }),
  ]);
