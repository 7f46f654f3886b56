import { bundle } from '#engine';
import { fanfare, wahWah } from '#engine/sound/presets';
import { UIPopupMiniGameEndPrefab } from './UIPopupMiniGameEnd.prefab.ts';

export default bundle({
  name: 'p_minigameEnd',
  prefabs: { UIPopupMiniGameEnd: UIPopupMiniGameEndPrefab },
  sounds: { 'audio/胜利音效': fanfare, 'audio/失败音效': wahWah },
});
