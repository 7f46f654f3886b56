import { bundle } from '#engine';
import { p_PlotInteractPrefab } from './p_PlotInteract.prefab.ts';
import { sounds } from './sounds.ts';

export default bundle({ name: 'p_plotInteract', prefabs: { p_PlotInteract: p_PlotInteractPrefab }, sounds });
