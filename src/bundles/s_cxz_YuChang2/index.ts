import { bundle } from '#engine';
import { cxz_YuChang2Prefab } from './cxz_YuChang2.prefab.ts';
import { sounds } from './sounds.ts';

export default bundle({ name: 's_cxz_YuChang2', prefabs: { cxz_YuChang2: cxz_YuChang2Prefab }, sounds });
