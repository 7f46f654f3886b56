import { CAST } from '#art/figures/cast';
import { bust, figure } from '#art/figures/figure';
import { pictures, standing } from '#pictures/list';

export default pictures({
  'texture/me': standing(() => bust(figure({ ...CAST.hero, holds: undefined }), 500, { clip: 'talk', t: 0.2 })),
});
