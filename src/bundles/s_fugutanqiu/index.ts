import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { FuGuTanQiuPrefab } from './FuGuTanQiu.prefab.ts';
import type { FuGuTanQiu } from './FuGuTanQiu.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.S_FuGuTanQiu]: FuGuTanQiu;
  }
}

export default bundle({ name: 's_fugutanqiu', prefabs: { FuGuTanQiu: FuGuTanQiuPrefab }, sounds });
