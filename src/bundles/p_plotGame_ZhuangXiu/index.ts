import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { plotGame_ZhuangXiuPrefab } from './plotGame_ZhuangXiu.prefab.ts';
import type { plotGame_ZhuangXiu } from './plotGame_ZhuangXiu.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.V_plotGame_ZhuangXiu]: plotGame_ZhuangXiu;
  }
}

export default bundle({
  name: 'p_plotGame_ZhuangXiu',
  prefabs: { plotGame_ZhuangXiu: plotGame_ZhuangXiuPrefab },
  sounds,
});
