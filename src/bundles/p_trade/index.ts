import { bundle } from '#engine';
import { cash } from '#engine/sound/presets';
import type { PanelDef } from '#game/PanelDef';
import { UIPopupTradePrefab } from './UIPopupTrade.prefab.ts';
import type { UIPopupTrade } from './UIPopupTrade.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_Trade]: UIPopupTrade;
  }
}

export default bundle({
  name: 'p_trade',
  prefabs: { UIPopupTrade: UIPopupTradePrefab },
  sounds: { 'audio/成交': cash },
});
