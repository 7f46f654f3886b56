import { app, perRun } from '#engine';
import { GameStorage } from '../../data/GameStorage.ts';
import { EventCenter } from '../../events/EventCenter.ts';
import { EventDefine } from '../../events/EventDefine.ts';
import { hostObject } from '../../platform/hostObject.ts';
import { Tool } from '../../platform/Tool.ts';
import settings from './settings.json';

type Done = (ok: boolean) => void;
interface Card {
  title: string;
  imageUrl: string;
}
/** Why a share didn't count, by how often the player has left the game for it. */
const REASONS = [
  '只能分享到群哦',
  '分享失败，再试试',
  '请分享到不同的群',
  '网络卡住了，请重新分享一次',
  '分享失败，看视频也可以哦',
];
const TRIES = 3;
const OFFERS = 4;

/** The host doesn't tell whether a card was sent, so it counts how long the player was away. */
export class ShareMgr {
  static #instance = perRun(() => new ShareMgr());
  static get Instance(): ShareMgr {
    return ShareMgr.#instance.get();
  }

  onListen = false;
  shareTimes = 0;
  shareFailReason = REASONS[3];
  shareTime_min = 1;
  shareTime_max = 8;
  shareIndex = 0;
  shareSuccTimes = 0;
  arrShareInfo: Card[] = [];
  shareStartTime = 0;
  shareEndTime = 0;
  shareCallBack: Done | null = null;

  set ShareTimeLimit(seconds: number) {
    Tool.log('ShareTimeLimit', seconds);
    this.shareTime_min = seconds;
  }

  PreInit(cards: Card[]): void {
    this.shareIndex = 0;
    this.arrShareInfo = cards;
    if (!hostObject('wx')) return;
    EventCenter.removeEventWithStarget(this);
    EventCenter.regisEvent(EventDefine.EVENT_ONHIDE, this.wxOnHide, this);
    EventCenter.regisEvent(EventDefine.EVENT_ONSHOW, this.wxOnShow, this);
  }

  /** The host reports the result. */
  share(done: Done, { title = settings.share.title, image = settings.share.picture } = {}): void {
    this.shareCallBack = null;
    const ended = (ok: boolean, text: string) => () => {
      Tool.log(text);
      done(ok);
    };
    hostObject('wx')!.shareAppMessage({
      title,
      imageUrl: image,
      success: ended(true, '分享成功'),
      fail: ended(false, '分享失败'),
    });
  }
  /** The result depends on how long the player was away. */
  shareAppMessage(done: Done, options: Record<string, unknown> & { title?: string } = {}): void {
    this.shareCallBack = done;
    this.onListen = true;
    this.shareIndex = 0;
    const members = Object.entries(options).map(([name, value]) => `&${name}=${value}`);
    const query = `imgId=${this.shareIndex + 1}${members.join('')}&isinvitekey=${GameStorage.Instance.openId}&launch=1`;
    const { title = settings.share.title } = options;
    const fail = () => {
      Tool.log('分享失败');
      this.shareFailCallBack();
    };
    hostObject('wx')!.shareAppMessage({ title, imageUrl: settings.share.picture, query, fail });
    this.#nextCard();
  }
  #nextCard(): void {
    this.shareIndex = this.shareIndex + 1 >= this.arrShareInfo.length ? 0 : this.shareIndex + 1;
  }
  shareSuccessCallBack(): void {
    this.shareSuccTimes++;
    this.#answer(true);
  }
  shareFailCallBack(): void {
    this.#answer(false);
  }
  /** Answers once per share. The callback is kept for a share that is offered again. */
  #answer(ok: boolean): void {
    if (!this.onListen) return;
    this.onListen = false;
    // the next share measures its own absence
    this.shareStartTime = 0;
    this.shareCallBack?.(ok);
  }

  wxOnHide(): void {
    if (!this.onListen) return;
    this.shareStartTime = app.host.now();
    this.shareTimes++;
  }
  wxOnShow(): void {
    if (!this.onListen) return;
    this.shareEndTime = app.host.now();
    const away = (this.shareEndTime - this.shareStartTime) / 1000;
    this.shareFailReason = REASONS[this.shareTimes] ?? REASONS[4];
    this.shareTimes = 1;
    Tool.log('shareTime:', away);
    if (away > this.shareTime_min && away < this.shareTime_max) this.shareSuccessCallBack();
    else this.shareFailCallBack();
  }

  // ------------------------------------------------------------ no screen uses these at present

  confirmFunc: () => void = () => {};
  cancleFun: () => void = () => {};

  /** Nothing outlives a share. */
  Reset(): void {}
  OnShareApp(): void {}

  setShare(done: Done, confirm: () => void, cancel: () => void, min = 3.5, max = 8): void {
    Object.assign(this, { shareCallBack: done, confirmFunc: confirm, cancleFun: cancel });
    Object.assign(this, { shareTime_min: min, shareTime_max: max });
    this.DoShare();
  }
  DoShare(): void {
    this.onListen = true;
    const card = this.arrShareInfo[this.shareIndex] ?? { title: '', imageUrl: '' };
    const query = `imgId=${this.shareIndex + 1}&isinvitekey=${GameStorage.Instance.openId}`;
    hostObject('wx')?.shareAppMessage({ ...card, query });
    this.#nextCard();
  }
  shareFailModel(): void {
    const answered = ({ confirm }: { confirm?: boolean }) => {
      if (!confirm) this.cancleFun();
      else if (this.shareTimes < TRIES) this.DoShare();
      else this.confirmFunc();
    };
    hostObject('wx')?.showModal({
      title: '提示',
      content: this.shareFailReason,
      success: answered,
      confirmText: this.shareTimes < OFFERS ? '重新分享' : '我要观看',
    });
  }
}
