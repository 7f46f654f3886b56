import { bundle } from '#engine';
import { coins } from '#engine/sound/presets';
import type { PanelDef } from '#game/PanelDef';
import { UIPopupRankingPrefab } from './UIPopupRanking.prefab.ts';
import type { UIPopupRanking } from './UIPopupRanking.ts';
import { UIPopupRankingRewardPrefab } from './UIPopupRankingReward.prefab.ts';
import type { UIPopupRankingReward } from './UIPopupRankingReward.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_Ranking]: UIPopupRanking;
    [PanelDef.P_RankingReward]: UIPopupRankingReward;
  }
}

export default bundle({
  name: 'p_ranking',
  prefabs: { UIPopupRanking: UIPopupRankingPrefab, UIPopupRankingReward: UIPopupRankingRewardPrefab },
  sounds: { 'audio/金币掉落': coins },
});
