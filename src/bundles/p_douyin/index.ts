import { bundle } from '#engine';
import { UIPopupSidebarPrefab } from './UIPopupSidebar.prefab.ts';

export default bundle({ name: 'p_douyin', prefabs: { UIPopupSidebar: UIPopupSidebarPrefab } });
