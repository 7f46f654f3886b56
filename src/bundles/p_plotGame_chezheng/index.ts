import { bundle } from '#engine';
import { plotGame_chezhengPrefab } from './plotGame_chezheng.prefab.ts';
import { sounds } from './sounds.ts';

export default bundle({
  name: 'p_plotGame_chezheng',
  prefabs: { plotGame_chezheng: plotGame_chezhengPrefab },
  sounds,
});
