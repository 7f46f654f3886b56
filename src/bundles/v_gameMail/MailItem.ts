import { Component, type Label, type Node, type RichText, type Sprite } from '#engine';
import { NodeUtil } from '#game/common/NodeUtil';
import { GlobalData } from '#game/data/GlobalData';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { appear } from '#game/motion/appear';
import { MailManager } from '#game/plot/MailManager';
import { clickSound } from '#game/sound/clickSound';
import { eTalkPlayer } from '#game/TypeManager';
import { withEmoji } from './messageContent.ts';
import { eLineType } from './TalkItem.ts';

/** One sender in the inbox. */
export class MailItem extends Component {
  mailIcon!: Sprite;
  mailTitle!: Label;
  mailDescribe!: RichText;
  mailTipNode!: Node;
  mailId = 1;

  setData(id: number): void {
    const mail = MailManager.Instance;
    this.mailId = id;
    const text = mail.getMailNpcTalkContent(id);
    const first = mail.getTalkContentByCode(mail.firstCodeOf(id) ?? 0, eTalkPlayer.npc);
    if (first?.type === eLineType.EmojiText) this.mailDescribe.text = withEmoji(text, 30);
    else NodeUtil.truncateLabel(this.mailDescribe, text);
    this.mailIcon.picture = mail.getMailIconName(id);
    this.mailTitle.text = mail.getMailNpcNickname(id);
    this.mailTipNode.active = !mail.getMailReadById(id);
    appear(this.node, { from: 0.8, seconds: 0.25 });
  }
  @clickSound()
  clickMail(): void {
    GlobalData.ClickedMailId = this.mailId;
    EventCenter.postEvent(EventController.GAME_MAIN_MAIL_SYS_UI_UPDATE, 'talk');
  }
}
