// The clearing with the money tree, the tools, and what flies off at every hit.

import { raised } from '#art/paint';
import { ROOM_WIDTH } from '#art/rooms';
import { chest } from '#art/signs';
import { backdrop, pictures, piece, skeleton } from '#pictures/list';
import { AXE, FLASH, flash, flyingAxe } from './art/axe.ts';
import { grove } from './art/grove.ts';
import { moneyTree, TREE } from './art/moneyTree.ts';
import { ENTRANCE, entrance, WOODCUTTER, woodcutter } from './art/tiger.ts';
import { TOOLS, toolPlate } from './art/tools.ts';
import { chips, leaves, log, notches } from './art/wood.ts';

const numbered = (folder: string, drawings: (() => Parameters<typeof piece>[0] extends () => infer A ? A : never)[]) =>
  Object.fromEntries(drawings.map((art, i) => [`texture/${folder}/${i + 1}`, piece(art)]));

export default pictures(
  {
    'texture/grove': backdrop(grove, { w: ROOM_WIDTH }),
    'texture/dropProp/mu1': piece(() => raised(log('plain'))),
    'texture/dropProp/mu2': piece(() => raised(log('camphor'))),
    'texture/dropProp/mu4': piece(() => raised(log('golden'))),
    'texture/dropProp/chest': piece(() => raised(chest(150))),
    ...numbered('trace', notches),
    ...numbered('bits', chips),
    ...numbered('leaf', leaves),
    ...Object.fromEntries(Object.entries(TOOLS).map(([name, art]) => [`texture/tool/${name}`, piece(art)])),
    'texture/plate/idle': piece(() => toolPlate('purple')),
    'texture/plate/running': piece(() => toolPlate('green')),
  },
  {
    'spine/tree': skeleton(moneyTree, TREE),
    'spine/axe': skeleton(flyingAxe, AXE),
    'spine/crash': skeleton(flash, { go: FLASH }, { idle: '' }),
    'spine/huhu': skeleton(woodcutter, WOODCUTTER),
    'spine/huhuGo': skeleton(entrance, ENTRANCE, { idle: '' }),
  },
);
