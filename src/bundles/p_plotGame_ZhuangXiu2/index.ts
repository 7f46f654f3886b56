import { bundle } from '#engine';
import { plotGame_ZhuangXiu2Prefab } from './plotGame_ZhuangXiu2.prefab.ts';
import { sounds } from './sounds.ts';

export default bundle({
  name: 'p_plotGame_ZhuangXiu2',
  prefabs: { plotGame_ZhuangXiu2: plotGame_ZhuangXiu2Prefab },
  sounds,
});
