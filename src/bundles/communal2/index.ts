import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import type { UIHudBack } from '#game/widgets/UIHudBack';
import { backStrip } from '#game/widgets/UIHudBack';
import { globalGold, moneyTipView } from './coins.ts';
import { forcedGuide, guide, mask2 } from './guide.ts';
import { UIHudHeadPrefab } from './hud/UIHudHead.prefab.ts';
import type { UIHudHead } from './hud/UIHudHead.ts';
import { UIHudPopupTipPrefab } from './hud/UIHudPopupTip.prefab.ts';
import type { UIHudPopupTip } from './hud/UIHudPopupTip.ts';
import { sounds } from './sounds.ts';
import type { UITransitionLayer } from './UITransitionLayer.ts';
import { UITransitionLayerPrefab } from './UITransitionLayer.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.T_TransitionLayer]: UITransitionLayer;
    [PanelDef.H_HudBack]: UIHudBack;
    [PanelDef.H_HudHead]: UIHudHead;
    [PanelDef.T_TaskTip]: UIHudPopupTip;
  }
}

export default bundle({
  name: 'communal2',
  prefabs: {
    GlobalGold: globalGold,
    MoneyTipView: moneyTipView,
    ForcedGuide: forcedGuide,
    guide,
    mask2,
    UITransitionLayer: UITransitionLayerPrefab,
    UIHudHead: UIHudHeadPrefab,
    UIHudBack: () => backStrip(),
    UIHudPopupTip: UIHudPopupTipPrefab,
  },
  sounds,
  // each screen shows few of these pictures; the hosts fetch the rest once the player has something to do
  lazy: [''],
});
