import { bundle } from '#engine';
import { cash } from '#engine/sound/presets';
import { UIPopupTradePrefab } from './UIPopupTrade.prefab.ts';

export default bundle({
  name: 'p_trade',
  prefabs: { UIPopupTrade: UIPopupTradePrefab },
  sounds: { 'audio/成交': cash },
});
