import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { UIPopupSidebarPrefab } from './UIPopupSidebar.prefab.ts';
import type { UIPopupSidebar } from './UIPopupSidebar.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_Douyin]: UIPopupSidebar;
  }
}

export default bundle({ name: 'p_douyin', prefabs: { UIPopupSidebar: UIPopupSidebarPrefab } });
