import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { fly, huaNode } from './effects.ts';
import { GameProloguePrefab } from './GamePrologue.prefab.ts';
import type { GamePrologue } from './GamePrologue.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.V_GamePrologue]: GamePrologue;
  }
}

export default bundle({
  name: 'v_chapterone',
  prefabs: { GamePrologue: GameProloguePrefab, fly, huaNode },
  sounds,
  // all pictures, since most of them appear late in the scene
  lazy: [''],
});
