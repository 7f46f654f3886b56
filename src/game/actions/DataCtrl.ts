import { app, Button, Label, type Node, type Skeleton } from '#engine';
import { shuffled } from '../common/chance.ts';
import { NodeUtil } from '../common/NodeUtil.ts';
import { DataManager } from '../data/DataManager.ts';
import { GameStorage } from '../data/GameStorage.ts';
import { GlobalData } from '../data/GlobalData.ts';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { PanelDef } from '../PanelDef.ts';
import { UIHelp } from '../panels/UIHelp.ts';
import { UIManager } from '../panels/UIManager.ts';
import { PlatformMgr } from '../platform/PlatformMgr.ts';
import { PlotManager } from '../plot/PlotManager.ts';
import { unitConversion, unitConversionReverse } from '../tables/units.ts';
import { ChangeMaterial } from '../widgets/ChangeMaterial.ts';
import { GameUtils } from './GameUtils.ts';

const NO_AD = [1004, 1005, 1006, 1007];
const CHAPTERS = 'hanzi_chapter';
const COLOURS = 5;
const clock = (...parts: number[]) => parts.map((part) => String(part).padStart(2, '0')).join(':');

/** What almost every screen needs: rewarded videos, payments, resetting the game, and small helpers. */
export class DataCtrl {
  /**
   * Shows a rewarded video; screens call `askForVideo`. `onResult` is called once, with true if it was watched. If the
   * game gave up waiting and the video was watched after all, `late` is called.
   */
  static watchVideo(onResult: (watched: boolean) => void, adEventKey = '', late?: () => void): void {
    UIHelp.showTip('广告请求中');
    PlatformMgr.Instance().play_AD(
      (result) => {
        onResult(result === true);
        if (result === true) return;
        UIHelp.showTip(NO_AD.includes(result as number) ? '获取广告失败！' : '观看完整广告才可以获得奖励！');
      },
      { adeventkey: adEventKey },
      late,
    );
  }

  /** Pays in cash. The player must have more than the price; with `lastCoin` the price itself is enough. */
  static useGemGetClaim(price: number, onResult?: (paid: boolean) => void, lastCoin = false): boolean {
    const cash = PlayerDataMgr.Instance.getGemCount();
    const paid = cash > price || (lastCoin && cash === price);
    if (paid) PlayerDataMgr.Instance.setGemCount(-price);
    else UIHelp.showTip('资金不足');
    onResult?.(paid);
    return paid;
  }

  /** Resets the player's progress. */
  static restartGame(): void {
    console.warn('！！！重置游戏数据！！！');
    const settings = GameStorage.Instance;
    settings.resetData();
    DataManager.Instance?.reSetGame();
    GlobalData.forgetProgress();
    PlotManager.Instance.reSetGame();
    UIManager.Instance.closeAllUI();
    EventCenter.postEvent(EventController.GAME_MAIN_GEM_UPDATE);
    EventCenter.postEvent(EventController.GAME_MAIN_TIME_UPDATE);
    EventCenter.postEvent(EventController.GAME_MAIN_DAYS_UPDATE, 1);
    settings.setGameDays(1);
    settings.setGameTimes(GlobalData.SixAM);
    app.host.storage.remove(CHAPTERS);
    // levels that are still in memory would be written back
    EventCenter.postEvent(EventController.GAME_DATA_CLEAR);
    // the page may be reloaded right afterwards
    settings.save();
  }

  /**
   * Shows one line in the dialogue box. Without a mask it explains a button: if the player presses that before the box
   * appears, the line is skipped.
   */
  static syncTalk(text: string, speakerId: number, onDone?: () => void, withMask = true, boxY = -475): void {
    const line = { isOver: false };
    const end = () => void (line.isOver = true);
    if (!withMask) EventCenter.regisEventOnce(EventController.GAME_PLOT_CONTINUE_INFORM, end, line);
    void UIManager.Instance.showUI(PanelDef.P_PlotInteract, false, (panel) => {
      EventCenter.removeEventWithStarget(line);
      if (line.isOver) {
        if (!panel.currMsg) panel.hide();
        return onDone?.();
      }
      void panel.setString(text, speakerId, () => onDone?.(), withMask);
      panel.showKuang(boxY);
    });
  }

  // ------------------------------------------------------------ times

  /** "HH:MM:SS"; hours go on beyond a day. */
  static formatTime(seconds: number): string {
    return clock(Math.floor(seconds / 3600), Math.floor((seconds % 3600) / 60), seconds % 60);
  }
  /** "MM:SS" */
  static formatMinutesAndSeconds(seconds: number): string {
    return clock(Math.floor(seconds / 60), seconds % 60);
  }

  // ------------------------------------------------------------ no screen uses these at present

  static unitConversion = unitConversion;
  static unitConversionReverse = unitConversionReverse;
  static tempFormat = unitConversion;
  static getDay = () => new Date(app.host.now()).getDate();

  /** Whole numbers from `min` up to, but not including, `max`; below 1 any number. */
  static getRandomNumber(min: number, max: number): number {
    return GameUtils.getRanNumber(min, max, min >= 1);
  }
  static shuffleArray = shuffled;
  static compareVersions = (a: string, b: string) => GameUtils.compareVersions(a, b);
  /** Five different ones, as far as there are. */
  static getRandomColors<T>(list: readonly T[]): T[] {
    return shuffled([...new Set(list)]).slice(0, COLOURS);
  }
  static extractNumbers = (text: string) => (text.match(/\d+/g) ?? []).map(Number);
  static isTwoDimensionalArray = (list: readonly unknown[]) => list.every((item) => Array.isArray(item));
  static degreesToRadians = (degrees: number) => (degrees * Math.PI) / 180;
  static radiansToDegrees = (radians: number) => (radians * 180) / Math.PI;
  static getChild = (place: string | Node, root: Node | null = null) => NodeUtil.getChild(place, root);

  static setSpineAnimFinished(figure: Skeleton, name: string, loop: boolean, onDone: () => void): void {
    figure.play(name, loop).complete(onDone);
  }
  static setSpineAnimEvent(figure: Skeleton, name: string, loop: boolean, event: string, onEvent: () => void): void {
    figure.play(name, loop).on(event, onEvent);
  }
  /** A button with a mark and a caption, grey when it cannot be pressed. */
  static setBtnLayout(button: Node, text: string, x: number, showFirstChild: boolean, enabled: boolean): void {
    const [mark, caption] = button.children;
    mark.active = showFirstChild;
    caption.x = x;
    caption.get(Label).text = text;
    button.tryGet(ChangeMaterial)?.setItemSprite(enabled ? 0 : 1);
    button.get(Button).interactable = enabled;
  }
  static getMonth = () => new Date(app.host.now()).getMonth() + 1;

  static shake(short = false): void {
    app.host.vibrate(short ? 0.2 : 0.4);
  }
}
