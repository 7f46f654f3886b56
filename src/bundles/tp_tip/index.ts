import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import type { UItext } from './UItext.ts';
import { uiText } from './UItext.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.TP_Tip]: UItext;
  }
}

export default bundle({ name: 'tp_tip', prefabs: { UItext: uiText } });
