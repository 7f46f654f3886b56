import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { GamePrologueNextPrefab } from './GamePrologueNext.prefab.ts';
import type { GamePrologueNext } from './GamePrologueNext.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.V_GamePrologueNext]: GamePrologueNext;
  }
}

export default bundle({
  name: 'v_gamePrologueNext',
  prefabs: { GamePrologueNext: GamePrologueNextPrefab },
  sounds,
});
