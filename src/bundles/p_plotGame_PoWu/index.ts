import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { plotGame_PoWuPrefab } from './plotGame_PoWu.prefab.ts';
import type { plotGame_PoWu } from './plotGame_PoWu.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_plotGame_PoWu]: plotGame_PoWu;
  }
}

export default bundle({
  name: 'p_plotGame_PoWu',
  prefabs: { plotGame_PoWu: plotGame_PoWuPrefab },
  sounds,
});
