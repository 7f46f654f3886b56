import { bundle } from '#engine';
import { GameKanShuPrefab } from './GameKanShu.prefab.ts';
import { pooled } from './pooled.ts';
import { sounds } from './sounds.ts';

export default bundle({ name: 'v_gameKanShu', prefabs: { GameKanShu: GameKanShuPrefab, ...pooled }, sounds });
