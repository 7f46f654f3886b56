// The fairground at dusk, and the four stalls in which games wait.
import { board, garland, stall } from '#art/furniture';
import { type IconName, standing } from '#art/icons';
import { type Art, at, fade, shape } from '#art/paint';
import { onPhones, onTablets, ROOM_WIDTH, roomFloor } from '#art/rooms';
import { bushes, hills, pair, SKY, sky, tree, vignette } from '#art/scenery';

export function square(): Art {
  const { air } = SKY.dusk;
  const w = ROOM_WIDTH;
  return onTablets([
    onPhones([
      sky('dusk', { w, y: 560 }),
      hills(520, '#b87ab0', { w, height: 60, to: 640 }),
      bushes(580, '#8f6aa8', { to: w, size: 90 }),
      roomFloor('sand', '#f0b27a', { y: 560 }),
    ]),
    shape(
      'M330 575Q375 570 420 575Q470 640 480 760Q500 1000 560 1500H190Q250 1000 270 760Q280 640 330 575Z',
      fade('down', '#f7be88', '#ffd7a6', '#ffe3bd'),
      { depth: 0 },
    ), // path
    at(375, 590, standing('ferris-wheel', 430, { haze: 0.14, air })),
    at(60, 600, standing('roller-coaster', 260, { haze: 0.24, air })),
    at(690, 605, standing('circus-tent', 230, { haze: 0.12, air })),
    garland([-130, 120], [880, 110], { kind: 'flags', sag: 60 }),
    garland([-130, 250], [880, 240], { sag: 50, colors: ['#ffd54a'] }),
    pair(450, (x) => at(x, 720, tree(330, { color: '#8f7ab0' }))),
    onPhones(vignette('#9a4f8a', { w })),
  ]);
}

const STALLS: Record<string, { goods: IconName[]; cloth: string }> = {
  qiqiu: { goods: ['balloon', 'bullseye', 'balloon'], cloth: '#ff5c50' },
  guaguale: { goods: ['ticket', 'money-bag', 'admission-tickets'], cloth: '#e8a11c' },
  xigua: { goods: ['watermelon', 'melon', 'watermelon'], cloth: '#34b24a' },
  danzhu: { goods: ['pool-8-ball', 'joystick', 'yo-yo'], cloth: '#2f8fea' },
};
export const stalls = Object.fromEntries(
  Object.entries(STALLS).map(([name, { goods, cloth }]) => [
    name,
    () => stall(296, goods, { colors: [cloth, '#fff6e3'] }),
  ]),
);
/** What stands on their roofs. */
export const EMBLEMS: Record<string, IconName> = {
  qiqiu: 'bullseye',
  guaguale: 'admission-tickets',
  xigua: 'watermelon',
  danzhu: 'pool-8-ball',
};
export const nameBoard = () => board('', 360, 104, { color: '#7a3ff2', edge: '#40158f', bulbs: '#ffe27a' });
