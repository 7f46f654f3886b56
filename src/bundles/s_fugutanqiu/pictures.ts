// The table, what moves on it, and the girl who cheers behind it.
import { WIDE_BACKDROPS } from '#art/backdrops';
import { ROOM_WIDTH } from '#art/rooms';
import { backdrop, frame, pictures, piece, skeleton, standing } from '#pictures/list';
import { cabinet } from './art/cabinet.ts';
import * as parts from './art/parts.ts';

const BALLS = ['#ff7a3c', '#3fb8f0', '#5cc85a', '#ff5f9e'];

export default pictures(
  {
    'texture/fair': backdrop(WIDE_BACKDROPS.fair, { w: ROOM_WIDTH }),
    'texture/cabinet': standing(cabinet, { scale: 1.5 }),
    ...Object.fromEntries(BALLS.map((color, i) => [`texture/ball/${i}`, piece(() => parts.ball(color))])),
    'texture/shine': piece(parts.shine),
    'texture/streak': frame(16, 32, parts.streak),
    'texture/peg': piece(parts.peg),
    'texture/pinwheel': piece(parts.pinwheel),
    'texture/cushion': piece(parts.cushion),
    'texture/whirl': piece(parts.whirl),
    'texture/club': standing(parts.club),
    'texture/spring': piece(parts.spring),
    'texture/lamp/on': piece(() => parts.lamp(true)),
    'texture/lamp/off': piece(() => parts.lamp(false)),
    'texture/strike': piece(parts.strike),
    'texture/balls': piece(parts.ballIcon),
    ...Object.fromEntries(
      parts.glyphs.map((number) => {
        const { w, art } = parts.glyph(number);
        return [`texture/numerical/${number}`, frame(w, 42, () => art)];
      }),
    ),
  },
  { 'spine/girl': skeleton(parts.hostess, { idle: 'idle', touch: 'win' }) },
);
