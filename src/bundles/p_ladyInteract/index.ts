import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { AddTip, GiftIcon } from './flying.prefab.ts';
import { sounds } from './sounds.ts';
import { UILadyInteractPrefab } from './UILadyInteract.prefab.ts';
import type { UILadyInteract } from './UILadyInteract.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_LadyInteract]: UILadyInteract;
  }
}

export default bundle({
  name: 'p_ladyInteract',
  prefabs: { UILadyInteract: UILadyInteractPrefab, GiftIcon, AddTip },
  sounds,
});
