import { bundle } from '#engine';
import { UIPopupRemakePrefab } from './UIPopupRemake.prefab.ts';

export default bundle({ name: 'p_remake', prefabs: { UIPopupRemake: UIPopupRemakePrefab } });
