import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { GameRestockPopupPrefab } from './GameRestockPopup.prefab.ts';
import type { GameRestockPopup } from './GameRestockPopup.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_GameRestock]: GameRestockPopup;
  }
}

export default bundle({ name: 'p_game_restock', prefabs: { GameRestockPopup: GameRestockPopupPrefab } });
