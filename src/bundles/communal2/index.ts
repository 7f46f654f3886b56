import { bundle } from '#engine';
import { globalGold, moneyTipView } from './coins.ts';
import { forcedGuide, guide, mask2 } from './guide.ts';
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
  },
  sounds,
});
