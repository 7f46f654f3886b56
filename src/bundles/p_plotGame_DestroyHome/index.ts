import { bundle } from '#engine';
import { plotGame_DestroyHomePrefab } from './plotGame_DestroyHome.prefab.ts';
import { sounds } from './sounds.ts';

export default bundle({
  name: 'p_plotGame_DestroyHome',
  prefabs: { plotGame_DestroyHome: plotGame_DestroyHomePrefab },
  sounds,
});
