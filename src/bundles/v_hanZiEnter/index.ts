import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { sounds } from './sounds.ts';
import { UIHanZiEnterPrefab } from './UIHanZiEnter.prefab.ts';
import type { UIHanZiEnter } from './UIHanZiEnter.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.V_HanZiEnter]: UIHanZiEnter;
  }
}

export default bundle({ name: 'v_hanZiEnter', prefabs: { UIHanZiEnter: UIHanZiEnterPrefab }, sounds });
