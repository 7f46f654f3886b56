import { chapterModel } from '#chapters/common/chapterModel';
import type { levelbase } from '#chapters/common/levelbase';
import { isBuilt } from '#chapters/index';
import { assets, instantiate, type Label, type Node, type Prefab, type RichText, wallClock } from '#engine';
import { askForVideo, videoComesFirst } from '#game/actions/videos';
import { BundleManager } from '#game/common/BundleManager';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { pulse } from '#game/motion/pulse';
import { PanelDef } from '#game/PanelDef';
import { BaseUIView } from '#game/panels/BaseUIView';
import { NodeManager } from '#game/panels/NodeManager';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import { PlatformMgr } from '#game/platform/PlatformMgr';
import { AudioManager } from '#game/sound/AudioManager';
import { eHanziEnterType } from '#game/TypeManager';
import type { Hanzi_LevelConfig } from '#game/tables/rows';
import { backToList, leaveLevel } from './backToList.ts';
import { confirmScary } from './confirmScary.ts';
import { prizeOf } from './prize.ts';

/** Seconds that a level's pictures may take before it begins without some. */
const PATIENCE = 8;
const OFFERS = 999;
/** Seconds left when more time is offered. */
const OFFER_BELOW = 2;
const HURRY_BELOW = 10;
const LETTER = { first: 0.1, interval: 0.15 };
const FAIL_SHOWN = 1.5;
const LAST = '静请期待后续关卡';
const DECIDED = '胜负已分，稍等片刻！';
/** Popups over a level. Left open when it ends, they would pause the next one. */
const OVER_LEVEL = [PanelDef.P_ChapterPause, PanelDef.P_ChapterTip, PanelDef.P_ChapterAddtime];

/** Where one level is played: its goal, its clock, and the ways to more time, a hint or the next level. */
export class ChapterMainView extends BaseUIView {
  nameLbl!: Label;
  downcountLbl!: RichText;
  tipBtn!: Node;
  timeBtn!: Node;
  backBtn!: Node;
  resetBtn!: Node;
  commitBtn!: Node;
  cdTimeNode!: Node;
  /** Shown when there is no level to play. */
  soonNode!: Node;

  data: Hanzi_LevelConfig | null = null;
  curLevel: levelbase | null = null;
  isPlaying = false;
  popAddtimeCount = OFFERS;
  completed = false;
  completeLevelsCount = 0;
  enterType = eHanziEnterType.ChapterList;
  /** Counts starts. An older start stops when a newer one has begun. */
  #start = 0;
  #second = -1;

