// Goods of the market stall.
import { type IconName, icon } from '#art/icons';
import { pictures, piece } from '#pictures/list';

const GOODS: Record<string, [IconName, hue?: number]> = {
  ciqi: ['amphora', 180],
  hbaoshi: ['gem-stone', 150],
  jiutan: ['sake'],
  longxia: ['lobster'],
  pangxie: ['crab'],
  shanzi: ['folding-hand-fan'],
  shoulian: ['prayer-beads'],
  shuzi: ['hair-pick'],
  touchai: ['chopsticks', 150],
  wazi: ['socks'],
  xiangrang: ['clutch-bag'],
  xiuhuaxie: ['flat-shoe'],
  yanzhi: ['lipstick'],
  yubanzhi: ['ring', 100],
};

export default pictures(
  Object.fromEntries(
    Object.entries(GOODS).map(([name, [picture, hue]]) => [
      `image/game1/${name}`,
      piece(() => icon(picture, 84, { hue }), { scale: 1.5 }),
    ]),
  ),
);
