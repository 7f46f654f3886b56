import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { plotGame_chezhengPrefab } from './plotGame_chezheng.prefab.ts';
import type { plotGame_chezheng } from './plotGame_chezheng.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.V_plotGame_chezheng]: plotGame_chezheng;
  }
}

export default bundle({
  name: 'p_plotGame_chezheng',
  prefabs: { plotGame_chezheng: plotGame_chezhengPrefab },
  sounds,
});
