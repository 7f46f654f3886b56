import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { GuaGuaGunPrefab } from './GuaGuaGun.prefab.ts';
import type { GuaGuaGun } from './GuaGuaGun.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.S_GuaGuaGun]: GuaGuaGun;
  }
}

export default bundle({ name: 's_guaguagun', prefabs: { GuaGuaGun: GuaGuaGunPrefab }, sounds });
