import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { UIPlotTipPrefab } from './UIPlotTip.prefab.ts';
import type { UIPlotTip } from './UIPlotTip.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_PlotTip]: UIPlotTip;
  }
}

export default bundle({ name: 'p_plotTip', prefabs: { UIPlotTip: UIPlotTipPrefab } });
