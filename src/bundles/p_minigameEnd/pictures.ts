import { CAST } from '../../../tools/art/figures/cast.js';
import { icon } from '../../../tools/art/icons.js';
import { at, raised } from '../../../tools/art/paint.js';
import { cloud } from '../../../tools/art/scenery.js';
import { coin } from '../../../tools/art/signs.js';
import { pictures, piece, skeleton } from '../../../tools/pictures/list.js';

const RAIN = [
  [172, 24],
  [118, 58],
  [150, 120],
];

export default pictures(
  {
    'texture/rmb': piece(() => coin(40)),
    'texture/cloud': piece(() => [
      RAIN.map(([x, y]) => [at(x, y, icon('droplet', 30)), at(-x, y + 16, icon('droplet', 30))]),
      raised(cloud(380, '#b9bfd6')),
    ]),
  },
  { 'spine/hero': skeleton(CAST.hero, { win: 'win', lose: 'cry' }) },
);
