import { bundle } from '#engine';
import { UIPopupRestartTipPrefab } from './UIPopupRestartTip.prefab.ts';

export default bundle({ name: 'p_restart', prefabs: { UIPopupRestartTip: UIPopupRestartTipPrefab } });
