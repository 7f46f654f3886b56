import { bundle } from '#engine';
import { UIPopupDesktopPrefab } from './UIPopupDesktop.prefab.ts';

export default bundle({ name: 'p_desktop', prefabs: { UIPopupDesktop: UIPopupDesktopPrefab } });
