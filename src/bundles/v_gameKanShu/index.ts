import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { GameKanShuPrefab } from './GameKanShu.prefab.ts';
import type { GameKanShu } from './GameKanShu.ts';
import { pooled } from './pooled.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.V_GameKanShu]: GameKanShu;
  }
}

export default bundle({ name: 'v_gameKanShu', prefabs: { GameKanShu: GameKanShuPrefab, ...pooled }, sounds });
