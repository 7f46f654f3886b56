// The bay, the boat with the angler, and what comes out of the water.
import { ROOM_WIDTH } from '#art/rooms';
import { backdrop, pictures, piece, skeleton, standing } from '#pictures/list';
import { bay } from './art/bay.ts';
import * as boat from './art/boat.ts';
import { COME, friends } from './art/friends.ts';
import { bentRod, ROD, restingRod } from './art/rods.ts';
import * as water from './art/water.ts';

export default pictures(
  {
    'texture/bay': backdrop(bay, { w: ROOM_WIDTH }),
    'texture/boat/stern': standing(boat.stern),
    'texture/boat/hull': standing(boat.hull),
    'texture/manyu': standing(boat.fullNet),
    'texture/gan1': standing(bentRod),
    'texture/water/crown': standing(water.crown),
    'texture/water/ripple': piece(water.ripple),
    'texture/water/fish': piece(water.fish),
    'texture/water/drop': piece(water.drop),
  },
  {
    'spine/angler': skeleton(boat.angler, { idle: 'idle', win: 'win' }),
    'spine/cat': skeleton(boat.cat, { idle: 'idle', win: 'hop' }),
    'spine/ganzi': skeleton(restingRod, ROD),
    'spine/wulian': skeleton(friends, { go: COME }, { idle: '' }),
  },
);
