import { bundle, effect } from '#engine';
import { open, tada } from '#engine/sound/presets';
import type { PanelDef } from '#game/PanelDef';
import { UIPopupLotteryPrefab } from './UIPopupLottery.prefab.ts';
import type { UIPopupLottery } from './UIPopupLottery.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_Lottery]: UIPopupLottery;
  }
}

/** The pointer runs over the pegs, slower and slower. */
const turning = () => {
  const ticks: number[] = [];
  for (let at = 0, gap = 0.045; at < 3.7; at += gap) {
    ticks.push(at);
    if (at > 1) gap *= 1.09;
  }
  return effect(
    ticks.map((at) => ({ wave: 'triangle' as const, at, pitch: 1150, slide: 0.7, fade: 0.035 })),
    { volume: 0.55 },
  );
};

export default bundle({
  name: 'p_lottery',
  prefabs: { UIPopupLottery: UIPopupLotteryPrefab },
  sounds: { 'audio/打开转盘': open, 'audio/转盘转动': turning(), 'audio/获得奖励': tada },
});
