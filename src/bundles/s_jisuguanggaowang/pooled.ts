// Flyers in the air, flyers on cars, and what they bring.
import { node, type Prefab, sprite } from '#engine';
import { bright } from '#game/kit/style';
import { art, eWashCardType, TIERS } from './cards.ts';
import { DealerCard } from './DealerCard.ts';
import { RewardTip } from './RewardTip.ts';

const { BasicCard, EliteCard, LegendaryCard } = eWashCardType;
const nameOf = (path: string) => path.slice(path.lastIndexOf('/') + 1);

const tag =
  (type: eWashCardType): Prefab =>
  () =>
    sprite(nameOf(TIERS[type].tag), art(`stuck/${TIERS[type].look}`));
const basicCardPref = tag(BasicCard);
const eliteCardPref = tag(EliteCard);
const legendaryCardPref = tag(LegendaryCard);
const flying =
  (type: eWashCardType): Prefab =>
  () => {
    const card = sprite(nameOf(TIERS[type].card), art(`flyer/${TIERS[type].look}`));
    card.add(new DealerCard().fillWith({ basicCardPref, eliteCardPref, legendaryCardPref }));
    return card;
  };
const LETTERS = {
  [BasicCard]: { size: 40, color: 0xffffff },
  [EliteCard]: { size: 48, color: 0xffd7fb },
  [LegendaryCard]: { size: 58, color: 0xffe27a },
};
const tip =
  (type: eWashCardType): Prefab =>
  () =>
    node(nameOf(TIERS[type].tip), { use: [new RewardTip()] }, [
      bright('reward', '', type === EliteCard ? 0x6a2fc0 : 0xa34a00, LETTERS[type]),
    ]);

export const pooled: Record<string, Prefab> = Object.fromEntries(
  [BasicCard, EliteCard, LegendaryCard].flatMap((type) => [
    [nameOf(TIERS[type].card), flying(type)],
    [nameOf(TIERS[type].tag), tag(type)],
    [nameOf(TIERS[type].tip), tip(type)],
  ]),
);
