import { bundle } from '#engine';
import { GamePrologueNextPrefab } from './GamePrologueNext.prefab.ts';
import { sounds } from './sounds.ts';

export default bundle({
  name: 'v_gamePrologueNext',
  prefabs: { GamePrologueNext: GamePrologueNextPrefab },
  sounds,
});
