import { bundle, effect, voice } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { ladySounds } from '#game/sound/ladySounds';
import { UIPopupLadyRewardPrefab } from './UIPopupLadyReward.prefab.ts';
import type { UIPopupLadyReward } from './UIPopupLadyReward.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_LadyReward]: UIPopupLadyReward;
  }
}

/** A flash, and glass bells that fall out of it. */
const flash = effect(
  [
    { wave: 'noise', lowpass: [700, 8500], highpass: 500, attack: 0.16, fade: 0.22, volume: 0.7 },
    ...[0, 4, 7, 11, 12, 16, 19, 24].map((tone, i) => ({
      at: 0.18 + i * 0.045,
      pitch: 1047 * 2 ** (tone / 12),
      fade: 0.4,
      volume: 0.8 - i * 0.06,
    })),
  ],
  { volume: 0.75, echo: [0.1, 0.35] },
);
/** Each lady introduces herself; the clip has the name of her line. */
const sounds = ladySounds((ladies) => ({
  'audio/闪光': flash,
  ...Object.fromEntries(ladies.map(({ name, text }) => [`audio/${text}`, voice(name, text)])),
}));

export default bundle({
  name: 'p_ladyReward',
  prefabs: { UIPopupLadyReward: UIPopupLadyRewardPrefab },
  get sounds() {
    return sounds();
  },
});
