import { app, type Node, stopTweens, tween } from '#engine';
import { askForVideo } from '#game/actions/videos';
import { GlobalData } from '#game/data/GlobalData';
import { MailDataMgr } from '#game/data/MailDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { PanelDef } from '#game/PanelDef';
import { UIHelp } from '#game/panels/UIHelp';
import { type PanelAt, UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import { PlotManager } from '#game/plot/PlotManager';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { eEventNum, eOtherPlot } from '#game/tables/PlotTask';
import { BUNDLE } from '../constants.ts';
import type { Lobby } from '../GameLobby.ts';
import { eTaskTipType } from '../scene/TaskFingerTip.ts';
import type { Boosts } from './Boosts.ts';
import type { Guides } from './Guides.ts';

const CITY_LEVEL = 255;
/** Seconds to wait for a panel before other buttons work again. */
const PATIENCE = 3;

interface Action {
  /** Analytics key, sent before anything else. */
  event?: string;
  /** Panel that the button opens. */
  opens?: string;
  act?: () => void;
}

/** The keys that the buttons send. */
export type MenuKey = keyof MenuClicks['actions'];

/** What each menu button does. */
export class MenuClicks {
  /** Until this time a panel may be opening, and other buttons do nothing. */
  #waitsUntil = 0;

  constructor(
    readonly lobby: Lobby<'inGameLobby' | 'leaveLobbyState'>,
    readonly boosts: Boosts,
    readonly guides: Guides,
  ) {}

  readonly actions = {
    build: { event: 'open_buildCount', opens: PanelDef.P_Remake },
    trade: { event: 'open_tradeCount', opens: PanelDef.P_Trade },
    signIn: { event: 'click_signInCount', opens: PanelDef.P_SignIn },
    onLine: { event: 'click_onLineCount', opens: PanelDef.P_OnlineReward },
    ranking: { event: 'open_rankingCount', opens: PanelDef.P_Ranking },
    minigame: { event: 'click_minigameCount', opens: PanelDef.P_MiniGame },
    complaint: { event: 'open_complaintCount', opens: PanelDef.P_Complaint },
    quickMoney: { event: 'open_quickMoneyCount', opens: PanelDef.P_QuickMoney },
    upgrade: { event: 'open_upgradeCount', opens: PanelDef.P_Upgrade },
    employ: { event: 'open_employCount', opens: PanelDef.P_Lady },
    challenge: { event: 'open_challengeCount', act: () => this.#challenge() },
    city: { act: () => this.#city() },
    phone: { event: 'open_messageCount', act: () => this.#phone() },
    moneyTree: { event: 'enter_kanshuCount', act: () => this.#leaveFor(PanelDef.V_GameKanShu, true) },
    mainLinePlot: { act: () => this.#mainLine() },
    task: { event: 'open_taskCount', act: () => PlotManager.Instance.showCurrTaskInfo() },
    dotter: { event: 'click_dotterCount', act: () => this.boosts.askForDotter() },
    auto: { event: 'click_automaticCount', act: () => this.#auto() },
    timesReward: { event: 'click_lotteryCount', act: () => this.#multiple() },
    dawuwu: {
      event: 'open_dawuwuCount',
      act: () => this.show(PanelDef.P_DaWuWu, false, (popup) => popup.setData(() => {})),
    },
    ladyInteract: {
      event: 'open_ladyInteractCount',
      act: () =>
        this.show(PanelDef.P_LadyInteract, true, (room) => room.setData(ConfigMgr.Instance.getLadyInfoById(1)!)),
    },
  } satisfies Record<string, Action>;

  show<P extends string>(panel: P, loading = false, then?: (panel: PanelAt<P>) => void): void {
    const until = app.time + PATIENCE;
    this.#waitsUntil = until;
    void UIManager.Instance.showUI(panel, loading, then).finally(() => {
      if (this.#waitsUntil === until) this.#waitsUntil = 0;
    });
  }

  @clickSound()
  click(event: { target: Node }, key: MenuKey): void {
    if (app.time < this.#waitsUntil || this.guides.refuses(key)) return;
    const action: Action = this.actions[key];
    if (action.event) GameEvent.sendEvent(action.event);
    if (this.guides.leadsTo(key)) {
      void this.breathAnim(event.target.parent!);
      this.guides.followed(key);
    }
    if (action.opens) this.show(action.opens);
    action.act?.();
  }
  async breathAnim(node: Node): Promise<void> {
    stopTweens(node);
    node.scale = 1;
    await tween(node).to(0.15, { scale: 1.2 }, 'sineInOut').to(0.15, { scale: 1 }, 'sineInOut').start().done;
  }

  #leaveFor(panel: string, loading: boolean): void {
    this.lobby.leaveLobbyState();
    this.show(panel, loading);
  }
  #auto(): void {
    askForVideo('video_autoClick', () => EventCenter.postEvent(EventController.GAME_AUTO_WASHING_STATE));
  }
  /** Prolongs the income multiple for a video, or opens the wheel that brings one. */
  #multiple(): void {
    const { boosts, lobby } = this;
    if (GlobalData.RewardMultiple > 1) boosts.prolongMultiple();
    else
      this.show(PanelDef.P_Lottery, false, (wheel) => wheel.setData(() => lobby.isValid && boosts.syncMultipleState()));
  }
  #challenge(): void {
    const { lobby } = this;
    this.show(PanelDef.P_Challenge, false, () => {
      void AudioManager.Instance.playBgm('战斗bgm', BUNDLE);
      lobby.inGameLobby = false;
    });
  }
  #city(): void {
    const plot = PlotDataMgr.Instance;
    if (plot.getOtherStoryFinishedByType(eOtherPlot.other_1))
      plot.setTaskGuideFinishedState(eTaskTipType.StepTwo, true);
    GameEvent.sendEvent('open_toCityCount');
    if (PlayerDataMgr.Instance.getPlayerLv() < CITY_LEVEL) UIHelp.showTip(`主角等级未达到${CITY_LEVEL}级`);
    else this.#leaveFor(PanelDef.V_GameCity, true);
  }
  #phone(): void {
    if (!MailDataMgr.Instance.getMailList().length) return UIHelp.showTip('暂无信件');
    GlobalData.MailTalking = true;
    this.show(PanelDef.V_GameMail);
    this.lobby.leaveLobbyState();
  }
  #mainLine(): void {
    const plot = PlotDataMgr.Instance;
    if (plot.CurrEvent === eEventNum.Task2_4) plot.setTaskGuideFinishedState(eTaskTipType.StepOne, true);
    this.lobby.nextFrame(() => {
      if (PlotManager.Instance.gotoPlotScene()) return this.lobby.leaveLobbyState();
      GameEvent.sendEvent('click_mainLineCount');
      this.#leaveFor(PanelDef.V_MainSceneHome, false);
    });
  }
}
