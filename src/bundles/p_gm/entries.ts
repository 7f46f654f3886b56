import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { eEventType, eGmType, eGoldType, eMiniGameType, eSwitchType } from '#game/TypeManager';

/** What each tab lists: the members of an enumeration up to its end. */
const LISTS: Record<eGmType, Record<string | number, string | number>> = {
  [eGmType.MiniGame]: eMiniGameType,
  [eGmType.Event]: eEventType,
  [eGmType.Gold]: eGoldType,
  [eGmType.Switch]: eSwitchType,
};
export const titlesOf = (type: eGmType): string[] =>
  Array.from({ length: LISTS[type].End as number }, (_, value) => LISTS[type][value] as string);

/** Screens to jump to. */
export const SCENES: Record<string, string> = {
  装修2小游戏: PanelDef.V_plotGame_ZhuangXiu2,
  林黛玉出现: PanelDef.V_plotGame_OtherStory,
  婚礼: PanelDef.V_plotGame_Wedding,
  极速广告王: PanelDef.S_MiniGameJSGGW,
  打败王富贵: PanelDef.V_plotGame_DefeatWFG,
  怪物突袭小游戏: PanelDef.S_MonstAttack,
  破屋小游戏: PanelDef.P_plotGame_PoWu,
  装修小游戏: PanelDef.V_plotGame_ZhuangXiu,
  冲水小游戏: PanelDef.P_plotGame_getLady,
  洗车小游戏: PanelDef.V_plotGame_chezheng,
  洗车小游戏后续: PanelDef.V_plotGame_chezhengNext,
  一个约定: PanelDef.V_plotGame_YueDing,
  毁家: PanelDef.V_plotGame_DestroyHome,
  游戏大厅: PanelDef.V_GameLobby,
  城市: PanelDef.V_GameCity,
};

const RESET_CASH = 2000;
/** How much cash an entry adds. */
export const CASH: Record<string, () => number> = {
  归零2000元: () => RESET_CASH - PlayerDataMgr.Instance.getGemCount(),
  '+10万元': () => 1e5,
  '+100万元': () => 1e6,
  '+1000万元': () => 1e7,
  '+1亿元': () => 1e8,
  '+1兆元': () => 1e12,
  '+1京元': () => 1e16,
  '+垓元': () => 1e20,
  '+秭元': () => 1e24,
  '+穰元': () => 1e28,
  '+沟元': () => 1e32,
  '+涧元': () => 1e36,
};

const LADIES = 19;
const LADY_LEVEL = 100;
export function hireAll(): void {
  for (let group = 1; group <= LADIES; group++) HaremDataMgr.Instance.setSecretaryListState(group, LADY_LEVEL);
  EventCenter.postEvent(EventController.GAME_LADY_UNLOCK_UPDATE);
}
