import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { plotGame_chezhengNextPrefab } from './plotGame_chezhengNext.prefab.ts';
import type { plotGame_chezhengNext } from './plotGame_chezhengNext.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.V_plotGame_chezhengNext]: plotGame_chezhengNext;
  }
}

export default bundle({
  name: 'p_plotGame_chezhengNext',
  prefabs: { plotGame_chezhengNext: plotGame_chezhengNextPrefab },
  sounds,
});
