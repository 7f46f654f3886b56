import { bundle } from '#engine';
import { tada } from '#engine/sound/presets';
import { UIChallengePrefab } from './UIChallenge.prefab.ts';

export default bundle({
  name: 'p_challenge',
  prefabs: { UIChallenge: UIChallengePrefab },
  sounds: { 'audio/登场': tada },
});
