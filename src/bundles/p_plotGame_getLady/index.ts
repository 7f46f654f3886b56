import { bundle } from '#engine';
import { plotGame_getLadyPrefab } from './plotGame_getLady.prefab.ts';
import { sounds } from './sounds.ts';

export default bundle({
  name: 'p_plotGame_getLady',
  prefabs: { plotGame_getLady: plotGame_getLadyPrefab },
  sounds,
});
