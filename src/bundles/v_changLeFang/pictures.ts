import { icon, standing as upright } from '#art/icons';
import { ROOM_WIDTH } from '#art/rooms';
import { backdrop, pictures, piece, standing } from '#pictures/list';
import { EMBLEMS, nameBoard, square, stalls } from './art/square.ts';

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
