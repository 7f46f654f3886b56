import { CAST } from '../../../tools/art/figures/cast.js';
import { treasure } from '../../../tools/art/signs.js';
import { pictures, skeleton, standing } from '../../../tools/pictures/list.js';

export default pictures(
  { 'texture/treasure': standing(() => treasure(420), { scale: 1.5 }) },
  { 'spine/cat': skeleton({ ...CAST.fortuneCat, holds: 'coin', stance: 'greet' }, { idle: 'wave', win: 'win' }) },
);
