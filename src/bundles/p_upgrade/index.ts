import { bundle } from '#engine';
import { sounds } from './sounds.ts';
import { UIPopupUpgradePrefab } from './UIPopupUpgrade.prefab.ts';

export default bundle({ name: 'p_upgrade', prefabs: { UIPopupUpgrade: UIPopupUpgradePrefab }, sounds });
