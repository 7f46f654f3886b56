import { CAST } from '#art/figures/cast';
import { icon } from '#art/icons';
import { at, raised } from '#art/paint';
import { cloud } from '#art/scenery';
import { coin } from '#art/signs';
import { frame, pictures, piece, skeleton } from '#pictures/list';

const RAIN = [
  [172, 24],
  [118, 58],
  [150, 120],
];

export default pictures(
  {
    'texture/rmb': frame(56, 44, () => at(6, 0, coin(40))), // keeps away from the word before it
    'texture/cloud': piece(() => [
      RAIN.map(([x, y]) => [at(x, y, icon('droplet', 30)), at(-x, y + 16, icon('droplet', 30))]),
      raised(cloud(380, '#b9bfd6')),
    ]),
  },
  { 'spine/hero': skeleton(CAST.hero, { win: 'win', lose: 'cry' }) },
);
