import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { FightingFailPopupPrefab } from './FightingFailPopup.prefab.ts';
import type { FightingFailPopup } from './FightingFailPopup.ts';
import { FightingWinPopupPrefab } from './FightingWinPopup.prefab.ts';
import type { FightingWinPopup } from './FightingWinPopup.ts';
import { GameFightingPrefab } from './GameFighting.prefab.ts';
import type { GameFighting } from './GameFighting.ts';
import { harmPrefPrefab } from './harmPref.prefab.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.P_Fight]: GameFighting;
    [PanelDef.P_FightWinPopup]: FightingWinPopup;
    [PanelDef.P_FightFailPopup]: FightingFailPopup;
  }
}

export default bundle({
  name: 'v_fight',
  prefabs: {
    GameFighting: GameFightingPrefab,
    FightingWinPopup: FightingWinPopupPrefab,
    FightingFailPopup: FightingFailPopupPrefab,
    harmPref: harmPrefPrefab,
  },
  sounds,
});
