import { bundle } from '#engine';
import { TransView } from './TransView.ts';

export default bundle({ name: 'resources', prefabs: { TransView } });
