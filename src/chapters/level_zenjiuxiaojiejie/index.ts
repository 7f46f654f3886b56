import { bundle } from '#engine';
import { levelPrefab } from './level.prefab.ts';
import { sounds } from './sounds.ts';

const name = 'level_zenjiuxiaojiejie';
export default bundle({ name, prefabs: { [name]: levelPrefab }, sounds });
