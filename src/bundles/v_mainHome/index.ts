import { bundle } from '#engine';
import { calm } from '#engine/sound/musicPresets';
import type { PanelDef } from '#game/PanelDef';
import { MainSceneHomePrefab } from './MainSceneHome.prefab.ts';
import type { MainSceneHome } from './MainSceneHome.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.V_MainSceneHome]: MainSceneHome;
  }
}

export default bundle({
  name: 'v_mainHome',
  prefabs: { MainSceneHome: MainSceneHomePrefab },
  sounds: { 'audio/房间修好后bgm': calm },
});
