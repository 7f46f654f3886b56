import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { UIOfflineRewardPrefab } from './UIOfflineReward.prefab.ts';
import type { UIOfflineReward } from './UIOfflineReward.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_OfflineReward]: UIOfflineReward;
  }
}

export default bundle({ name: 'p_offline', prefabs: { UIOfflineReward: UIOfflineRewardPrefab } });
