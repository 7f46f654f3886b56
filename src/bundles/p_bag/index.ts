import { bundle } from '#engine';
import { UIPopupBagPrefab } from './UIPopupBag.prefab.ts';

export default bundle({ name: 'p_bag', prefabs: { UIPopupBag: UIPopupBagPrefab } });
