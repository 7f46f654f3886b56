import { bundle } from '#engine';
import { UILadyPrefab } from './UILady.prefab.ts';

export default bundle({ name: 'p_lady', prefabs: { UILady: UILadyPrefab } });
