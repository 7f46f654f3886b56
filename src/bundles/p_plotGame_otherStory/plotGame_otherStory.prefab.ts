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
  const actor = (name: string, place: NodeOptions = {}) =>
    figure(name, `p_plotGame_otherStory/spine/${name}`, { ...HERE, active: false, ...place }).get(Skeleton);
  const lady = actor('lady');
  const upefx = actor('upefx');
  const downefx = actor('downefx');
  const appearefx = actor('appearefx', { y: -90 });
  const eyes = actor('eyes', { x: 0, y: 0 });
  const maskList = [1, 2, 3].map((n) => sprite(`mask${n}`, art('mist')));
  const panels = [470, 216, -38].map((y, i) => sprite(`memory${i + 1}`, art(`memory${i + 1}`), { y }, [maskList[i]]));
  const zhuzi = sprite('zhuzi', art('pearl'), { x: 0, y: 250, scale: 1.6, active: false });
  const memory = node('memory', { active: false }, panels);
  view.fillWith({ lady, appearefx, upefx, downefx, eyes, zhuzi, memory, maskList });
  return node('plotGame_otherStory', { w: 750, h: 1334, use: [view, fillParent(), new BlockInput()] }, [
    node('hall', { ...HALL, use: [new CoverScreen()] }, [
      sprite('bg', null, { ...HALL, use: [house(eHouseType.Bg)] }),
      sprite('logo', null, { use: [house(eHouseType.Logo)] }),
    ]),
    appearefx.node,
    upefx.node,
    lady.node,
    downefx.node,
    zhuzi,
    eyes.node,
    memory,
  ]);
};
