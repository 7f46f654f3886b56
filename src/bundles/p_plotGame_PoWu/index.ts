import { bundle } from '#engine';
import { plotGame_PoWuPrefab } from './plotGame_PoWu.prefab.ts';
import { sounds } from './sounds.ts';

export default bundle({
  name: 'p_plotGame_PoWu',
  prefabs: { plotGame_PoWu: plotGame_PoWuPrefab },
  sounds,
});
