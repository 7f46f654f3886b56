import { bundle } from '#engine';
import { plotGame_WeddingPrefab } from './plotGame_Wedding.prefab.ts';
import { sounds } from './sounds.ts';

export default bundle({
  name: 'p_plotGame_Wedding',
  prefabs: { plotGame_Wedding: plotGame_WeddingPrefab },
  sounds,
});
