import { Component, type Label, type Node, type Prefab, type ScrollView, Sprite, warn } from '#engine';
import { NodeUtil } from '#game/common/NodeUtil';
import { GlobalData } from '#game/data/GlobalData';
import { MailDataMgr } from '#game/data/MailDataMgr';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { ButtonFace } from '#game/kit/ButtonFace';
import { offer } from '#game/kit/offer';
import { appear } from '#game/motion/appear';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import type { TalkLine } from '#game/plot/FormsMgr';
import { MailManager } from '#game/plot/MailManager';
import { clickSound } from '#game/sound/clickSound';
import { eTalkPlayer } from '#game/TypeManager';
import { EMOJI } from './messageContent.ts';
import { NpcTalkItem } from './NpcTalkItem.ts';
import { PlayerTalkItem } from './PlayerTalkItem.ts';
import { eLineType } from './TalkItem.ts';

/** What the reply button does. */
enum eTalkType {
  DialogueStart = 0,
  DialogueEnd = 1,
}
const NOTHING: TalkLine = { id: 0, type: 0, des: '' };
const END = '对话结束，关闭手机';
const REPLY_LENGTH = 8;
const END_LENGTH = 10;
/** Seconds between two messages. */
const PACE = 1;

const isPlainEnvelope = (line: TalkLine) => line.type === eLineType.Envelope;

/**
 * Plays a thread: the sender's lines one after the other, then the player's answers on one button, turn by turn. A
 * finished thread is shown at once; a sender's next thread comes below the one before. Its waits end with the view.
 */
export class MailTalkManager extends Component {
  npcTalkItem!: Prefab;
  playerTalkItem!: Prefab;
  divider!: Prefab;
  scrollView!: ScrollView;
  talkBtn!: Node;
  chatName!: Label;
  chatIcon!: Sprite;
  chatState!: Label;
  guideNode!: Node;
  /** Shown while the other side writes. */
  dots!: Node;
  /** Beside the button's text when an emoji is the answer. */
  replyEmoji!: Node;

  mailId = 1;
  /** Number of the current turn. */
  filterCode = 1;
  /** Which of a turn's alternatives the sender takes. */
  nestedType = 0;
  playerTalkMessage: TalkLine[] = [];
  npcDes = NOTHING;
  playerDes = NOTHING;
  finalCode = 0;
  isRead = false;
  talkType = eTalkType.DialogueStart;
  playerRepliedTalkCount = 0;
  epicycleReplyCount = 0;
  /** The sender's earlier thread is being repeated. */
  isRepeatTalk = false;
  /** Messages come at once, and the list jumps to its end. */
  winkTalkList = false;
  curDes = '';

  // ------------------------------------------------------------ the course of a thread

