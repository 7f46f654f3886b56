// A slice of melon as large as the screen, what rolls and lies on it, and the keeper of the stall.
import { ROOM_WIDTH } from '#art/rooms';
import { backdrop, pictures, piece, skeleton, standing } from '#pictures/list';
import { beach } from './art/beach.ts';
import { girl, girlClips } from './art/girl.ts';
import * as melon from './art/melon.ts';
import * as stall from './art/stall.ts';

export default pictures(
  {
    'texture/beach': backdrop(beach, { w: ROOM_WIDTH }),
    'texture/track': standing(stall.track, { scale: 1.5 }),
    'texture/desk': standing(stall.desk, { scale: 1.5 }),
    'texture/chair': standing(stall.chair),
    ...Object.fromEntries([1, 2, 3].map((i) => [`texture/xigua/xigua${i}`, piece(() => melon.melon(i - 1))])),
    'texture/shine': piece(melon.shine),
    'texture/shadow': piece(melon.shadow),
    'texture/cradle': piece(melon.cradle),
    'texture/juice': piece(melon.juice),
    'texture/pointer': standing(melon.pointer),
    'texture/power': standing(melon.power),
    ...Object.fromEntries(Object.entries(melon.bits).map(([name, art]) => [`texture/bits/${name}`, piece(art)])),
    ...Object.fromEntries(Object.entries(stall.planks).map(([name, art]) => [`texture/common/${name}`, piece(art)])),
  },
  { 'spine/girl': skeleton(girl, girlClips) },
);
