import { bundle } from '#engine';
import { perSecondRewardTip } from '#game/widgets/PerSecondRewardTip';
import { gameLobby } from './GameLobby.prefab.ts';
import { ladyTipDes, ladyTipDes2, ladyTipLove } from './menu/ladyTips.ts';
import { carWash, paomo, paopao, ripple, waterCenter, waterdrop, waterStart } from './pooled.ts';
import { sounds } from './sounds.ts';

export default bundle({
  name: 'v_gameLobby',
  prefabs: {
    GameLobby: gameLobby,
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
  sounds,
});
