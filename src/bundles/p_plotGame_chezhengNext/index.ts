import { bundle } from '#engine';
import { plotGame_chezhengNextPrefab } from './plotGame_chezhengNext.prefab.ts';
import { sounds } from './sounds.ts';

export default bundle({
  name: 'p_plotGame_chezhengNext',
  prefabs: { plotGame_chezhengNext: plotGame_chezhengNextPrefab },
  sounds,
});
