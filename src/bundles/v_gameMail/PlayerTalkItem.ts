import { type Label, warn } from '#engine';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import type { TalkLine } from '#game/plot/FormsMgr';
import { unitConversionReverse } from '#game/tables/units';
import { phoneSound } from './messageContent.ts';
import { eLineType, eTalkInfoType, TalkItem } from './TalkItem.ts';

export interface PlayerTalk {
  /** False in a conversation that is only repeated. */
  newChat: boolean;
  npcDes: TalkLine;
  des: TalkLine | undefined;
  isRead: boolean;
  callback: (shown: boolean) => void;
}

/** The player's messages, and his receipts. */
export class PlayerTalkItem extends TalkItem {
  envelopeLabel!: Label;

  setData({ newChat, des, callback }: PlayerTalk): void {
    if (newChat) phoneSound('主角发信息播放');
    this.syncTalkInfoType(eTalkInfoType.Other);
    if (!des) return warn('邮件内容为空：');
    void this.#render(des).then((shown) => shown && callback(true));
  }
  async #render({ type, des }: TalkLine): Promise<boolean> {
    if (type === eLineType.Text) this.showText(des);
    else if (type === eLineType.EmojiText) this.showEmojiText(des);
    else if (type === eLineType.Emoji) return this.showEmoji(des);
    else if (type === eLineType.Envelope) {
      this.syncTalkInfoType(eTalkInfoType.SendRedEnvelope);
      this.envelopeLabel.text = des;
    } else return false;
    return true;
  }

  playerAcceptRedEnvelope(amount: string, isRead: boolean): void {
    this.showReceipt(amount);
    if (isRead) return;
    PlayerDataMgr.Instance.setGemCount(unitConversionReverse(amount));
    this.throwCoins(this.receiptLabel);
    phoneSound('短信里领取转账播放');
  }
  /** Pays nothing: the cash came with the video. */
  playerAcceptVideoRedEnvelope(amount: string, isRead: boolean): void {
    this.showReceipt(amount);
    if (!isRead) phoneSound('短信里领取转账播放');
  }
}
