import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { plotGame_DefeatWFGPrefab } from './plotGame_DefeatWFG.prefab.ts';
import type { plotGame_DefeatWFG } from './plotGame_DefeatWFG.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.V_plotGame_DefeatWFG]: plotGame_DefeatWFG;
  }
}

export default bundle({
  name: 'p_plotGame_DefeatWFG',
  prefabs: { plotGame_DefeatWFG: plotGame_DefeatWFGPrefab },
  sounds,
});
