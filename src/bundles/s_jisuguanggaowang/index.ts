import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { MiniGameJSGGWPrefab } from './MiniGameJSGGW.prefab.ts';
import type { MiniGameJSGGW } from './MiniGameJSGGW.ts';
import { pooled } from './pooled.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.S_MiniGameJSGGW]: MiniGameJSGGW;
  }
}

export default bundle({
  name: 's_jisuguanggaowang',
  prefabs: { MiniGameJSGGW: MiniGameJSGGWPrefab, ...pooled },
  sounds,
});
