import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { GameRewardItemsPrefab } from './GameRewardItems.prefab.ts';
import { UIRewardPopupPrefab } from './UIRewardPopup.prefab.ts';
import type { UIRewardPopup } from './UIRewardPopup.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_GameReward]: UIRewardPopup;
  }
}

export default bundle({
  name: 'p_gameReward',
  prefabs: { UIRewardPopup: UIRewardPopupPrefab, GameRewardItems: GameRewardItemsPrefab },
});
