import { CAST } from '../../../tools/art/figures/cast.js';
import { ROOM_WIDTH } from '../../../tools/art/rooms.js';
import { backdrop, pictures, piece, skeleton } from '../../../tools/pictures/list.js';
import { emptied, goodsShelf, shop, stamp } from './art.ts';

export default pictures(
  {
    'texture/shop': backdrop(shop, { w: ROOM_WIDTH }),
    'texture/shelf': piece(goodsShelf, { scale: 1.5 }),
    'texture/emptied': piece(emptied, { scale: 1 }),
    'texture/stamp': piece(stamp),
  },
  { 'spine/bear': skeleton(CAST.bear, { idle: 'idle', win: 'win' }) },
);
