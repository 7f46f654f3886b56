// The arena, the two sides of the duel and what flies between them.
import { splash } from '#art/carwash';
import type { CastName } from '#art/figures/cast';
import { icon } from '#art/icons';
import { at, flat, line, outline, rect, shape, times } from '#art/paint';
import { ROOM_WIDTH } from '#art/rooms';
import { backdrop, pictures, piece, skeleton, standing } from '#pictures/list';
import { arena } from './art/arena.ts';
import { boss, bossClips } from './art/bosses.ts';
import { armour, HERO, HERO_SLOTS, hero, WEAPONS } from './art/hero.ts';
import * as signs from './art/signs.ts';
import { flight, thrown } from './art/throws.ts';

const BOSSES = Array.from({ length: 11 }, (_, i) => `boss${String(i + 1).padStart(2, '0')}` as CastName);

/** A shot of the hero's gun; its tip lies at (0, 0). */
const jet = () => [
  shape(outline('0,0 -16,-15 -70,-11 -170,0! -70,11 -16,15'), '#6fd0ff', { depth: 6, shine: 1 }),
  flat(outline('-10,-3 -22,-8 -80,-5 -120,-1 -60,1'), '#ffffff', 0.85),
];

/** A swimming lane, with its rope along the lower edge. */
const lane = () => [
  shape(rect(-346, -27, 692, 54, 24), '#49b6f2', {
    depth: 7,
    over: times(13, (i) => line(`M${i * 56 - 350} ${(i % 2) * 16 - 10}q10 -7 20 0t20 0`, '#ffffff', 4, 0.4)),
  }),
];

export default pictures(
  {
    'texture/arena': backdrop(arena, { w: ROOM_WIDTH }),
    'texture/jet': standing(jet),
    'texture/splash': piece(() => splash(150)),
    ...Object.fromEntries(
      WEAPONS.map((gun, i) => [`texture/weapon/${i + 1}`, piece(() => at(0, 0, gun(), { scale: 1.9 }))]),
    ),
    'texture/weapon/4': piece(() => at(0, 0, armour(), { scale: 0.7 })),
    'texture/lane': piece(lane),
    'texture/goal': piece(() => icon('chequered-flag', 54)),
    'texture/first': piece(() => signs.stamp('首胜', '#e8453c')),
    'texture/repeat': piece(() => signs.stamp('再胜', '#1f9a3c')),
  },
  {
    'spine/player': skeleton(hero, HERO, { slots: HERO_SLOTS }),
    'spine/ready': skeleton(signs.ready, signs.READY, { idle: '' }),
    'spine/winfail': skeleton(signs.verdict, signs.VERDICT, { idle: '' }),
    'spine/quick': skeleton(signs.frenzy, { idle: signs.FRENZY }),
    'spine/upgrade': skeleton(signs.blaze, { go: signs.BLAZE }, { idle: '' }),
    ...Object.fromEntries(
      BOSSES.flatMap((name) => [
        [`spine/figure/${name}`, skeleton(boss(name), bossClips(name))],
        [`spine/figure/${name}_efx`, skeleton(thrown(name), { attack: flight(name) })],
      ]),
    ),
  },
);
