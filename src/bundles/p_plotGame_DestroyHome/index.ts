import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { plotGame_DestroyHomePrefab } from './plotGame_DestroyHome.prefab.ts';
import type { plotGame_DestroyHome } from './plotGame_DestroyHome.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.V_plotGame_DestroyHome]: plotGame_DestroyHome;
  }
}

export default bundle({
  name: 'p_plotGame_DestroyHome',
  prefabs: { plotGame_DestroyHome: plotGame_DestroyHomePrefab },
  sounds,
});
