import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { p_PlotInteractPrefab } from './p_PlotInteract.prefab.ts';
import type { p_PlotInteract } from './p_PlotInteract.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_PlotInteract]: p_PlotInteract;
  }
}

export default bundle({ name: 'p_plotInteract', prefabs: { p_PlotInteract: p_PlotInteractPrefab }, sounds });
