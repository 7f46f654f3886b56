import { CARS } from '../../../tools/art/cars.js';
import { BANNER, moveBanner } from '../../../tools/art/figures/banner.js';
import { CAST } from '../../../tools/art/figures/cast.js';
import { forecourt } from '../../../tools/art/forecourt.js';
import { at } from '../../../tools/art/paint.js';
import { ROOM_WIDTH } from '../../../tools/art/rooms.js';
import { backdrop, pictures, piece, skeleton } from '../../../tools/pictures/list.js';
import { garden } from './art/garden.ts';
import { MACHINE, machine } from './art/machine.ts';
import * as people from './art/people.ts';

export default pictures(
  {
    'texture/garden': backdrop(garden, { w: ROOM_WIDTH }),
    'texture/evening': backdrop(() => forecourt('dusk'), { w: ROOM_WIDTH }),
    'texture/car': piece(() => CARS.car2()),
    'texture/photo': piece(people.photo),
    'texture/glove': piece(() => at(0, 10, people.bigHand(), { scale: 0.62, rotate: 12 })),
  },
  {
    'spine/boy': skeleton(people.hero, people.HERO),
    'spine/xia': skeleton(people.bride, people.GIRL),
    'spine/old': skeleton(people.mother, people.MOTHER),
    'spine/enemy': skeleton(people.groom, people.RIVAL),
    'spine/liu': skeleton(people.lady, people.LADY),
    'spine/oldMove': skeleton(people.whirled, { go: people.WHIRL }),
    'spine/dazhao': skeleton(() => moveBanner(CAST.heroRich, 'win'), { go: BANNER }),
    'spine/efx': skeleton(machine, MACHINE, { idle: 'idle' }),
  },
);
