import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { plotGame_WeddingPrefab } from './plotGame_Wedding.prefab.ts';
import type { plotGame_Wedding } from './plotGame_Wedding.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.V_plotGame_Wedding]: plotGame_Wedding;
  }
}

export default bundle({
  name: 'p_plotGame_Wedding',
  prefabs: { plotGame_Wedding: plotGame_WeddingPrefab },
  sounds,
});
