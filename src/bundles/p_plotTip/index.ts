import { bundle } from '#engine';
import { UIPlotTipPrefab } from './UIPlotTip.prefab.ts';

export default bundle({ name: 'p_plotTip', prefabs: { UIPlotTip: UIPlotTipPrefab } });
