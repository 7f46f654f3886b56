import { bundle } from '#engine';
import { UISuddenEventsPrefab } from './UISuddenEvents.prefab.ts';

export default bundle({ name: 'p_suddenEvents', prefabs: { UISuddenEvents: UISuddenEventsPrefab } });
