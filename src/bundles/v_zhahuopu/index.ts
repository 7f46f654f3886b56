import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { sounds } from './sounds.ts';
import { UIZhaHuoPuPrefab } from './UIZhaHuoPu.prefab.ts';
import type { UIZhaHuoPu } from './UIZhaHuoPu.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.V_ZhaHuoPo]: UIZhaHuoPu;
  }
}

export default bundle({ name: 'v_zhahuopu', prefabs: { UIZhaHuoPu: UIZhaHuoPuPrefab }, sounds });
