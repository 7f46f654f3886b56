// Enumerations that more than one part of the game uses.

export enum ePlatformType {
  Pc = 0,
  TTGame = 1,
  WXGame = 2,
  KWaiGame = 3,
  QQGame = 4,
  OPPOGame = 5,
  VIVOGame = 6,
  ZFBGame = 7,
  IOS_WEB = 8,
  Pc_ZhiBo = 9,
  Pc_DuanShiPing = 10,
  Android = 11,
}
const PLATFORM_NAMES: Record<number, string> = {
  [ePlatformType.Pc]: 'Pc平台',
  [ePlatformType.TTGame]: '抖音小游戏',
  [ePlatformType.WXGame]: '微信小游戏',
  [ePlatformType.KWaiGame]: '快手小游戏',
  [ePlatformType.QQGame]: 'QQ小游戏',
  [ePlatformType.OPPOGame]: 'OPPO小游戏',
  [ePlatformType.VIVOGame]: 'VIVO小游戏',
  [ePlatformType.ZFBGame]: '支付宝小游戏',
  [ePlatformType.IOS_WEB]: 'iOS网页',
  [ePlatformType.Pc_ZhiBo]: 'PC直播',
  [ePlatformType.Pc_DuanShiPing]: 'PC短视频',
};
export const getPlatformTypeName = (type: number): string => PLATFORM_NAMES[type] ?? '未知平台';

export enum LayerType {
  View = 0,
  FreeView = 1,
  Hud = 2,
  PlotView = 3,
  OnHook = 4,
  Popup = 5,
  Tip_Popup = 6,
  Transition = 7,
  Loading = 8,
}
export enum MaskeType {
  None = 0,
  Dark = 1,
  Dim = 2,
}
export enum OpenType {
  None = 0,
  Scale = 1,
  FromTop = 2,
  FromBottom = 3,
  FromLeft = 4,
  FromRight = 5,
  FadeIn = 6,
}
export enum EaseType {
  None = 0,
  EaseIn = 1,
  EaseBounceOut = 2,
  EasebackOut = 3,
}
export enum eSaverName {
  gem = 0,
  gameDays = 1,
  playerTitle = 2,
  curTesteeIdentity = 3,
  haremState = 4,
  gongdeState = 5,
  curKeJuPageLv = 6,
  curKeJuPWordsLv = 7,
  curKeJuRewardLv = 8,
  playerXiuWei = 9,
}
export enum eHpriceRiseFall {
  dailyClaimed = 0,
  videoClaimed = 1,
}
export enum eHouseStateType {
  HaiBianPoWu = 0,
  SanFangXiaoWu = 1,
  HaiJingFang = 2,
}
export enum eRemakeType {
  LV1 = 0,
  LV2 = 1,
  LV3 = 2,
  LV4 = 3,
  LV5 = 4,
  LV6 = 5,
}
export enum eTalkPlayer {
  npc = 0,
  player = 1,
}
export enum eHanziEnterType {
  ChapterList = 0,
  Mail = 1,
}
export enum eGmType {
  MiniGame = 0,
  Event = 1,
  Gold = 2,
  Switch = 3,
}
export enum eEventType {
  游戏大厅 = 0,
  城市 = 1,
  End = 2,
}
export enum eMiniGameType {
  装修2小游戏 = 0,
  林黛玉出现 = 1,
  婚礼 = 2,
  极速广告王 = 3,
  打败王富贵 = 4,
  怪物突袭小游戏 = 5,
  破屋小游戏 = 6,
  装修小游戏 = 7,
  冲水小游戏 = 8,
  洗车小游戏 = 9,
  洗车小游戏后续 = 10,
  一个约定 = 11,
  毁家 = 12,
  End = 13,
}
/** What runs out in a mini-game; the values are the analytics keys of the videos. */
export enum eGameRestockType {
  GuaGuaGun = 'video_guaguaRepurchase',
  FuGuTanQiu = 'video_tanqiuRepurchase',
}
/** Tries that each of these videos brings. */
export const RESTOCK = 5;
/** Who hands out the reward. */
export enum eGameRewardType {
  KeZhan = 0,
  BaiTan = 1,
  YuChang = 2,
  YaoLu = 3,
  AnZaoSi = 4,
  MiBao = 5,
  OneClickBaiTan = 6,
}
export enum eGoldType {
  归零2000元 = 0,
  '+10万元' = 1,
  '+100万元' = 2,
  '+1000万元' = 3,
  '+1亿元' = 4,
  '+1兆元' = 5,
  '+1京元' = 6,
  '+垓元' = 7,
  '+秭元' = 8,
  '+穰元' = 9,
  '+沟元' = 10,
  '+涧元' = 11,
  End = 12,
}
export enum eSwitchType {
  升级倍速 = 0,
  雇佣所有 = 1,
  End = 2,
}

// ------------------------------------------------------------ no screen uses these at present

export enum eRankType {
  civilian = 0,
  xiucai = 1,
  juren = 2,
  gongshi = 3,
  jinshi = 4,
  tanhua = 5,
  zhuangyuan = 6,
}
export enum ePIdentity {
  new = 0,
  old = 1,
}
export enum eBedType {
  huangdi = 1,
  liangxi = 2,
  muban = 3,
  mianbei = 4,
  gaoji = 5,
}
export enum eHouseType {
  caowu = 0,
  wafang = 1,
  wafang2 = 2,
}
export enum eCodityHouseType {
  nongshe = 0,
  caolu = 1,
  poyuan = 2,
  kezhan = 3,
  tiejiangpu = 4,
  chengyipu = 5,
  yaopu = 6,
}
export enum eUnFinishedHouseType {
  gulou = 0,
  chenghuangmiao = 1,
  taohuadao = 2,
  changcheng = 3,
}
export enum eOtherHirePurchaseType {
  initDebt = 0,
}
export enum eBuyType {
  none = 0,
  gem = 1,
  video = 2,
}
export enum eMailType {
  date = 0,
  precondition = 1,
}
export enum eBusinessType {
  zhufang = 0,
  shangpinfang = 1,
  lanweilou = 2,
}
export enum eSceneType {
  Machang = 0,
  YanGuan = 1,
  JiaoSiFang = 2,
  Dilao = 3,
}
export enum eCityPart {
  Outer = 0,
  Inner = 1,
  Imperial = 2,
}
export enum eItemQuality {
  Common = 0,
  Useful = 1,
  Rare = 2,
  Epic = 3,
  Legendary = 4,
  Mythical = 5,
}
export enum eCuJuState {
  ready = 0,
  collided = 1,
}
export enum eJianzhoProsp {
  Weapon = 0,
  Item = 1,
}
