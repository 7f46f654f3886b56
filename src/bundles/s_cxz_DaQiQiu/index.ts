import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { cxzDaQiQiuPrefab } from './cxz_DaQiQiu.prefab.ts';
import type { cxz_DaQiQiu } from './cxz_DaQiQiu.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.S_Cxz_DaQiQiu]: cxz_DaQiQiu;
  }
}

export default bundle({ name: 's_cxz_DaQiQiu', prefabs: { cxz_DaQiQiu: cxzDaQiQiuPrefab }, sounds });
