import { bundle } from '#engine';
import type { PanelDef } from '#game/PanelDef';
import { plotGame_otherStoryPrefab } from './plotGame_otherStory.prefab.ts';
import type { plotGame_otherStory } from './plotGame_otherStory.ts';
import { sounds } from './sounds.ts';

declare module '#game/panels/UIManager' {
  interface Panels {
    [PanelDef.V_plotGame_OtherStory]: plotGame_otherStory;
  }
}

export default bundle({
  name: 'p_plotGame_otherStory',
  prefabs: { plotGame_otherStory: plotGame_otherStoryPrefab },
  sounds,
});
