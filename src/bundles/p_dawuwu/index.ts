import { bundle } from '#engine';
import { UIPopupDaWuWuPrefab } from './UIPopupDaWuWu.prefab.ts';

export default bundle({ name: 'p_dawuwu', prefabs: { UIPopupDaWuWu: UIPopupDaWuWuPrefab } });
