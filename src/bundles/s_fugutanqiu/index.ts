import { bundle } from '#engine';
import { FuGuTanQiuPrefab } from './FuGuTanQiu.prefab.ts';
import { sounds } from './sounds.ts';

export default bundle({ name: 's_fugutanqiu', prefabs: { FuGuTanQiu: FuGuTanQiuPrefab }, sounds });
