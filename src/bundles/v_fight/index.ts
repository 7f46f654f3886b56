import { bundle } from '#engine';
import { FightingFailPopupPrefab } from './FightingFailPopup.prefab.ts';
import { FightingWinPopupPrefab } from './FightingWinPopup.prefab.ts';
import { GameFightingPrefab } from './GameFighting.prefab.ts';
import { harmPrefPrefab } from './harmPref.prefab.ts';
import { sounds } from './sounds.ts';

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
