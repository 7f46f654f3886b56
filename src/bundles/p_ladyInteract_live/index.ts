import { bundle } from '#engine';
import { sounds } from './sounds.ts';
import { LadyLive_1Prefab, UILadyInteract_livePrefab } from './UILadyInteract_live.prefab.ts';

export default bundle({
  name: 'p_ladyInteract_live',
  /** Stages by the group of their lady. */
  prefabs: { UILadyInteract_live: UILadyInteract_livePrefab, 1: LadyLive_1Prefab },
  sounds,
});
