import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { plotGame_YueDingPrefab } from './plotGame_YueDing.prefab.ts';
import type { plotGame_YueDing } from './plotGame_YueDing.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.V_plotGame_YueDing]: plotGame_YueDing;
  }
}

export default bundle({ name: 'p_plotGame_YueDing', prefabs: { plotGame_YueDing: plotGame_YueDingPrefab }, sounds });
