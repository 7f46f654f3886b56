// What a hit throws off; all of it comes from pools.
import { figure, node, type Prefab, Sprite, sprite } from '#engine';
import { bright, COLOR } from '#game/kit/style';
import { BUNDLE } from './constants.ts';
import { DropLeafItem } from './DropLeafItem.ts';
import { DropPropsItem } from './DropPropsItem.ts';
import { DropTipItem } from './DropTipItem.ts';

const art = (name: string) => `${BUNDLE}/texture/${name}`;
/** Two pictures, of which the hit shows one or both. */
const pair =
  (name: string, folder: string): Prefab =>
  () =>
    node(
      name,
      {},
      [1, 2].map((kind) => sprite(String(kind), art(`${folder}/${kind}`), { y: kind === 1 ? 6 : -8 })),
    );

export const pooled: Record<string, Prefab> = {
  axe: () => figure('axe', `${BUNDLE}/spine/axe`, { scale: 0.7 }),
  dropCrashItem: () => figure('dropCrashItem', `${BUNDLE}/spine/crash`),
  dropTraceItem: pair('dropTraceItem', 'trace'),
  dropBitsItem: pair('dropBitsItem', 'bits'),
  dropLeafItem: () => {
    const leaf = sprite('dropLeafItem', art('leaf/1'));
    leaf.add(new DropLeafItem().fillWith({ leafSprite: leaf.get(Sprite), spriteList: [art('leaf/1'), art('leaf/2')] }));
    return leaf;
  },
  dropPropsItem: () => {
    const drop = sprite('dropPropsItem', art('dropProp/chest'));
    drop.add(new DropPropsItem().fillWith({ propIcon: drop.get(Sprite) }));
    return drop;
  },
  dropTipItem: () => {
    const reward = bright('reward', '+1000元', 0x8a4b00, { size: 58, color: 0xffe27a, shrink: 250 });
    const amount = bright('amount', '', 0xa3201f, { size: 76, color: COLOR.gold, x: 34, strokeWidth: 7, shrink: 190 });
    const benefitReward = node('benefitReward', { active: false }, [
      sprite('glow', 'communal2/texture/light/soft', { w: 360, h: 180, color: 0xffe27a, opacity: 190 }),
      sprite('coin', 'communal2/texture/coin', { x: -92 }),
      amount,
    ]);
    return node('dropTipItem', { use: [new DropTipItem().fillWith({ reward, benefitReward })] }, [
      reward,
      benefitReward,
    ]);
  },
};
