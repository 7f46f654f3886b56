import { bundle } from '#engine';
import { plotGame_YueDingPrefab } from './plotGame_YueDing.prefab.ts';
import { sounds } from './sounds.ts';

export default bundle({ name: 'p_plotGame_YueDing', prefabs: { plotGame_YueDing: plotGame_YueDingPrefab }, sounds });
