import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { UIPlotRoutPrefab } from './UIPlotRout.prefab.ts';
import type { UIPlotRout } from './UIPlotRout.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_PlotRoute]: UIPlotRout;
  }
}

export default bundle({ name: 'p_plotRoute', prefabs: { UIPlotRout: UIPlotRoutPrefab } });
