import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { UIOnlineRewardPrefab } from './UIOnlineReward.prefab.ts';
import type { UIOnlineReward } from './UIOnlineReward.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_OnlineReward]: UIOnlineReward;
  }
}

export default bundle({ name: 'p_onlineReward', prefabs: { UIOnlineReward: UIOnlineRewardPrefab } });
