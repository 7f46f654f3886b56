import { CAST } from '#art/figures/cast';
import { ROOM_WIDTH } from '#art/rooms';
import { backdrop, pictures, piece, skeleton } from '#pictures/list';
import { emptied, goodsShelf, shop, stamp } from './art/shop.ts';

export default pictures(
  {
    'texture/shop': backdrop(shop, { w: ROOM_WIDTH }),
    'texture/shelf': piece(goodsShelf, { scale: 1.5 }),
    'texture/emptied': piece(emptied, { scale: 1 }),
    'texture/stamp': piece(stamp),
  },
  { 'spine/bear': skeleton(CAST.bear, { idle: 'idle', win: 'win' }) },
);
