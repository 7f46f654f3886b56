import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { UIPopupDaWuWuPrefab } from './UIPopupDaWuWu.prefab.ts';
import type { UIPopupDaWuWu } from './UIPopupDaWuWu.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_DaWuWu]: UIPopupDaWuWu;
  }
}

export default bundle({ name: 'p_dawuwu', prefabs: { UIPopupDaWuWu: UIPopupDaWuWuPrefab } });
