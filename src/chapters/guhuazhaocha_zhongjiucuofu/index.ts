import { bundle } from '#engine';
import { levelPrefab } from './level.prefab.ts';
import { sounds } from './sounds.ts';

const name = 'guhuazhaocha_zhongjiucuofu';
export default bundle({ name, prefabs: { [name]: levelPrefab }, sounds });
