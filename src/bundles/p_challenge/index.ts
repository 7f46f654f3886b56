import { bundle } from '#engine';
import { tada } from '#engine/sound/presets';
import type { PanelDef } from '#game/PanelDef';
import { UIChallengePrefab } from './UIChallenge.prefab.ts';
import type { UIChallenge } from './UIChallenge.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_Challenge]: UIChallenge;
  }
}

export default bundle({
  name: 'p_challenge',
  prefabs: { UIChallenge: UIChallengePrefab },
  sounds: { 'audio/登场': tada },
});
