import { bundle } from '#engine';
import { GameRestockPopupPrefab } from './GameRestockPopup.prefab.ts';

export default bundle({ name: 'p_game_restock', prefabs: { GameRestockPopup: GameRestockPopupPrefab } });
