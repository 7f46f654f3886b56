import { bundle } from '#engine';
import { firstScene } from './FirstScene.ts';
import { sounds } from './sounds.ts';

export default bundle({ name: 'first_scene', prefabs: { FirstScene: firstScene }, sounds });
