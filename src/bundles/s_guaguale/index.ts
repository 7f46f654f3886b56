import { bundle } from '#engine';
import { gameOptions } from './gameOptions.ts';
import { sounds } from './sounds.ts';
import { UIGuaGuaLePrefab } from './UIGuaGuaLe.prefab.ts';

export default bundle({ name: 's_guaguale', prefabs: { UIGuaGuaLe: UIGuaGuaLePrefab }, json: { gameOptions }, sounds });
