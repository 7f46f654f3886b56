// The street and its traffic, flyers and hands, the dancer, and what angry drivers do.
import { moveBanner } from '#art/figures/banner';
import { draw } from '#art/figures/figure';
import { backdrop, frame, pictures, piece, skeleton, standing } from '#pictures/list';
import { CARS, DRIVERS, launcher, pane } from './art/cars.ts';
import { cardHero, DANCE, DANCER, DEALING, HERO, soul, speaker } from './art/dancer.ts';
import { flyer, storm, stuck } from './art/flyers.ts';
import { flick, grip, palm } from './art/hands.ts';
import { ATTACK, blast, drop, rocket, slapping, splat } from './art/revenge.ts';
import { desk, road } from './art/street.ts';

const each = <T>(drawings: Record<string, T>, folder: string, picture: (art: T) => ReturnType<typeof piece>) =>
  Object.fromEntries(Object.entries(drawings).map(([name, art]) => [`texture/${folder}${name}`, picture(art)]));
const FLYERS = ['basic', 'elite', 'legendary'];

export default pictures(
  {
    'texture/road': backdrop(road, { w: 1000 }),
    ...each(CARS, 'car/', standing),
    ...each(DRIVERS, 'driver/', standing),
    'texture/driver/launcher': standing(launcher),
    'texture/driver/pane': standing(pane),
    ...Object.fromEntries(
      FLYERS.flatMap((kind) => [
        [`texture/flyer/${kind}`, piece(() => flyer(kind))],
        [`texture/stuck/${kind}`, piece(() => stuck(kind))],
      ]),
    ),
    'texture/ultimate': piece(storm),
    'texture/desk': frame(1000, 236, desk, { scale: 1 }),
    'texture/hand/palm': standing(palm),
    'texture/hand/grip': standing(grip),
    'texture/hand/flick': standing(flick),
    'texture/speaker': standing(speaker),
    'texture/soul': standing(soul),
    'texture/banner': frame(1040, 440, () => draw(moveBanner(HERO, 'win')), { scale: 1 }),
    'texture/tea/splat': piece(splat),
    'texture/tea/drop': piece(drop),
    'texture/rocket': piece(rocket),
    'texture/blast': piece(blast),
  },
  {
    'spine/dage': skeleton(DANCER, DANCE),
    'spine/ultimate': skeleton(cardHero, DEALING),
    'spine/palm': skeleton(slapping, { attack: ATTACK }, { idle: '' }),
  },
);
