import { bundle } from '#engine';
import { UIOfflineRewardPrefab } from './UIOfflineReward.prefab.ts';

export default bundle({ name: 'p_offline', prefabs: { UIOfflineReward: UIOfflineRewardPrefab } });
