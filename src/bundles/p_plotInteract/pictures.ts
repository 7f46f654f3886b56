import { CAST } from '../../../tools/art/figures/cast.js';
import { bust, figure } from '../../../tools/art/figures/figure.js';
import { pictures, standing } from '../../../tools/pictures/list.js';

export default pictures({
  'texture/me': standing(() => bust(figure({ ...CAST.hero, holds: undefined }), 500, { clip: 'talk', t: 0.2 })),
});
