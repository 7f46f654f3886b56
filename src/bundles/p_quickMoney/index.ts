import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { UIPopupQuickMoneyPrefab } from './UIPopupQuickMoney.prefab.ts';
import type { UIPopupQuickMoney } from './UIPopupQuickMoney.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_QuickMoney]: UIPopupQuickMoney;
  }
}

export default bundle({ name: 'p_quickMoney', prefabs: { UIPopupQuickMoney: UIPopupQuickMoneyPrefab } });
