import { CAST } from '#art/figures/cast';
import { UNEASY } from '#art/figures/clips';
import { bust, figure } from '#art/figures/figure';
import { pictures, standing } from '#pictures/list';

const hero = { ...CAST.hero, holds: undefined };

export default pictures({
  'texture/me': standing(() => bust(figure(hero), 500, { clip: 'talk', t: 0.2 })),
  'texture/meUneasy': standing(() => bust(figure(hero), 500, { clip: UNEASY, t: 0.2 })),
});
