import { BundleDef } from '#game/BundleDef';

export const BUNDLE = BundleDef.S_MiniGameJSGGW;
export const art = (name: string) => `${BUNDLE}/texture/${name}`;
export const SOUNDS = `bundle/${BUNDLE}/audio/`;

export enum eWashCardType {
  BasicCard = 0,
  EliteCard = 1,
  LegendaryCard = 2,
}
/** In the order of the garage. */
export enum eCarType {
  WhiteCar = 0,
  PinkCar = 1,
  RedCar = 2,
  BlueCar = 3,
  GreenCar = 4,
  Bicycle = 5,
}
/** What a driver does about a flyer that he doesn't want. */
export enum eFailType {
  spit = 0,
  palm = 1,
  boom = 2,
}

const prefab = <Name extends string>(name: Name) => `${BUNDLE}/prefab/${name}`;
export const BasicCardPath = prefab('BasicCard');
export const EliteCardPath = prefab('EliteCard');
export const LegendaryCardPath = prefab('LegendaryCard');
export const BasicCardTagPath = prefab('BasicCardTag');
export const EliteCardTagPath = prefab('EliteCardTag');
export const LegendaryCardTagPath = prefab('LegendaryCardTag');
export const BaseCardRewardTipPath = prefab('BaseCardRewardTip');
export const EliteCardRewardTipPath = prefab('EliteCardRewardTip');
export const LegendaryCardRewardTipPath = prefab('LegendaryCardRewardTip');

interface Tier {
  card: string;
  tag: string;
  tip: string;
  /** Cash for each flyer that sticks. */
  pay: number;
  /** Name of its drawings. */
  look: string;
}
export const TIERS: Record<eWashCardType, Tier> = {
  [eWashCardType.BasicCard]: {
    card: BasicCardPath,
    tag: BasicCardTagPath,
    tip: BaseCardRewardTipPath,
    pay: 100,
    look: 'basic',
  },
  [eWashCardType.EliteCard]: {
    card: EliteCardPath,
    tag: EliteCardTagPath,
    tip: EliteCardRewardTipPath,
    pay: 500,
    look: 'elite',
  },
  [eWashCardType.LegendaryCard]: {
    card: LegendaryCardPath,
    tag: LegendaryCardTagPath,
    tip: LegendaryCardRewardTipPath,
    pay: 5000,
    look: 'legendary',
  },
};
