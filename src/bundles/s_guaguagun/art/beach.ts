import { garland } from '#art/furniture';
import { standing } from '#art/icons';
import { type Art, at, fade, flat } from '#art/paint';
import { onTablets, ROOM_WIDTH } from '#art/rooms';
import { floor, hills, pair, sailboat, sky, vignette } from '#art/scenery';

const w = ROOM_WIDTH;
const SEA = 176;
const SAND = 236;

/** Seen only above the stall, on tablets also beside it. */
export const beach = (): Art => [
  sky('day', { w, y: SEA, clouds: 5, sun: [190, 20] }),
  hills(SEA + 4, '#7cc8b0', { w, height: 46, to: SEA + 6 }),
  floor('water', '#2fa8e8', { w, y: SEA, to: SAND + 20, eye: SEA - 60 }),
  flat(
    `M0 ${SAND}Q125 ${SAND - 16} 250 ${SAND}T500 ${SAND}T750 ${SAND}T1000 ${SAND}V${SAND + 40}H0Z`,
    fade('down', '#ffffff', '#fff2cf'),
  ),
  floor('sand', '#ffdf9e', { w, y: SAND + 10, eye: 40 }),
  onTablets([
    at(440, SEA + 24, sailboat(74)),
    at(64, 330, standing('palm-tree', 270)),
    at(232, 306, standing('beach-with-umbrella', 120, { shadow: false })),
    garland([-130, -20], [375, -60], { kind: 'flags' }),
    garland([375, -60], [880, -20], { kind: 'flags' }),
    pair(434, (x) => [
      at(x, 470, standing('palm-tree', 250)),
      at(x, 680, standing('watermelon', 110)),
      at(x, 850, standing('ring-buoy', 100)),
      at(x, 1010, standing('spiral-shell', 84)),
      at(x, 1170, standing('crab', 100)),
    ]),
  ]),
  vignette('#e8a060', { w, strength: 0.25 }),
];
