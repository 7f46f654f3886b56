import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { cxz_YuChang2Prefab } from './cxz_YuChang2.prefab.ts';
import type { cxz_YuChang2 } from './cxz_YuChang2.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.S_Cxz_YuChang2]: cxz_YuChang2;
  }
}

export default bundle({ name: 's_cxz_YuChang2', prefabs: { cxz_YuChang2: cxz_YuChang2Prefab }, sounds });
