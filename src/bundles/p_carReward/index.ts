import { bundle, effect } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { UIPopupCarRewardPrefab } from './UIPopupCarReward.prefab.ts';
import type { UIPopupCarReward } from './UIPopupCarReward.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_CarReward]: UIPopupCarReward;
  }
}

const horn = (at: number, tones: number[], hold: number) =>
  tones.map((tone) => ({
    wave: 'saw' as const,
    at,
    pitch: 294 * 2 ** (tone / 12),
    attack: 0.015,
    hold,
    fade: 0.16,
    lowpass: [1500, 3000] as [number, number],
  }));
/** Brass chords, then a shimmer. */
const newEquipment = effect(
  [
    ...horn(0, [0, 7], 0.06),
    ...horn(0.13, [4, 12], 0.06),
    ...horn(0.27, [7, 12, 16], 0.5),
    ...[24, 28, 31, 36].map((tone, i) => ({
      at: 0.4 + i * 0.07,
      pitch: 294 * 2 ** (tone / 12),
      fade: 0.35,
      volume: 0.5,
    })),
  ],
  { volume: 0.85, echo: [0.12, 0.25] },
);

export default bundle({
  name: 'p_carReward',
  prefabs: { UIPopupCarReward: UIPopupCarRewardPrefab },
  sounds: { 'audio/获得新装备': newEquipment },
});
