import { bundle } from '#engine';
import { fly, huaNode } from './effects.ts';
import { GameProloguePrefab } from './GamePrologue.prefab.ts';
import { sounds } from './sounds.ts';

export default bundle({
  name: 'v_chapterone',
  prefabs: { GamePrologue: GameProloguePrefab, fly, huaNode },
  sounds,
});
