import { CAST } from '#art/figures/cast';
import { clear, fade, flat, rect } from '#art/paint';
import { ROOM_WIDTH } from '#art/rooms';
import { TONES } from '#art/ui';
import { backdrop, frame, pictures, piece, skeleton, standing } from '#pictures/list';
import * as town from './art/town.ts';
import { PLACES, type PlaceName } from './map.ts';

const CABS = ['#ff6b5e', '#ffb020', '#7a3ff2', '#ffffff', '#ff7fb5', '#3f9fe8'];

/** A name over a place: coral where one can go. */
const sign = (tone: 'coral' | 'grey') => () => [
  flat(rect(-50, -21, 100, 47, 23), '#4a2a10', 0.3),
  flat(rect(-50, -24, 100, 46, 23), '#ffffff'),
  flat(rect(-46, -20, 92, 38, 19), fade('down', ...TONES[tone].fill)),
];

export default pictures(
  {
    'texture/plan': backdrop(town.plan, { w: ROOM_WIDTH }),
    ...Object.fromEntries(
      (Object.keys(PLACES) as PlaceName[]).map((name) => [
        `texture/place/${name}`,
        standing(() => town.place(name), { scale: 1.5 }),
      ]),
    ),
    'texture/desk': standing(town.desk),
    'texture/corners': standing(town.corners, { scale: 1.5 }),
    'texture/park': standing(town.park, { scale: 1.5 }),
    'texture/grove': standing(town.grove, { scale: 1.5 }),
    ...Object.fromEntries(CABS.map((color, i) => [`texture/cab/${i + 1}`, piece(() => town.cab(color))])),
    'texture/sign/open': frame(100, 52, sign('coral'), { slice: [28, 0, 28, 0] }),
    'texture/sign/locked': frame(100, 52, sign('grey'), { slice: [28, 0, 28, 0] }),
    /** Air between the town and what is written over its far end. */
    'texture/haze': frame(16, 200, () => flat(rect(-8, -100, 16, 200), fade('down', '#d9f5ff', clear('#d9f5ff', 0))), {
      scale: 1,
    }),
  },
  { 'spine/ssr': skeleton(CAST.ssr, { talk: 'talk', idle: 'idle' }, { scale: 1.3 }) },
);
