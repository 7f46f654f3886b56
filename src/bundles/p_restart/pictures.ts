import { CAST } from '../../../tools/art/figures/cast.js';
import { pictures, skeleton } from '../../../tools/pictures/list.js';

export default pictures({}, { 'spine/hero': skeleton(CAST.heroPoor, { idle: 'cry' }) });
