import type { Label, Node, Prefab, Sprite } from '#engine';
import { askForVideo } from '#game/actions/videos';
import { MailDataMgr } from '#game/data/MailDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { UIHelp } from '#game/panels/UIHelp';
import type { TalkLine } from '#game/plot/FormsMgr';
import { MailManager } from '#game/plot/MailManager';
import { clickSound } from '#game/sound/clickSound';
import { unitConversionReverse } from '#game/tables/units';
import { MailPicture } from './MailPicture.ts';
import { PHOTOS, phoneSound } from './messageContent.ts';
import { eLineType, eTalkInfoType, TalkItem } from './TalkItem.ts';

export interface NpcTalk {
  /** The thread. */
  id: number;
  nickname: string;
  des: TalkLine;
  /** The last line of its turn: `callback` tells when it shows. */
  lastDes: boolean;
  playerDes: TalkLine;
  /** The conversation was finished earlier and is only shown again. */
  isRead: boolean;
  callback: (shown: boolean) => void;
}

/** The other side's message. Some envelopes and pictures open with a video. */
export class NpcTalkItem extends TalkItem {
  head!: Sprite;
  picture!: Sprite;
  pictureVideo!: Node;
  envelopeLabel!: Label;
  envelopeVideo!: Node;
  envelopeTaken!: Node;
  overlay!: Prefab;

  isRead = false;
  lastDes = false;
  callback: NpcTalk['callback'] | null = null;
  envelopeTold: ((amount: string) => void) | null = null;
  envelopeCode = 1;
  envelopeAmount = '20W';
  pictureCode = 1;

  setData(data: NpcTalk, onEnvelope: (amount: string) => void): void {
    if (!data.isRead) phoneSound('接受短信音效');
    this.isRead = data.isRead;
    this.lastDes = data.lastDes;
    this.callback = data.callback;
    this.envelopeTold = onEnvelope;
    this.head.picture = MailManager.Instance.getMailIconName(data.id);
    void this.#render(data.des);
  }
  async #render({ id, type, des }: TalkLine): Promise<void> {
    if (type === eLineType.Text) this.showText(des);
    else if (type === eLineType.EmojiText) this.showEmojiText(des);
    else if (type === eLineType.Envelope) this.#showEnvelope(des);
    else if (type === eLineType.VideoEnvelope) {
      this.envelopeCode = id;
      this.envelopeAmount = des;
      this.#showEnvelope(des);
      this.#syncEnvelope();
      if (this.#taken) this.envelopeTold?.(des);
    } else if (type === eLineType.Emoji) {
      if (!(await this.showEmoji(des))) return;
    } else if (type === eLineType.VideoPicture) {
      this.pictureCode = id;
      this.syncTalkInfoType(eTalkInfoType.Pic);
      this.pictureVideo.active = !this.#unlocked;
      if (!(await this.loadPicture(this.picture, PHOTOS + des))) return;
    } else return;
    if (this.lastDes) this.callback?.(true);
  }

  // ------------------------------------------------------------ envelopes

  get #taken(): boolean {
    return MailDataMgr.Instance.getRedEnvelopeTalkStateById(this.envelopeCode);
  }
  #showEnvelope(amount: string): void {
    this.syncTalkInfoType(eTalkInfoType.SendRedEnvelope);
    this.envelopeLabel.text = amount;
    this.envelopeVideo.active = this.envelopeTaken.active = false;
  }
  #syncEnvelope(): void {
    this.envelopeVideo.active = !this.#taken;
    this.envelopeTaken.active = this.#taken;
  }
  @clickSound()
  receiveRedEnvelope(): void {
    if (this.#taken) return UIHelp.showTip('已领取');
    if (!this.envelopeVideo.active) return; // the player's answer pays this envelope
    askForVideo('video_mailRedEnvelope', () => {
      if (this.#taken) return;
      PlayerDataMgr.Instance.setGemCount(unitConversionReverse(this.envelopeAmount), true);
      MailDataMgr.Instance.setRedEnvelopeTalkStateById(this.envelopeCode, true);
      UIHelp.showTip(`获得${this.envelopeAmount}`);
      if (!this.isValid) return;
      this.throwCoins(this.envelopeLabel);
      this.#syncEnvelope();
      this.envelopeTold?.(this.envelopeAmount);
    });
  }
  /** The receipt of what the player has sent. */
  npcAcceptRedEnvelope(amount: string, id: number, _nickname: string, isRead: boolean): void {
    this.showReceipt(amount);
    this.head.picture = MailManager.Instance.getMailIconName(id);
    if (isRead) return;
    PlayerDataMgr.Instance.setGemCount(-unitConversionReverse(amount));
    phoneSound('短信里领取转账播放');
  }

  // ------------------------------------------------------------ pictures

  get #unlocked(): boolean {
    return MailDataMgr.Instance.getVideoTalkPicStateById(this.pictureCode);
  }
  @clickSound()
  clickPicture(): void {
    if (this.#unlocked) return this.#enlarge();
    askForVideo('video_mailPicture', () => {
      MailDataMgr.Instance.setVideoTalkPicStateById(this.pictureCode, true);
      if (!this.isValid) return;
      this.pictureVideo.active = false;
      this.#enlarge();
    });
  }
  #enlarge(): void {
    const overlay = this.overlay();
    this.page?.addChild(overlay);
    overlay.get(MailPicture).show(this.picture);
  }
}
