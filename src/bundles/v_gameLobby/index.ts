import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { perSecondRewardTip } from '#game/widgets/PerSecondRewardTip';
import { GameLobbyPrefab } from './GameLobby.prefab.ts';
import type { GameLobby } from './GameLobby.ts';
import { ladyTipDes, ladyTipDes2, ladyTipLove } from './hall/ladyTips.ts';
import { carWash, paomo, paopao, ripple, waterCenter, waterdrop, waterStart } from './pooled.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.V_GameLobby]: GameLobby;
  }
}

export default bundle({
  name: 'v_gameLobby',
  prefabs: {
    GameLobby: GameLobbyPrefab,
    CarWash: carWash,
    waterStart,
    waterCenter,
    waterdrop,
    paomo,
    paopao,
    ripple,
    PerSecondRewardTip: perSecondRewardTip,
    ladyTipLove,
    ladyTipDes,
    ladyTipDes2,
  },
  get sounds() {
    return sounds();
  },
  // one car and one gun at a time
  lazy: ['texture/washcar/car/', 'texture/washcar/squirtgun/', 'texture/hall'],
});
