import { CAST } from '#art/figures/cast';
import { airConditioner } from '#art/furniture';
import { type Art, at } from '#art/paint';
import { frame, pictures, piece, skeleton, standing } from '#pictures/list';
import { LRY, lry, XIA, XS, xia } from './art/people.ts';
import { REPAIR, repair } from './art/repair.ts';
import * as shell from './art/shell.ts';
import * as things from './art/things.ts';

const wallPicture = (art: () => Art) => frame(shell.ROOM, 1180, () => at(-shell.ROOM / 2, -440, art()), { scale: 1 });
const floorPicture = (art: () => Art) => frame(shell.FLOOR_PICTURE.w, shell.FLOOR_PICTURE.h, art, { scale: 1 });

/** By look, the eight parts of the room. */
const LOOKS = {
  old: {
    wall: shell.oldWall,
    ground: shell.oldFloor,
    window: things.oldWindow,
    laoshudong: things.oldHole,
    bed: things.oldBed,
    dengju: things.oldLamp,
    qunuan: things.oldHeater,
    zhuozi: things.oldTable,
  },
  wrecked: {
    wall: shell.wreckedWall,
    ground: shell.wreckedFloor,
    window: things.wreckedWindow,
    laoshudong: things.wreckedHole,
    bed: things.wreckedBed,
    dengju: things.wreckedLamp,
    qunuan: things.wreckedHeater,
    zhuozi: things.wreckedTable,
  },
  new: {
    wall: shell.newWall,
    ground: shell.newFloor,
    window: things.newWindow,
    laoshudong: things.newHole,
    bed: things.newBed,
    dengju: things.newLamp,
    qunuan: things.newHeater,
    zhuozi: things.newTable,
  },
};
const drawn = (part: string, art: () => Art) =>
  part === 'wall' ? wallPicture(art) : part === 'ground' ? floorPicture(art) : standing(art);

export default pictures(
  {
    ...Object.fromEntries(
      Object.entries(LOOKS).flatMap(([look, parts]) =>
        Object.entries(parts).map(([part, art]) => [`texture/${look}/${part}`, drawn(part, art)]),
      ),
    ),
    'texture/kongtiao': piece(airConditioner),
    'texture/matong': standing(things.toilet),
    'texture/anmoyi': standing(things.massageChair),
  },
  {
    'spine/girl': skeleton(CAST.xs, XS),
    'spine/girl_liu': skeleton(lry, LRY),
    'spine/girl_xia': skeleton(xia, XIA),
    'spine/repair': skeleton(repair, { go: REPAIR }),
  },
);
