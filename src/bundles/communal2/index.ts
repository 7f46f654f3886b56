import { bundle } from '#engine';
import { backStrip } from '#game/widgets/UIHudBack';
import { globalGold, moneyTipView } from './coins.ts';
import { forcedGuide, guide, mask2 } from './guide.ts';
import { uiHudHead } from './hud/UIHudHead.prefab.ts';
import { uiHudPopupTip } from './hud/UIHudPopupTip.prefab.ts';
import { sounds } from './sounds.ts';
import { uiTransitionLayer } from './UITransitionLayer.ts';

export default bundle({
  name: 'communal2',
  prefabs: {
    GlobalGold: globalGold,
    MoneyTipView: moneyTipView,
    ForcedGuide: forcedGuide,
    guide,
    mask2,
    UITransitionLayer: uiTransitionLayer,
    UIHudHead: uiHudHead,
    UIHudBack: () => backStrip(),
    UIHudPopupTip: uiHudPopupTip,
  },
  sounds,
  later: ['texture/items/'],
});
