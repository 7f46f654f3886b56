import { CARS } from '#art/cars';
import { BANNER, moveBanner } from '#art/figures/banner';
import { CAST } from '#art/figures/cast';
import { forecourt } from '#art/forecourt';
import { at, flat, outline } from '#art/paint';
import { ROOM_WIDTH } from '#art/rooms';
import { backdrop, pictures, piece, skeleton } from '#pictures/list';
import { garden } from './art/garden.ts';
import { MACHINE, machine } from './art/machine.ts';
import * as people from './art/people.ts';

export default pictures(
  {
    'texture/garden': backdrop(garden, { w: ROOM_WIDTH }),
    'texture/evening': backdrop(() => forecourt('dusk'), { w: ROOM_WIDTH }),
    'texture/car': piece(() => CARS.car2()),
    'texture/photo': piece(people.photo),
    'texture/petal': piece(() => flat(outline('0,-14! 11,-4 9,10 0,14 -9,10 -11,-4'), '#ffb3cc')),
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
