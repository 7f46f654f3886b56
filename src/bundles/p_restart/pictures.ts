import { CAST } from '#art/figures/cast';
import { pictures, skeleton } from '#pictures/list';

export default pictures({}, { 'spine/hero': skeleton(CAST.heroPoor, { idle: 'cry' }) });
