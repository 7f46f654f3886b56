import { icon } from '#art/icons';
import { at, raised } from '#art/paint';
import { ROOM_WIDTH } from '#art/rooms';
import { backdrop, frame, pictures, piece, standing } from '#pictures/list';
import { CAR_PARTS } from './art/carParts.ts';
import * as factory from './art/factory.ts';

/** Longer sides of the parts. */
const WIDTHS = [82, 90, 120, 140, 194, 218, 266, 256, 272, 352, 372, 410, 464];
const TIER = 48;

export default pictures({
  ...Object.fromEntries(CAR_PARTS.map((art, i) => [`texture/part/${i + 1}`, standing(art)])),
  // sharp when small, for the row of tiers
  ...Object.fromEntries(
    CAR_PARTS.map((art, i) => [`texture/tier/${i + 1}`, piece(() => at(0, 0, art(), { scale: TIER / WIDTHS[i] }))]),
  ),
  'texture/heap': piece(() => factory.heap(CAR_PARTS)),
  'texture/hall': backdrop(factory.hall, { w: ROOM_WIDTH }),
  'texture/head': frame(ROOM_WIDTH, 260, factory.head, { scale: 1 }),
  'texture/rail': frame(ROOM_WIDTH, 30, factory.rail, { scale: 1.5 }),
  'texture/post': frame(40, 100, factory.post, { scale: 1 }),
  'texture/crane': standing(factory.crane),
  'texture/guideLine': piece(factory.guideLine, { scale: 1 }),
  'texture/brim': piece(factory.brim, { scale: 1 }),
  'texture/spark': piece(factory.spark, { scale: 1.5 }),
  'texture/blaze': piece(factory.blaze, { scale: 1.5 }),
  'texture/tool/sdc': piece(() => raised(factory.lightningHammer(64))),
  'texture/tool/zd': piece(() => raised(icon('bomb', 66))),
  'texture/tool/xpc': piece(() => raised(factory.eraser(66))),
  'texture/stamina': piece(() => raised(icon('battery', 52))),
  'texture/wheel': standing(factory.wheel),
  'texture/wheelRim': standing(factory.wheelRim),
  'texture/wheelHub': standing(factory.wheelHub),
});
