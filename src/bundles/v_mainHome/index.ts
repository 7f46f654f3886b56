import { bundle } from '#engine';
import { calm } from '#engine/sound/pieces';
import { MainSceneHomePrefab } from './MainSceneHome.prefab.ts';

export default bundle({
  name: 'v_mainHome',
  prefabs: { MainSceneHome: MainSceneHomePrefab },
  sounds: { 'audio/房间修好后bgm': calm },
});
