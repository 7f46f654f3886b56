import { bundle } from '#engine';
import { cxzDaQiQiuPrefab } from './cxz_DaQiQiu.prefab.ts';
import { sounds } from './sounds.ts';

export default bundle({ name: 's_cxz_DaQiQiu', prefabs: { cxz_DaQiQiu: cxzDaQiQiuPrefab }, sounds });
