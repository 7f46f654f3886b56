import { bundle } from '#engine';
import { MiniGameJSGGWPrefab } from './MiniGameJSGGW.prefab.ts';
import { pooled } from './pooled.ts';
import { sounds } from './sounds.ts';

export default bundle({
  name: 's_jisuguanggaowang',
  prefabs: { MiniGameJSGGW: MiniGameJSGGWPrefab, ...pooled },
  sounds,
});
