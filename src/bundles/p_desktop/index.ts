import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { UIPopupDesktopPrefab } from './UIPopupDesktop.prefab.ts';
import type { UIPopupDesktop } from './UIPopupDesktop.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_Desktop]: UIPopupDesktop;
  }
}

export default bundle({ name: 'p_desktop', prefabs: { UIPopupDesktop: UIPopupDesktopPrefab } });
