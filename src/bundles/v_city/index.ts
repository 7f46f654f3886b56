import { bundle } from '#engine';
import { plotGame_Talk1Prefab } from './talk/plotGame_Talk1.prefab.ts';

export default bundle({ name: 'v_city', prefabs: { plotGame_Talk1: plotGame_Talk1Prefab } });
