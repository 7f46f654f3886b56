import type { Label, Node, Prefab, ScrollView } from '#engine';
import { GameUtils } from '#game/actions/GameUtils';
import { FightDataMgr } from '#game/data/FightDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { appear } from '#game/motion/appear';
import { PanelDef } from '#game/PanelDef';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import { clickSound } from '#game/sound/clickSound';
import { EaseType, OpenType } from '#game/TypeManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { ChallengeItem, storyRival } from './ChallengeItem.ts';

const CARD_TIME = 0.1;
const SCROLL_TIME = 0.3;
const GUIDE_STEP = 3;

/** The ladder of rivals; the last and strongest one waits beside it. */
export class UIChallenge extends BaseUIPopup {
  override openType = OpenType.FromBottom;
  override easeType = EaseType.EasebackOut;

  scrollView!: ScrollView;
  challengeItemPrefab!: Prefab;
  bossBtn!: Node;
  bossGrayBtn!: Node;
  bossLabel!: Label;

  challengeItemList: ChallengeItem[] = [];
  isFirstEnter = false;
  /** Id of the ladder's last rival. */
  boss = 0;

  // ------------------------------------------------------------ opening

  override onLoad(): void {
    super.onLoad();
    EventCenter.regisEvent(EventController.GAME_CHALLENGE_INFO_UPDATE, this.showProgress, this);
    GameEvent.sendFirst('open_challengeView');
    this.#createCards();
    if (!PlayerDataMgr.Instance.getSyncLobbyGuideStateByStep(GUIDE_STEP))
      PlayerDataMgr.Instance.setSyncLobbyGuideState(GUIDE_STEP, true);
  }
  override onShow(): void {
    super.onShow();
    for (const item of this.challengeItemList) item.resetData();
    this.isFirstEnter = !PlayerDataMgr.Instance.getTaskOneTipFinished();
    this.syncBoss();
    this.#scrollToNext(0);
  }
  override onDestroy(): void {
    EventCenter.removeEventWithStarget(this);
  }

  #createCards(): void {
    const rivals = [...ConfigMgr.Instance.GetChallengeAllData().values()];
    const boss = rivals.pop()!;
    this.boss = boss.id;
    this.bossLabel.text = `${boss.name}  奖励 ${boss.reword}`;
    rivals.forEach((rival, i) => {
      this.after(CARD_TIME * i, () => {
        const card = this.challengeItemPrefab();
        const item = card.get(ChallengeItem);
        card.name = `rival${rival.id}`;
        this.scrollView.content.addChild(card);
        appear(card, { from: 0.8, seconds: 0.2 });
        item.setData(rival, ({ Data }) => this.#fight(Data.id));
        this.challengeItemList.push(item);
        if (rival.id === (storyRival() ?? FightDataMgr.Instance.ChallengeLevel)) this.#scrollToNext(SCROLL_TIME);
      });
    });
  }

  // ------------------------------------------------------------ progress

  /** After a won fight the next rival is revealed. */
  showProgress(): void {
    for (const item of this.challengeItemList) item.resetData(true);
    this.syncBoss();
    this.#scrollToNext(SCROLL_TIME);
  }
  syncBoss(): void {
    const open = FightDataMgr.Instance.ChallengeLevel >= this.boss;
    this.bossBtn.active = open;
    this.bossGrayBtn.active = !open;
  }
  #scrollToNext(seconds: number): void {
    const wanted = storyRival() ?? FightDataMgr.Instance.ChallengeLevel;
    const next = this.challengeItemList.find(({ Data }) => Data.id === wanted);
    if (next) this.scrollView.scrollToChild(next.node, seconds);
  }

  // ------------------------------------------------------------ buttons

  #fight(id: number): void {
    void UIManager.Instance.showUI(PanelDef.P_Fight, true, (fight) => fight.startFighting(id));
  }
  @clickSound()
  override click(_event: unknown, name: 'bossChallenge' | 'close'): void {
    if (name === 'bossChallenge') this.#fight(this.boss);
    else if (name === 'close') this.#leave();
  }
  #leave(): void {
    this.hide();
    EventCenter.postEvent(EventController.GAME_BACK_TO_LOBBY_STATE);
    GameUtils.ForcedGuideLottery();
    if (!this.isFirstEnter) return;
    if (PlotDataMgr.Instance.PlotTask === 1)
      EventCenter.postEvent(EventController.GAME_HUD_TASKBAR_SHOW_INFORM, {
        title: '任务1',
        des: '赚取50万后后点击主线剧情',
      });
    PlayerDataMgr.Instance.setTaskOneTipFinished(true);
  }
}
