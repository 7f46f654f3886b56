import { bundle } from '#engine';
import { ChangLeFangPrefab } from './ChangLeFang.prefab.ts';
import { sounds } from './sounds.ts';

export default bundle({ name: 'v_changLeFang', prefabs: { ChangLeFang: ChangLeFangPrefab }, sounds });
