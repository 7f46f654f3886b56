import { bundle } from '#engine';
import { fanfare, wahWah } from '#engine/sound/presets';
import type { PanelDef } from '#game/PanelDef';
import { UIPopupMiniGameEndPrefab } from './UIPopupMiniGameEnd.prefab.ts';
import type { UIPopupMiniGameEnd } from './UIPopupMiniGameEnd.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_MiniGameEnd]: UIPopupMiniGameEnd;
  }
}

export default bundle({
  name: 'p_minigameEnd',
  prefabs: { UIPopupMiniGameEnd: UIPopupMiniGameEndPrefab },
  sounds: { 'audio/胜利音效': fanfare, 'audio/失败音效': wahWah },
});
