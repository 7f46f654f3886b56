import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { ChangLeFangPrefab } from './ChangLeFang.prefab.ts';
import type { ChangLeFang } from './ChangLeFang.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.V_ChangLeFang]: ChangLeFang;
  }
}

export default bundle({ name: 'v_changLeFang', prefabs: { ChangLeFang: ChangLeFangPrefab }, sounds });
