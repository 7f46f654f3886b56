import { bundle } from '#engine';
import { UIPopupGMPrefab } from './UIPopupGM.prefab.ts';

export default bundle({ name: 'p_gm', prefabs: { UIPopupGM: UIPopupGMPrefab } });
