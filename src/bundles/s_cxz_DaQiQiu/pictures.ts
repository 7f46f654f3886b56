// The gallery, its wheel, balloons in three colours and the cork gun.
import { ROOM_WIDTH } from '#art/rooms';
import { backdrop, frame, pictures, piece, skeleton, standing } from '#pictures/list';
import * as balloon from './art/balloon.ts';
import * as gallery from './art/gallery.ts';
import { hostess, hostessClips } from './art/hostess.ts';

export default pictures(
  {
    'texture/gallery': backdrop(gallery.gallery, { w: ROOM_WIDTH }),
    'texture/wheel': piece(gallery.wheel, { scale: 1.5 }),
    'texture/hub': piece(gallery.hub),
    'texture/crosshair': piece(gallery.crosshair),
    'texture/gun': standing(gallery.gun),
    'texture/cork': piece(gallery.cork),
    'texture/corks': piece(gallery.corks),
    'texture/flash': piece(gallery.flash),
    ...Object.fromEntries(
      [0, 1, 2].flatMap((color) => [
        [`texture/balloon/${color}`, frame(154, 210, () => balloon.balloon(color), { scale: 1.5 })],
        [`texture/tear/${color}`, frame(203, 182, () => balloon.tear(color), { scale: 1 })],
        [`texture/shreds/${color}`, frame(255, 282, () => balloon.shreds(color), { scale: 1 })],
      ]),
    ),
  },
  { 'spine/hostess': skeleton(hostess, hostessClips) },
);
