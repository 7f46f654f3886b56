import { bundle } from '#engine';
import { GameMailPrefab } from './GameMail.prefab.ts';
import { sounds } from './sounds.ts';

export default bundle({
  name: 'v_gameMail',
  prefabs: { GameMail: GameMailPrefab },
  sounds,
  later: ['texture/mailTalkPic/'],
});
