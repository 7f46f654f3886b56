import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import type { UILoading } from './UILoading.ts';
import { uiLoading } from './UILoading.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.L_Loading]: UILoading;
  }
}

export default bundle({ name: 'l_loading', prefabs: { UILoading: uiLoading } });
