import { bundle } from '#engine';
import { UIPopupMiniGamePrefab } from './UIPopupMiniGame.prefab.ts';

export default bundle({ name: 'p_minigame', prefabs: { UIPopupMiniGame: UIPopupMiniGamePrefab } });
