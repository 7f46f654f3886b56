import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { sounds } from './sounds.ts';
import { ZhengJiuRuYanPrefab } from './ZhengJiuRuYan.prefab.ts';
import type { ZhengJiuRuYan } from './ZhengJiuRuYan.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.S_Zhengjiuruyan]: ZhengJiuRuYan;
  }
}

export default bundle({ name: 's_zhengjiuruyan', prefabs: { ZhengJiuRuYan: ZhengJiuRuYanPrefab }, sounds });
