import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import type { APFPopupGameFail } from './APFPopupGameFail.ts';
import type { APFPopupGameLottery } from './APFPopupGameLottery.ts';
import type { APFPopupGamePause } from './APFPopupGamePause.ts';
import type { APFPopupGameWin } from './APFPopupGameWin.ts';
import { carParts } from './carPart.prefab.ts';
import { MiniGameAPFPrefab } from './MiniGameAPF.prefab.ts';
import type { MiniGameAPF } from './MiniGameAPF.ts';
import { popups } from './popups.prefab.ts';
import { sounds } from './sounds.ts';
import { SynthesisEffect1, SynthesisEffect2 } from './synthesisEffects.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.S_MiniGameAPF]: MiniGameAPF;
    [PanelDef.P_APFGamePause]: APFPopupGamePause;
    [PanelDef.P_APFGameFail]: APFPopupGameFail;
    [PanelDef.P_APFGameWin]: APFPopupGameWin;
    [PanelDef.P_APFGameLottery]: APFPopupGameLottery;
  }
}

export default bundle({
  name: 's_autoPartsFactory',
  prefabs: { MiniGameAPF: MiniGameAPFPrefab, ...carParts, SynthesisEffect1, SynthesisEffect2, ...popups },
  sounds,
});
