import { eGameRewardType } from '#game/TypeManager';

export { eGameRewardType };

/** Which claim buttons may ask for a video. */
export enum eBtnState {
  Left = 0,
  Right = 1,
  Double = 2,
}
export enum eRewardTitleType {
  Normal = 0,
  /** The fixed title of a won game. */
  Game = 1,
}
export enum eRewardTipType {
  /** A caption beside the rolling total. */
  Price = 0,
  /** A picture in place of the total. */
  Prompt = 1,
}

interface RewardRow {
  type: eGameRewardType;
  titleType: eRewardTitleType;
  titleInfo: string;
  titleDes: string;
  bLInfo: string;
  bLVideo: boolean;
  bRInfo: string;
  bRVideo: boolean;
  tipType: eRewardTipType;
  /** Picture or caption. */
  tipInfo: string;
  /** The dialog itself pays the total. */
  toSell: boolean;
}
const picture = (folder: string, name: string) => `p_gameReward/texture/${folder}/${name}`;
const row = (
  type: eGameRewardType,
  title: string,
  left: 'zjlqu2' | 'frbbao',
  tipInfo: string,
  more: Partial<RewardRow> = {},
): RewardRow => ({
  type,
  titleType: eRewardTitleType.Normal,
  titleInfo: title && picture('titleInfo', title),
  titleDes: '',
  bLInfo: picture('buttonInfo', left),
  bLVideo: false,
  bRInfo: picture('buttonInfo', 'sblqu'),
  bRVideo: true,
  tipType: eRewardTipType.Price,
  tipInfo,
  toSell: false,
  ...more,
});

/** In the order of `eGameRewardType`. */
export const GameRewardTypeTable: RewardRow[] = [
  row(eGameRewardType.KeZhan, '', 'zjlqu2', picture('tipInfo', 'hdwpjl'), {
    titleType: eRewardTitleType.Game,
    tipType: eRewardTipType.Prompt,
  }),
  row(eGameRewardType.BaiTan, 'btjl', 'zjlqu2', '收益总值'),
  row(eGameRewardType.YuChang, 'hdjli', 'frbbao', '物品价值', { titleDes: picture('titleInfo', 'bfwpky') }),
  row(eGameRewardType.YaoLu, 'hdjli', 'frbbao', '物品价值'),
  row(eGameRewardType.AnZaoSi, 'hdjli', 'frbbao', '物品价值'),
  row(eGameRewardType.MiBao, 'fxmbao', 'zjlqu2', '恭喜获得', { toSell: true }),
  row(eGameRewardType.OneClickBaiTan, 'btjl', 'zjlqu2', '收益总值'),
];

/** Sales at the market stall. The caller pays out their price. */
export const isStall = (type: eGameRewardType): boolean =>
  type === eGameRewardType.BaiTan || type === eGameRewardType.OneClickBaiTan;
