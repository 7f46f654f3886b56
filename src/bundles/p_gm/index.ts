import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { UIPopupGMPrefab } from './UIPopupGM.prefab.ts';
import type { UIPopupGM } from './UIPopupGM.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_GM]: UIPopupGM;
  }
}

export default bundle({ name: 'p_gm', prefabs: { UIPopupGM: UIPopupGMPrefab } });
