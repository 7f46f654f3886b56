// The road, the machine above it, the mud and what is shot at it.
import { raised } from '#art/paint';
import { backdrop, frame, pictures, piece, skeleton, standing } from '#pictures/list';
import { cleanCar, field } from './art/field.ts';
import { GUNNER, gunner } from './art/hero.ts';
import * as works from './art/machine.ts';
import { mecha, missile, muzzleLight, waterJet } from './art/mecha.ts';
import { big, burst, small } from './art/monsters.ts';

const GATES = { blue: '#4cb8ff', green: '#5bd66a', purple: '#b07bff', yellow: '#ffc02e' };

export default pictures(
  {
    'texture/field': backdrop(field, { w: 1000 }),
    'texture/car': standing(cleanCar),
    'texture/pain': frame(750, 1334, works.pain, { scale: 0.25 }),
    'texture/machine': piece(works.machine),
    'texture/rail': piece(works.rail),
    'texture/hose': standing(works.hose),
    'texture/cup/back': standing(works.cupBack),
    'texture/cup/water': standing(works.cupWater),
    'texture/cup/front': standing(works.cupFront),
    'texture/drop': piece(works.drop),
    'texture/bar': piece(works.bar, { slice: [12, 0, 12, 0] }),
    'texture/peg': piece(works.peg),
    'texture/bolt': piece(works.bolted),
    'texture/padlock': piece(works.padlock),
    'texture/duck': standing(works.duckBoard),
    'texture/pickup': piece(works.pickup),
    ...Object.fromEntries(
      Object.entries(GATES).map(([tone, color]) => [
        `texture/gate/${tone}`,
        piece(works.gate(color), { slice: [18, 0, 18, 0] }),
      ]),
    ),
    'texture/monster/1': standing(() => small(false)),
    'texture/monster/1bite': standing(() => small(true)),
    'texture/monster/2': standing(() => big(false)),
    'texture/monster/2bite': standing(() => big(true)),
    'texture/burst': piece(burst),
    'texture/mecha': standing(mecha),
    'texture/muzzleLight': piece(muzzleLight),
    'texture/missile': piece(() => raised(missile())),
    'texture/jet': standing(waterJet),
  },
  { 'spine/hero': skeleton(gunner, GUNNER) },
);
