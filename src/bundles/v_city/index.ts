import { bundle } from '#engine';
import { GameCityPrefab } from './GameCity.prefab.ts';
import { sounds } from './sounds.ts';
import { plotGame_Talk1Prefab } from './talk/plotGame_Talk1.prefab.ts';

export default bundle({
  name: 'v_city',
  prefabs: { GameCity: GameCityPrefab, plotGame_Talk1: plotGame_Talk1Prefab },
  sounds,
});
