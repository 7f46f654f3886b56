import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { GameMailPrefab } from './GameMail.prefab.ts';
import type { GameMail } from './GameMail.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.V_GameMail]: GameMail;
  }
}

export default bundle({
  name: 'v_gameMail',
  prefabs: { GameMail: GameMailPrefab },
  sounds,
  lazy: ['texture/mailTalkPic/'],
});
