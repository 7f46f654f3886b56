import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { UIPopupUpgradePrefab } from './UIPopupUpgrade.prefab.ts';
import type { UIPopupUpgrade } from './UIPopupUpgrade.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_Upgrade]: UIPopupUpgrade;
  }
}

export default bundle({ name: 'p_upgrade', prefabs: { UIPopupUpgrade: UIPopupUpgradePrefab } });
