import { CAST } from '#art/figures/cast';
import { treasure } from '#art/signs';
import { pictures, skeleton, standing } from '#pictures/list';

export default pictures(
  { 'texture/treasure': standing(() => treasure(420), { scale: 1.5 }) },
  { 'spine/cat': skeleton({ ...CAST.fortuneCat, holds: 'coin', stance: 'greet' }, { idle: 'wave', win: 'win' }) },
);
