import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { gameOptions } from './gameOptions.ts';
import { sounds } from './sounds.ts';
import { UIGuaGuaLePrefab } from './UIGuaGuaLe.prefab.ts';
import type { UIGuaGuaLe } from './UIGuaGuaLe.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.S_Guaguale]: UIGuaGuaLe;
  }
}

export default bundle({ name: 's_guaguale', prefabs: { UIGuaGuaLe: UIGuaGuaLePrefab }, json: { gameOptions }, sounds });
