import { bundle } from '#engine';
import { coins } from '#engine/sound/presets';
import { UIPopupRankingPrefab } from './UIPopupRanking.prefab.ts';
import { UIPopupRankingRewardPrefab } from './UIPopupRankingReward.prefab.ts';

export default bundle({
  name: 'p_ranking',
  prefabs: { UIPopupRanking: UIPopupRankingPrefab, UIPopupRankingReward: UIPopupRankingRewardPrefab },
  sounds: { 'audio/金币掉落': coins },
});
