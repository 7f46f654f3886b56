import { BlockInput, figure, fillParent, type NodeOptions, node, type Prefab, Skeleton, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { eHouseType, SyncGameLobbyHouse } from '#game/widgets/SyncGameLobbyHouse';
import { plotGame_otherStory } from './plotGame_otherStory.ts';

const art = (name: string) => `p_plotGame_otherStory/texture/${name}`;
const HALL = { w: 1000, h: 1634 };
const HERE = { x: 50, y: -290 };

const house = (houseType: eHouseType) => new SyncGameLobbyHouse().set({ houseType });

export const plotGame_otherStoryPrefab: Prefab = () => {
  const view = new plotGame_otherStory();
  const actor = (name: 'lady' | 'appearefx' | 'upefx' | 'downefx' | 'eyes', place: NodeOptions = {}) => {
    const made = figure(name, `p_plotGame_otherStory/spine/${name}`, { ...HERE, active: false, ...place });
    view[name] = made.get(Skeleton);
    return made;
  };
  const panels = [470, 216, -38].map((y, i) => {
    const mist = sprite(`mask${i + 1}`, art('mist'));
    view.maskList.push(mist);
    return sprite(`memory${i + 1}`, art(`memory${i + 1}`), { y }, [mist]);
  });
  const edges = fillParent();
  return node('plotGame_otherStory', { w: 750, h: 1334, use: [view, edges, new BlockInput()] }, [
    node('hall', { ...HALL, use: [new CoverScreen()] }, [
      sprite('bg', null, { ...HALL, use: [house(eHouseType.Bg)] }),
      sprite('logo', null, { use: [house(eHouseType.Logo)] }),
    ]),
    actor('appearefx', { y: -90 }),
    actor('upefx'),
    actor('lady'),
    actor('downefx'),
    (view.zhuzi = sprite('zhuzi', art('pearl'), { x: 0, y: 250, scale: 1.6, active: false })),
    actor('eyes', { x: 0, y: 0 }),
    (view.memory = node('memory', { active: false }, panels)),
  ]);
};
