// Where gifts take the lady: above the clouds, among the stars, onto a stage.

import { garland, stage } from '#art/furniture';
import { type IconName, type Recolor, standing } from '#art/icons';
import { type Art, at, dice, fade, flat, glow, join, oval, polygon, rect, shape, times } from '#art/paint';
import { onTablets, roomFloor, roomWall, ROOM_WIDTH as w } from '#art/rooms';
import { BOTTOM, cloud, hills, pair, sky, TOP, vignette } from '#art/scenery';

const hanging = (name: IconName, size: number, colors?: Recolor) => standing(name, size, { ...colors, shadow: false });

export function aboveTheClouds(): Art {
  const random = dice(4);
  const row = (y: number, size: number, n: number) =>
    times(n, (i) => at((w * (i + random() * 0.5)) / (n - 1), y + random() * 40, cloud(size * (0.85 + random() * 0.3))));
  return join([
    sky('day', { w, y: BOTTOM, clouds: 3, sun: [230, 230] }),
    onTablets([at(672, 590, hanging('kite', 100)), at(120, 470, hanging('dove', 96))]),
    row(700, 330, 5),
    row(850, 420, 5),
    row(1030, 520, 4),
    row(1240, 620, 4),
    flat(rect(0, 1290, w, BOTTOM - 1290), '#f2f8ff'),
    vignette('#7ab0e0', { w, strength: 0.25 }),
  ]);
}

export function amongTheStars(): Art {
  const random = dice(8);
  return join([
    flat(rect(0, TOP, w, BOTTOM - TOP), fade('down', '#151040', '#3a2380', '#7a3fa8')),
    at(300, 420, glow(420, { color: '#5f6fff', strength: 0.5 })),
    times(150, () => flat(oval(random() * w, TOP + random() * 1100, 1 + random() * 2.4), '#ffffff', 0.85)),
    onTablets([
      at(130, 360, hanging('ringed-planet', 190)),
      at(640, 300, hanging('globe-showing-asia-australia', 150)),
      at(620, 640, hanging('comet', 90)),
      at(90, 700, hanging('glowing-star', 60)),
    ]),
    hills(1010, '#a9a2d0', { w, height: 90, seed: 6 }),
    [
      [180, 1080, 70],
      [470, 1150, 96],
      [800, 1070, 80],
      [900, 1220, 90],
    ].map(([x, y, r]) => flat(oval(x, y, r, r * 0.3), '#7f78b0', 0.6)),
    vignette('#2a1a6a', { w, strength: 0.4 }),
  ]);
}

/** The lights change between two colours. */
export function showStage([wall, curtain, ray]: [string, string, string]): Art {
  const spot = (x: number, lean: number) =>
    `<g style="mix-blend-mode:screen">${flat(
      polygon(x - 24, TOP, x + 24, TOP, x + lean + 150, 1130, x + lean - 150, 1130),
      fade('down', `${ray}d0`, `${ray}10`),
    )}</g>`;
  const drape = (x: number) => times(4, (i) => shape(rect(x + i * 44, TOP, 50, 1010, 18), curtain, { depth: 12 }));
  return join([
    roomWall('paint', wall),
    roomFloor('boards', '#8a5aa8'),
    at(w / 2, 840, stage(980, 200, { color: '#c0629a', front: 70 })),
    drape(-30),
    drape(w - 150),
    onTablets([
      garland([-130, 190], [375, 160], { kind: 'flags' }),
      garland([375, 160], [880, 190], { kind: 'flags' }),
      garland([-130, 280], [880, 280], { sag: 80, colors: ['#ffd54a'] }),
      pair(270, (x) => at(x, 480, hanging('balloon', 120))),
      pair(215, (x) => at(x, 400, hanging('balloon', 96, { hue: 200 }))),
    ]),
    spot(130, 210),
    spot(w - 130, -210),
    spot(w / 2, 0),
    vignette('#5a2a7a', { w, strength: 0.35 }),
  ]);
}
