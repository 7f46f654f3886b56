import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { UIPopupRemakePrefab } from './UIPopupRemake.prefab.ts';
import type { UIPopupRemake } from './UIPopupRemake.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_Remake]: UIPopupRemake;
  }
}

export default bundle({ name: 'p_remake', prefabs: { UIPopupRemake: UIPopupRemakePrefab } });