  override onEnable(): void {
    const buttons: [Node, () => void][] = [
      [this.tipBtn, this.#hint],
      [this.timeBtn, this.#moreTime],
      [this.resetBtn, this.#restart],
      [this.backBtn, this.#back],
      [this.commitBtn, this.#commit],
    ];
    for (const [button, answer] of buttons) button.on('click', answer, this);
    this.node.onCapture('level_decided', this.#hideOffer, this); // the offer may come while a thing is held
    this.node.onCapture('level_save_win', this.#pay, this);
    this.node.onCapture('level_game_win', this.#won, this);
    this.node.onCapture('level_game_fail', this.#failed, this);
    const events: Record<string, (payload?: any) => void> = {
      [EventController.LEVEL_SHARE]: () => PlatformMgr.Instance().share(() => {}),
      [EventController.LEVEL_SKIP]: this.#skip,
      [EventController.LEVEL_NEXT]: this.#next,
      [EventController.LEVEL_ADDTIME]: this.#moreTime,
      [EventController.HANZI_PAUSE_OVER]: this.#resume,
      [EventController.GAME_MAIL_SEND_HANZI_CHAPTER_STATE]: this.enterChapter,
    };
    for (const [name, answer] of Object.entries(events)) EventCenter.regisEvent(name, answer, this);
  }
  override onDisable(): void {
    for (const one of [this.tipBtn, this.timeBtn, this.resetBtn, this.backBtn, this.commitBtn, this.node])
      one.offTarget(this);
    EventCenter.removeEventWithStarget(this);
  }
  override onShow(): void {
    super.onShow();
    AudioManager.Instance.stopBgm();
  }

  // ------------------------------------------------------------ a level begins

  setData(level: Hanzi_LevelConfig, completed: boolean, completeLevelsCount: number): void {
    this.completed = completed;
    this.completeLevelsCount = completeLevelsCount;
    this.enterType = eHanziEnterType.ChapterList;
    this.#play(level);
  }
  enterChapter(level: Hanzi_LevelConfig): void {
    this.completed = true;
    this.completeLevelsCount = 1;
    this.enterType = eHanziEnterType.Mail;
    this.#play(level);
  }
  #play(level: Hanzi_LevelConfig): void {
    this.#clear();
    this.data = level;
    this.#isOver = false;
    void this.startGame();
  }
  #clear(): void {
    for (const popup of OVER_LEVEL) UIManager.Instance.closeUI(popup);
  }
  async startGame(): Promise<void> {
    const start = ++this.#start;
    const { data } = this;
    this.endTimer(this.#again);
    this.#hideOffer();
    this.curLevel?.node.destroy();
    this.curLevel = null;
    this.isPlaying = false;
    this.popAddtimeCount = OFFERS;
    if (!data) return;
    // stops the music of the attempt before
    AudioManager.Instance.stopBgm();
    NodeManager.Instance.openUILoading();
    const { prefab: name } = data;
    const prefab = isBuilt(name) ? await this.#load(name) : null;
    if (start !== this.#start) return;
    NodeManager.Instance.closeUILoading();
    if (!this.isValid) return;
    this.#attach(prefab);
    if (prefab) chapterModel.Instance.enterLevel(data.id);
    else UIHelp.showTip('敬请期待');
  }
  /** Loads a level's code and its pictures. */
  async #load(name: string): Promise<Prefab | null> {
    const prefab = await BundleManager.Instance.loadPrefabSync(`${name}/prefab/${name}`).catch(() => null);
    if (prefab) await Promise.race([assets.preload(`${name}/`), wallClock.wait(PATIENCE)]);
    return prefab;
  }
  #attach(prefab: Prefab | null): void {
    const made = prefab && instantiate(prefab);
    if (made) {
      made.active = false;
      this.node.addChild(made, 1);
    }
    const level = made?.tryGet<levelbase>('levelbase') ?? null;
    made?.setPosition(0, 0);
    this.curLevel = level;
    this.#second = -1;
    this.soonNode.active = !level;
    this.commitBtn.active = !!level?.IsHadTiJiao;
    this.cdTimeNode.active = !!level?.IsHadTime;
    this.timeBtn.active = !!level?.IsHadAddTime;
    this.tipBtn.active = !!level?.IsHadTip;
    this.resetBtn.active = !!level?.IsHadRefresh;
    this.#showTime();
  }
  /** The level starts when it is seen, unless it was skipped while it loaded anew. */
  override lateUpdate(): void {
    const { curLevel: level, data } = this;
    if (!level || level.node.active || this.#isOver || NodeManager.Instance.isCovered) return;
    level.node.active = true;
    this.isPlaying = true;
    this.setTitle(data!.target || data!.title);
  }
  /** Types the title letter by letter. */
  setTitle(text: string): void {
    this.nameLbl.text = '';
    const letters = [...text];
    this.endTimer(this.#write);
    this.#letters = letters;
    this.every(LETTER.interval, this.#write, { delay: LETTER.first, times: letters.length + 1 });
  }
  #letters: string[] = [];
  #write = (): void => {
    this.nameLbl.text += this.#letters.shift() ?? '';
  };

  // ------------------------------------------------------------ its clock

  /** A popup is open over the level, or on its way. */
  get #isHeld(): boolean {
    return OVER_LEVEL.some((popup) => UIManager.Instance.showsSoon(popup));
  }
  override update(dt: number): void {
    const { curLevel: level } = this;
    if (!this.isPlaying || !level || this.#isHeld) return;
    level.levelUpdate(dt);
    this.#showTime();
    if (level.isDecided) return;
    if (level.timeFrm < OFFER_BELOW && this.popAddtimeCount > 0 && level.LevelAddTime > 0) {
      this.popAddtimeCount--;
      this.#offerTime(level);
    } else if (level.timeFrm < 0) {
      this.#failed();
      UIHelp.showTip('游戏失败！');
    }
  }
  #showTime(): void {
    const second = Math.floor(this.curLevel?.timeFrm ?? 0);
    if (!this.cdTimeNode.active || second === this.#second) return;
    this.#second = second;
    if (second <= 0) {
      this.cdTimeNode.active = false;
      return;
    }
    this.downcountLbl.text = `倒计时:${second}秒`;
    const hurry = second <= HURRY_BELOW;
    this.downcountLbl.node.color = hurry ? 0xff8a7a : 0xffffff;
    if (hurry) pulse(this.cdTimeNode, 1.12);
  }
  #offerTime(level: levelbase): void {
    void UIManager.Instance.showUI(PanelDef.P_ChapterAddtime, false, (popup) => popup.setData(level.LevelAddTime));
  }
  #moreTime(): void {
    if (!this.#levelToHelp()) return this.#hideOffer();
    this.#watch('video_hanziAddTime', (level) => {
      level.addTimeByAd();
      pulse(this.cdTimeNode, 1.2);
      // the offer may have come while the video loaded
      this.#hideOffer();
    });
  }
  #hideOffer(): void {
    UIManager.Instance.closeUI(PanelDef.P_ChapterAddtime);
  }
  /** The level if time or a hint can still help. Otherwise the player is told why not. */
  #levelToHelp(): levelbase | null {
    const { curLevel: level } = this;
    if (!this.isValid || !level) return null;
    if (this.isPlaying && !level.isDecided) return level;
    UIHelp.showTip(DECIDED);
    return null;
  }
  /** The reward goes to the level played when the video ends, else to the next one. */
  #watch(key: string, reward: (level: levelbase) => void): void {
    askForVideo(key, () => {
      const level = this.#levelToHelp();
      if (!level) return false;
      reward(level);
    });
  }

  // ------------------------------------------------------------ its end

  /** The level was won or skipped, and pays nothing more. */
  #isOver = false;
  #pay(): void {
    if (!this.isPlaying || this.#isOver || !this.data) return;
    this.#isOver = true;
    PlayerDataMgr.Instance.setGemCount(prizeOf(this.completed, this.completeLevelsCount));
    chapterModel.Instance.complete(this.data.id);
  }
  #won(): void {
    const { curLevel: level } = this;
    if (!this.isPlaying || !level) return;
    this.#pay();
    level.hanziGamePause = true;
    this.isPlaying = false;
    this.#clear();
    void UIManager.Instance.announce(PanelDef.P_ChapterWin, (popup) =>
      popup.setData(this.completed, this.completeLevelsCount, this.enterType),
    );
  }
  #failed(): void {
    if (!this.isPlaying) return;
    this.isPlaying = false;
    this.after(FAIL_SHOWN, this.#again);
  }
  #again = (): void => void this.startGame();
  /** Nobody is paid twice for the same win. */
  #restart(): void {
    if (this.#isOver) UIHelp.showTip(DECIDED);
    else this.#again();
  }

  // ------------------------------------------------------------ buttons

  #hint(): void {
    // the hint that he has paid for may still load
    if (videoComesFirst() || this.#isHeld) return;
    const level = this.#levelToHelp();
    if (!level) return;
    level.hanziGamePause = true; // until a popup closes, even if the video brings no hint
    if (!level.node.find('shangyehuond')) return;
    this.#watch('video_hanziTip', (current) => {
      const { str } = current.getAnswer();
      void UIManager.Instance.announce(PanelDef.P_ChapterTip, (popup) => popup.showAnswer(str ?? ''));
    });
  }
  #back(): void {
    if (this.enterType === eHanziEnterType.Mail || !this.curLevel) return leaveLevel();
    // the popup of the win, or the question about the next level, is on its way
    if (this.#isOver && !this.isPlaying) return;
    this.curLevel.hanziGamePause = true;
    void UIManager.Instance.showUI(PanelDef.P_ChapterPause);
  }
  /** A finger may have held the button since the last attempt, and leave it while the new one loads. */
  #commit(): void {
    if (this.isPlaying) this.curLevel?.tijiao();
  }
  #resume(): void {
    if (this.curLevel) this.curLevel.hanziGamePause = false;
  }

  // ------------------------------------------------------------ the next level

  /** Skips levels that are still being made. */
  #nextLevel(): Hanzi_LevelConfig | null {
    const model = chapterModel.Instance;
    const seen = new Set([this.data!.id]);
    let next = model.getNextLevel(this.data!.id);
    while (next && !seen.has(next.id)) {
      if (isBuilt(next.prefab)) return next;
      seen.add(next.id);
      next = model.getNextLevel(next.id);
    }
    return null;
  }
  #skip(): void {
    const next = this.data && this.#nextLevel();
    console.log('下一关卡信息：', !!next);
    if (!next) return UIHelp.showTip(LAST);
    // a won level needs no skipping
    if (this.#isOver || this.curLevel?.isDone) return UIHelp.showTip(DECIDED);
    askForVideo('video_hanziSkip', () => {
      // it was won during the video
      if (!this.isValid || this.#isOver) return false;
      this.#next();
    });
  }
  #next(): void {
    const next = this.data && this.#nextLevel();
    if (!next) {
      UIHelp.showTip(LAST);
      // nothing is left to play here
      return backToList();
    }
    // else a skipped level could still be won, left or begun anew while the player is asked about the next one
    this.isPlaying = false;
    this.#isOver = true;
    this.endTimer(this.#again);
    // the win or the video has earned it, even if the player then declines to go in
    chapterModel.Instance.unlock(next.id);
    // the player may have paused the level while the video loaded
    this.#clear();
    confirmScary(next, (yes) => (yes ? this.#play(next) : backToList()));
  }
}
