import { bundle } from '#engine';
import { levelFiles } from '../kinds/zoom/files.ts';
import { levelPrefab } from './level.prefab.ts';
import { HINTS, LINES, REMARKS } from './lines.ts';
import { sounds } from './sounds.ts';

const name = 'guhuazhaocha_font_nannvxiangqing';
export default bundle({ name, prefabs: { [name]: levelPrefab }, json: levelFiles(HINTS, REMARKS, LINES), sounds });
