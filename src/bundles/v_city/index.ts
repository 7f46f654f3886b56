import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { GameCityPrefab } from './GameCity.prefab.ts';
import type { GameCity } from './GameCity.ts';
import { sounds } from './sounds.ts';
import { plotGame_Talk1Prefab } from './talk/plotGame_Talk1.prefab.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.V_GameCity]: GameCity;
  }
}

export default bundle({
  name: 'v_city',
  prefabs: { GameCity: GameCityPrefab, plotGame_Talk1: plotGame_Talk1Prefab },
  sounds,
});
