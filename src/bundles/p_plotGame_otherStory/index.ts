import { bundle } from '#engine';
import { plotGame_otherStoryPrefab } from './plotGame_otherStory.prefab.ts';
import { sounds } from './sounds.ts';

export default bundle({
  name: 'p_plotGame_otherStory',
  prefabs: { plotGame_otherStory: plotGame_otherStoryPrefab },
  sounds,
});