  async initMailTalk(): Promise<void> {
    const mail = MailManager.Instance;
    this.endTimers();
    this.scrollView.content.destroyChildren();
    this.npcDes = this.playerDes = NOTHING;
    this.talkType = eTalkType.DialogueStart;
    this.isRepeatTalk = this.winkTalkList = false;
    this.mailId = GlobalData.ClickedMailId;
    this.#begin();
    this.#waiting();
    this.chatName.text = mail.getMailNpcNickname(this.mailId);
    this.chatIcon.picture = mail.getMailIconName(this.mailId);
    this.isRead = mail.getMailReadById(this.mailId);
    if (this.isRead) return this.oldConversation();
    const earlier = this.#earlierThread();
    if (earlier !== undefined) await this.#repeat(earlier);
    await this.newConversation();
  }
  #begin(): void {
    this.filterCode = 1;
    this.nestedType = 0;
    this.playerTalkMessage = [];
    this.playerRepliedTalkCount = this.epicycleReplyCount = 0;
  }
  /** The finished thread of the same sender that was read last. */
  #earlierThread(): number | undefined {
    const sender = MailManager.Instance.getMailNpcNickname;
    const finished = [...MailDataMgr.Instance.getMailReadList().keys()];
    // not by the senders' saved names, which an earlier version of the game may have written
    return finished.filter((id) => sender(id) === sender(this.mailId)).at(-1);
  }
  async #repeat(earlier: number): Promise<void> {
    const thread = this.mailId;
    this.isRepeatTalk = true;
    this.mailId = earlier;
    // waits for all of it, including pictures, before the new one begins
    await Promise.all([this.oldConversation(), this.wait(0.5)]);
    this.scrollView.content.addChild(this.divider());
    this.adjustListRolling();
    this.mailId = thread;
    await this.wait(0.1);
    this.isRepeatTalk = false;
    this.#begin();
  }

  /** A finished thread without its pauses. */
  async oldConversation(): Promise<void> {
    if (!MailDataMgr.Instance.getMailList().length) return warn('旧信息获取mailList出错！');
    this.winkTalkList = true;
    for (this.filterCode = 1; await this.npcChatContent(0); this.filterCode++) {
      const replies = this.#lines(eTalkPlayer.player);
      for (const reply of replies) await this.#answer(reply, false);
      if (replies.length) continue;
      if (isPlainEnvelope(this.npcDes)) this.#playerReceipt();
      break;
    }
    this.winkTalkList = false;
    this.chatEnd();
  }

  async newConversation(): Promise<void> {
    this.#waiting();
    if (!(await this.npcChatContent(PACE))) return this.chatEnd();
    await this.wait(PACE);
    await this.btnChatContent();
  }

  /** The sender's lines of this turn; false when there are none. First he confirms what the player has sent. */
  async npcChatContent(interval: number): Promise<boolean> {
    if (isPlainEnvelope(this.playerDes)) this.#npcReceipt();
    const lines = this.#lines(eTalkPlayer.npc);
    for (const [i, line] of lines.entries()) {
      if (i && interval) await this.wait(interval);
      const shown = this.#say(line, i === lines.length - 1);
      if (i === lines.length - 1) await shown;
    }
    return lines.length > 0;
  }

  /** Offers the next answer of this turn. */
  async btnChatContent(): Promise<void> {
    this.playerTalkMessage = this.#lines(eTalkPlayer.player);
    if (!this.playerTalkMessage.length) {
      if (isPlainEnvelope(this.npcDes)) {
        this.#playerReceipt();
        await this.wait(PACE);
      }
      return this.chatEnd();
    }
    const texts = this.playerTalkMessage
      .map(({ type, des }) => (type === eLineType.Emoji ? '发送表情' : des))
      .filter((text) => text);
    this.epicycleReplyCount = texts.length;
    this.talkType = eTalkType.DialogueStart;
    const next = this.playerTalkMessage[this.playerRepliedTalkCount];
    this.#showButton(
      texts[this.playerRepliedTalkCount],
      REPLY_LENGTH,
      next?.type === eLineType.Emoji ? next.des : null,
    );
    this.guideNode.active = !MailDataMgr.Instance.getFirstReadMailState();
  }

  @clickSound()
  clickTalkBtn(): void {
    if (!MailDataMgr.Instance.getFirstReadMailState()) {
      MailDataMgr.Instance.setFirstReadMailState(true);
      GameEvent.sendEvent('msg_firstClickToRead');
      this.guideNode.active = false;
    }
    if (this.talkType === eTalkType.DialogueEnd) this.mailTalkOver();
    else void this.#reply();
  }
  async #reply(): Promise<void> {
    this.#waiting();
    const number = this.playerRepliedTalkCount;
    const reply = this.playerTalkMessage[number];
    if (!reply) return this.chatEnd();
    MailManager.Instance.setMailClickState(this.mailId, number);
    await this.#answer(reply, true);
    this.playerRepliedTalkCount++;
    const turnOver = this.playerRepliedTalkCount >= this.epicycleReplyCount;
    await this.wait(PACE);
    if (!turnOver) return this.btnChatContent();
    this.filterCode++;
    this.playerRepliedTalkCount = 0;
    await this.newConversation();
  }

  chatEnd(): void {
    if (this.isRepeatTalk) return;
    this.talkType = eTalkType.DialogueEnd;
    this.#showButton(END, END_LENGTH);
    void offer(this, [this.talkBtn]); // who taps on would miss the last line
  }

  // ------------------------------------------------------------ leaving

  mailTalkOver(): void {
    const mail = MailManager.Instance;
    mail.setMailReadState(this.mailId, this.finalCode);
    MailDataMgr.Instance.setMailReadList(this.mailId, mail.getMailNpcNickname(this.mailId));
    EventCenter.postEvent(EventController.GAME_UI_BIRD_UPDATE, 'read_mail_finish');
    this.#leave();
  }
  @clickSound()
  closeMail(): void {
    if (this.talkType === eTalkType.DialogueEnd) this.mailTalkOver();
    else this.#leave();
  }
  #leave(): void {
    UIManager.Instance.closeUI(PanelDef.V_GameMail);
    GlobalData.MailTalking = false;
    EventCenter.postEvent(EventController.GAME_BACK_TO_LOBBY_STATE);
    TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type12);
  }

  // ------------------------------------------------------------ messages

  /** This turn's lines of one side. */
  #lines(side: eTalkPlayer): TalkLine[] {
    const mail = MailManager.Instance;
    const codes = mail.getMailCodeListById(this.mailId, this.filterCode, side);
    const nested = Array.isArray(codes[0]);
    const own = nested && side === eTalkPlayer.npc ? codes[this.nestedType] : codes.flat();
    return (own as number[]).map((code) => mail.getTalkContentByCode(code, side)).filter((line) => !!line);
  }
  #add<T extends NpcTalkItem | PlayerTalkItem>(prefab: Prefab, kind: new () => T): T {
    const item = this.scrollView.content.addChild(prefab()).get(kind);
    item.page = this.node;
    if (!this.winkTalkList) item.popIn();
    return item;
  }
  /** Resolves when the last line of a turn shows. */
  #say(line: TalkLine, lastDes: boolean): Promise<void> {
    this.npcDes = line;
    this.finalCode = line.id;
    const item = this.#add(this.npcTalkItem, NpcTalkItem);
    const shown = new Promise<void>((resolve) => {
      const talk = { id: this.mailId, nickname: this.chatName.text, des: line, lastDes, playerDes: this.playerDes };
      const callback = () => resolve();
      item.setData({ ...talk, isRead: this.isRepeatTalk, callback }, (amount) => this.#videoReceipt(amount));
    });
    this.adjustListRolling();
    return shown;
  }
  /** The player's answer. If the sender has just sent an envelope, it is accepted first. */
  #answer(line: TalkLine, newChat: boolean): Promise<void> {
    if (isPlainEnvelope(this.npcDes)) this.#playerReceipt();
    this.playerDes = line;
    const item = this.#add(this.playerTalkItem, PlayerTalkItem);
    const shown = new Promise<void>((resolve) => {
      const callback = () => resolve();
      item.setData({ newChat, npcDes: this.npcDes, des: line, isRead: this.isRepeatTalk, callback });
    });
    this.adjustListRolling();
    return shown;
  }
  /** The sender confirms the player's gift. */
  #npcReceipt(): void {
    const { mailId, playerDes, chatName } = this;
    const item = this.#add(this.npcTalkItem, NpcTalkItem);
    item.npcAcceptRedEnvelope(playerDes.des, mailId, chatName.text, this.#repeated);
    this.adjustListRolling();
  }
  #playerReceipt(): void {
    this.#add(this.playerTalkItem, PlayerTalkItem).playerAcceptRedEnvelope(this.npcDes.des, this.#repeated);
    this.adjustListRolling();
  }
  #videoReceipt(amount: string): void {
    this.#add(this.playerTalkItem, PlayerTalkItem).playerAcceptVideoRedEnvelope(amount, this.#repeated);
    this.adjustListRolling();
  }
  /** All messages shown are old ones. */
  get #repeated(): boolean {
    return this.isRead || this.isRepeatTalk;
  }

  // ------------------------------------------------------------ what the page shows

  #waiting(): void {
    this.talkBtn.active = false;
    this.guideNode.active = false;
    this.dots.active = true;
    this.chatState.text = '正在输入…';
  }
  #showButton(text: string, length: number, emoji: string | null = null): void {
    this.dots.active = false;
    this.chatState.text = '在线';
    if (!this.talkBtn.active) appear(this.talkBtn, { from: 0.7, seconds: 0.22 });
    this.curDes = text;
    const face = this.talkBtn.get(ButtonFace);
    face.setTone(this.talkType === eTalkType.DialogueEnd ? 'blue' : 'green');
    face.text = text.length > length ? NodeUtil.truncateText(text, length) : text;
    this.replyEmoji.active = !!emoji;
    if (emoji) this.replyEmoji.get(Sprite).picture = EMOJI + emoji;
  }
  adjustListRolling(): void {
    if (this.winkTalkList) return this.scrollView.scrollToBottom();
    this.after(0.1, () => {
      if (this.scrollView.content.children.length > 3) this.scrollView.scrollToBottom(0.5);
    });
  }
}
