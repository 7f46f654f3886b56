import { bundle } from '#engine';
import { UIPopupUpgradePrefab } from './UIPopupUpgrade.prefab.ts';

export default bundle({ name: 'p_upgrade', prefabs: { UIPopupUpgrade: UIPopupUpgradePrefab } });
