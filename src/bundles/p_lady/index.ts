import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { UILadyPrefab } from './UILady.prefab.ts';
import type { UILady } from './UILady.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_Lady]: UILady;
  }
}

export default bundle({ name: 'p_lady', prefabs: { UILady: UILadyPrefab } });
