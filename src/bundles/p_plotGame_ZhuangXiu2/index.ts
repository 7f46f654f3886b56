import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { plotGame_ZhuangXiu2Prefab } from './plotGame_ZhuangXiu2.prefab.ts';
import type { plotGame_ZhuangXiu2 } from './plotGame_ZhuangXiu2.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.V_plotGame_ZhuangXiu2]: plotGame_ZhuangXiu2;
  }
}

export default bundle({
  name: 'p_plotGame_ZhuangXiu2',
  prefabs: { plotGame_ZhuangXiu2: plotGame_ZhuangXiu2Prefab },
  sounds,
});
