import { bundle } from '#engine';
import { uiLoading } from './UILoading.ts';

export default bundle({ name: 'l_loading', prefabs: { UILoading: uiLoading } });
