import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { sounds } from './sounds.ts';
import { LadyLive_1Prefab, UILadyInteract_livePrefab } from './UILadyInteract_live.prefab.ts';
import type { UILadyInteract_live } from './UILadyInteract_live.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_LadyInteract_Live]: UILadyInteract_live;
  }
}

export default bundle({
  name: 'p_ladyInteract_live',
  /** Stages by the group of their lady. */
  prefabs: { UILadyInteract_live: UILadyInteract_livePrefab, 1: LadyLive_1Prefab },
  sounds,
});
