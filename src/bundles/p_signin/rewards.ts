import { HaremDataMgr } from '#game/data/HaremDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';

interface Reward {
  text: string;
  grant: () => void;
  /** Can be had a second time for a video. */
  again: boolean;
  /** Coins fly to the cash display. */
  cash?: boolean;
  /** Rank of the lady who comes. */
  mark?: string;
}

/** The lady of the last day. */
export const LEGEND = 16;

const lady = (group: number) => () => {
  HaremDataMgr.Instance.setSecretaryListState(group, 1);
  void UIManager.Instance.announce(PanelDef.P_LadyReward, (popup) => popup.setData(group));
  EventCenter.postEvent(EventController.GAME_LADY_UNLOCK_UPDATE);
};
const levels = (count: number): Reward => ({
  text: `等级角色+${count}`,
  grant: () => PlayerDataMgr.Instance.setPlayerLv(count),
  again: true,
});
const combo = (count: number): Reward => ({
  text: `连点器 等级+${count}`,
  grant: () => PlayerDataMgr.Instance.setPlayerDotterEarnings(count),
  again: true,
});

/** By day; there are none after the seventh. */
export const REWARDS: Record<number, Reward> = {
  1: {
    text: '全屏宝箱',
    grant: () => EventCenter.postEvent(EventController.GAME_DATA_FULL_SCREEN_INFORM),
    again: true,
  },
  2: { text: '稀有助理', grant: lady(15), again: false, mark: 'sr' },
  3: combo(2),
  4: levels(10),
  5: {
    text: '海量资金',
    grant: () => PlayerDataMgr.Instance.setGemCount(100 * PlayerFormula.getClickOnceEarnings()),
    again: true,
    cash: true,
  },
  6: levels(30),
  7: { text: '传说助理', grant: lady(LEGEND), again: false, mark: 'ssr' },
};
