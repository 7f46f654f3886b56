import { bundle } from '#engine';
import { UIOnlineRewardPrefab } from './UIOnlineReward.prefab.ts';

export default bundle({ name: 'p_onlineReward', prefabs: { UIOnlineReward: UIOnlineRewardPrefab } });
