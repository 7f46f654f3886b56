import { bundle } from '#engine';
import { GameRewardItemsPrefab } from './GameRewardItems.prefab.ts';
import { UIRewardPopupPrefab } from './UIRewardPopup.prefab.ts';

export default bundle({
  name: 'p_gameReward',
  prefabs: { UIRewardPopup: UIRewardPopupPrefab, GameRewardItems: GameRewardItemsPrefab },
});
