import { bundle } from '#engine';
import { UIPlotRoutPrefab } from './UIPlotRout.prefab.ts';

export default bundle({ name: 'p_plotRoute', prefabs: { UIPlotRout: UIPlotRoutPrefab } });
