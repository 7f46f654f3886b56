import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { UIPopupBagPrefab } from './UIPopupBag.prefab.ts';
import type { UIPopupBag } from './UIPopupBag.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_Bag]: UIPopupBag;
  }
}

export default bundle({ name: 'p_bag', prefabs: { UIPopupBag: UIPopupBagPrefab } });
