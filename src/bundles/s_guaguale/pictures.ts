// The shop, its tickets, and what is printed on them.
import { ROOM_WIDTH } from '#art/rooms';
import { backdrop, frame, pictures, piece, skeleton, standing } from '#pictures/list';
import { CARD, card, circle, foil, paper, seal, spot } from './art/papers.ts';
import { desk, keeper, shop } from './art/shop.ts';
import { THEMES } from './art/themes.ts';
import { playingCard, TILE, tiles } from './art/tiles.ts';
import { PAPER_WIDTH, PAPERS, paperHeight, type TicketName } from './papers.ts';

const names = Object.keys(PAPERS) as TicketName[];

export default pictures(
  {
    'texture/shop': backdrop(shop, { w: ROOM_WIDTH }),
    'texture/desk': standing(desk, { scale: 1.5 }),
    ...Object.fromEntries(
      names.map((name) => [
        `texture/paper/${name}`,
        frame(PAPER_WIDTH, paperHeight(PAPERS[name]), () => paper(name), { scale: 1.5 }),
      ]),
    ),
    ...Object.fromEntries(
      names.map((name) => [`texture/ticket/${name}`, frame(CARD.w, CARD.h, () => card(THEMES[name]))]),
    ),
    ...Object.fromEntries(
      [...new Set(names.map((name) => PAPERS[name].area.h))].map((h) => [
        `texture/foil/${h}`,
        frame(640, h, () => foil(640, h), { scale: 1.5 }),
      ]),
    ),
    'texture/spot': frame(100, 100, spot, { slice: [24, 24, 24, 24] }),
    'texture/quan': frame(100, 100, circle, { slice: [44, 44, 44, 44] }),
    'texture/card': frame(58, 80, playingCard),
    'texture/seal': piece(seal),
    ...Object.fromEntries(tiles.map(({ name, art }) => [`texture/tile/${name}`, frame(TILE.w, TILE.h, art)])),
  },
  { 'spine/keeper': skeleton(keeper, { idle: 'talk' }) },
);
