import { icon, standing as upright } from '../../../tools/art/icons.js';
import { ROOM_WIDTH } from '../../../tools/art/rooms.js';
import { backdrop, pictures, piece, standing } from '../../../tools/pictures/list.js';
import { EMBLEMS, nameBoard, square, stalls } from './art.ts';

export default pictures({
  'texture/square': backdrop(square, { w: ROOM_WIDTH }),
  ...Object.fromEntries(Object.entries(stalls).map(([name, stall]) => [`texture/stall/${name}`, standing(stall)])),
  ...Object.fromEntries(
    Object.entries(EMBLEMS).map(([name, picture]) => [
      `texture/emblem/${name}`,
      standing(() => upright(picture, 128, { shadow: false })),
    ]),
  ),
  'texture/nameBoard': standing(nameBoard),
  'texture/balloon': piece(() => icon('balloon', 60), { scale: 1.5 }),
  /** Before a stall that is being rebuilt. */
  'texture/fence': standing(() => upright('construction', 150)),
});
