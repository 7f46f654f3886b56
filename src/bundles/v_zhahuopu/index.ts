import { bundle } from '#engine';
import { sounds } from './sounds.ts';
import { UIZhaHuoPuPrefab } from './UIZhaHuoPu.prefab.ts';

export default bundle({ name: 'v_zhahuopu', prefabs: { UIZhaHuoPu: UIZhaHuoPuPrefab }, sounds });
