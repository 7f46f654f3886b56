import { bundle } from '#engine';
import { uiText } from './UItext.ts';

export default bundle({ name: 'tp_tip', prefabs: { UItext: uiText } });
