import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { plotGame_getLadyPrefab } from './plotGame_getLady.prefab.ts';
import type { plotGame_getLady } from './plotGame_getLady.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_plotGame_getLady]: plotGame_getLady;
  }
}

export default bundle({
  name: 'p_plotGame_getLady',
  prefabs: { plotGame_getLady: plotGame_getLadyPrefab },
  sounds,
});
