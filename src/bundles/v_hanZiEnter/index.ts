import { bundle } from '#engine';
import { sounds } from './sounds.ts';
import { UIHanZiEnterPrefab } from './UIHanZiEnter.prefab.ts';

export default bundle({ name: 'v_hanZiEnter', prefabs: { UIHanZiEnter: UIHanZiEnterPrefab }, sounds });
