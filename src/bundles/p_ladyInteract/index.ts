import { bundle } from '#engine';
import { AddTip, GiftIcon } from './flying.prefab.ts';
import { sounds } from './sounds.ts';
import { UILadyInteractPrefab } from './UILadyInteract.prefab.ts';

export default bundle({
  name: 'p_ladyInteract',
  prefabs: { UILadyInteract: UILadyInteractPrefab, GiftIcon, AddTip },
  sounds,
});
