import { bundle } from '#engine';
import { levelPrefab } from './level.prefab.ts';
import { sounds } from './sounds.ts';

const name = 'Funny_OfficeWear2179';
export default bundle({ name, prefabs: { [name]: levelPrefab }, sounds });
