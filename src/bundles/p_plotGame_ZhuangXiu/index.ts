import { bundle } from '#engine';
import { plotGame_ZhuangXiuPrefab } from './plotGame_ZhuangXiu.prefab.ts';
import { sounds } from './sounds.ts';

export default bundle({
  name: 'p_plotGame_ZhuangXiu',
  prefabs: { plotGame_ZhuangXiu: plotGame_ZhuangXiuPrefab },
  sounds,
});
