import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { UIPopupMiniGamePrefab } from './UIPopupMiniGame.prefab.ts';
import type { UIPopupMiniGame } from './UIPopupMiniGame.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_MiniGame]: UIPopupMiniGame;
  }
}

export default bundle({ name: 'p_minigame', prefabs: { UIPopupMiniGame: UIPopupMiniGamePrefab } });
