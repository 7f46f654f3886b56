import { bundle } from '#engine';
import { plotGame_DefeatWFGPrefab } from './plotGame_DefeatWFG.prefab.ts';
import { sounds } from './sounds.ts';

export default bundle({
  name: 'p_plotGame_DefeatWFG',
  prefabs: { plotGame_DefeatWFG: plotGame_DefeatWFGPrefab },
  sounds,
});
