import { BlockInput, figure, fillParent, node, Particles, type Prefab, particles, Skeleton, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { shopName } from '#game/plot/shopName';
import { plotGame_YueDing } from './plotGame_YueDing.ts';

const art = (name: string) => `p_plotGame_YueDing/texture/${name}`;
const GROUND = -296;
const SIZE = 1.3;

export const plotGame_YueDingPrefab: Prefab = () => {
  const view = new plotGame_YueDing();
  const actor = (name: string, place: object) =>
    figure(name, `p_plotGame_YueDing/spine/${name}`, { y: GROUND, scale: SIZE, ...place }).get(Skeleton);
  const kache1 = actor('kache1', { x: -400, y: -110, scale: [-1.4, 1.4], active: false });
  const kache2 = actor('kache2', { x: 310, y: -110, scale: 1.4, active: false });
  const emeny = actor('emeny', { x: 860 });
  const old = actor('old', { x: 640 });
  const boy = actor('boy', { x: -214 });
  const money = particles('money', {
    pictures: ['communal2/texture/coin'],
    rate: 46,
    life: [0.85, 1],
    speed: [40, 160],
    direction: -90,
    spread: 60,
    gravity: -900,
    size: [34, 54],
    spin: [-300, 300],
    emitting: false,
    x: -76,
    y: 190,
    w: 60,
    h: 10,
  });
  const puddle = sprite('puddle', art('puddle'), { x: -214, y: GROUND, active: false });
  const heap = sprite('heap', art('heap'), { x: -84, y: GROUND + 60, active: false });
  view.fillWith({ boy, old, emeny, kache1, kache2, money: money.get(Particles), heap, puddle });
  return node('plotGame_YueDing', { w: 750, h: 1334, use: [view, fillParent(), new BlockInput()] }, [
    sprite('forecourt', art('forecourt'), { use: [new CoverScreen()] }, [shopName()]),
    kache1.node,
    kache2.node,
    puddle,
    heap,
    money,
    emeny.node,
    old.node,
    boy.node,
  ]);
};
