import { bundle } from '#engine';
import { carParts } from './carPart.prefab.ts';
import { MiniGameAPFPrefab } from './MiniGameAPF.prefab.ts';
import { popups } from './popups.prefab.ts';
import { sounds } from './sounds.ts';
import { SynthesisEffect1, SynthesisEffect2 } from './synthesisEffects.ts';

export default bundle({
  name: 's_autoPartsFactory',
  prefabs: { MiniGameAPF: MiniGameAPFPrefab, ...carParts, SynthesisEffect1, SynthesisEffect2, ...popups },
  sounds,
});
