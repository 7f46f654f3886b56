import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { UIPopupRestartTipPrefab } from './UIPopupRestartTip.prefab.ts';
import type { UIPopupRestartTip } from './UIPopupRestartTip.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_Restart]: UIPopupRestartTip;
  }
}

export default bundle({ name: 'p_restart', prefabs: { UIPopupRestartTip: UIPopupRestartTipPrefab } });
