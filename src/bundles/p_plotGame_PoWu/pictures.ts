import { FLIGHT, headband, monkeyKing } from '#art/figures/lodger';
import { icon } from '#art/icons';
import { at, flat, line, oval, shape } from '#art/paint';
import { oldBed } from '#art/ruins';
import { backdrop, pictures, piece, skeleton, standing } from '#pictures/list';
import { BANG, explosion, greenSplash, LAMP, lamp, SPLASH } from './art/bangs.ts';
import { rim } from './art/chosen.ts';
import { GIRL, girl, HANDYMAN, handyman, ICE, iceBlock, MOUSE_CLIPS, mouse } from './art/people.ts';
import * as room from './art/room.ts';
import * as tools from './art/tools.ts';

/** In the order of the items. */
const TOOLS = [
  tools.railing,
  () => icon('window', 100),
  tools.sweater,
  tools.costume,
  tools.burner,
  tools.sprayCan,
  tools.film,
  () => icon('bomb', 100),
  () => at(0, -56, tools.mop(), { scale: 0.62, rotate: 0 }),
  tools.hanky,
  tools.wheel,
  () => headband(),
];

export default pictures(
  {
    'texture/room': backdrop(room.room, { w: room.ROOM_WIDTH }),
    'texture/chuanghu': piece(room.brokenWindow),
    'texture/bed': standing(oldBed),
    'texture/bed2': standing(room.newBed),
    'texture/bed_hei': standing(room.burntBed),
    'texture/jiaoyin': piece(room.footprints),
    'texture/toilet': standing(room.toilet),
    'texture/zhandankeng': piece(room.crater),
    'texture/light/window': piece(room.windowRim),
    'texture/light/bed': standing(() => rim(oldBed())),
    'texture/light/toilet': standing(() => rim(room.toilet())),
    'texture/light/water': piece(() => rim(room.puddleShape())),
    'texture/pointer': piece(() => [
      shape('M-34 24H34L31 -38Q-10 -16 -34 24Z', '#f2b23c', { depth: 4 }),
      flat('M-22 26H25L23 -25Q-6 -8 -22 26Z', '#fff6e3'),
    ]),
    'texture/mark': piece(() => [
      shape('M-14 26L0 48L14 26Z', '#ffc83d', { depth: 4 }),
      shape(oval(0, 0, 34), '#ffc83d', { depth: 8 }),
      shape(oval(0, 0, 27), '#fff6e3', { depth: 3 }),
      icon('wrench', 40),
    ]),
    'texture/cross': piece(() => [
      shape(oval(0, 0, 36), '#e8453c', { depth: 8 }),
      line('M-14 -14L14 14M14 -14L-14 14', '#ffffff', 11),
    ]),
    'texture/win': piece(() => icon('house-with-garden', 210)),
    'texture/lose': piece(() => icon('derelict-house', 210)),
    ...Object.fromEntries(TOOLS.map((art, i) => [`texture/icon/${i + 1}`, piece(art)])),
  },
  {
    'spine/girl': skeleton(girl, GIRL),
    'spine/ice': skeleton(iceBlock, ICE),
    'spine/boy': skeleton(handyman, HANDYMAN),
    'spine/mouse': skeleton(mouse, MOUSE_CLIPS),
    'spine/mouseFly': skeleton(monkeyKing, { go: FLIGHT }),
    'spine/baozhi': skeleton(room.bars, room.BARS),
    'spine/muban': skeleton(room.newWindow, room.NEW_WINDOW),
    'spine/bugs': skeleton(room.bugs, { idle: room.BUGS }),
    'spine/greenPeng': skeleton(room.geyser, { idle: room.GEYSER }),
    'spine/baoxianmo': skeleton(room.wrapping, { go: room.WRAPPING }),
    'spine/water': skeleton(room.leak, { idle: room.LEAK }),
    'spine/dengBao': skeleton(lamp, LAMP),
    'spine/boom': skeleton(explosion, { go: BANG }),
    'spine/peng2': skeleton(greenSplash, { go: SPLASH }, { scale: 1 }),
  },
);
