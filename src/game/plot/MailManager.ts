import { gameClock, perRun, warn } from '#engine';
import { MailDataMgr, type MailEntry } from '../data/MailDataMgr.ts';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { PanelDef } from '../PanelDef.ts';
import { UIManager } from '../panels/UIManager.ts';
import { AudioManager } from '../sound/AudioManager.ts';
import { eTalkPlayer } from '../TypeManager.ts';
import { ConfigMgr } from '../tables/ConfigMgr.ts';
import { FormsMgr, type TalkLine, type TurnCodes } from './FormsMgr.ts';

const NOT_THERE = '邮件信息存储失败...';

/** Delivers message threads to the player's phone, and keeps how far each of them is read. */
export class MailManager {
  static #instance = perRun(() => new MailManager());
  static get Instance(): MailManager {
    return MailManager.#instance.get();
  }

  // ------------------------------------------------------------ delivery

  /** Delivers the threads that are due at the player's level, each of them once. */
  sendMailByPlayerLv(): void {
    const level = PlayerDataMgr.Instance.getPlayerLv();
    const dateOf = (id: number) => ConfigMgr.Instance.GetMailIncidentByID(id)?.date ?? 0;
    const ids = Array.from({ length: ConfigMgr.Instance.GetMailIncidentListLen() }, (_, i) => i + 1);
    const due = ids.filter((id) => dateOf(id) > 0 && dateOf(id) <= level);
    for (const id of due.sort((a, b) => dateOf(a) - dateOf(b))) {
      if (MailDataMgr.Instance.getMailSendStateById(id)) continue;
      this.sendMail(id);
      MailDataMgr.Instance.setMailSendStateById(id, true);
    }
  }
  /** A thread that is in the inbox is not sent again. */
  sendMail(id: number): void {
    const thread = ConfigMgr.Instance.GetMailIncidentByID(id);
    if (!thread || this.getMailByStorage(id)) return;
    MailDataMgr.Instance.setMailList({ id: thread.id, isRead: false, finalCode: '', clickIndex: [] });
    void AudioManager.Instance.playCommunalSound('接受短信音效');
    EventCenter.postEvent(EventController.GAME_MAIN_MAIL_LIST_UPDATE, id);
    EventCenter.postEvent(EventController.GAME_UI_BIRD_UPDATE, 'send_new_mail');
  }

  // ------------------------------------------------------------ the inbox

  getMailByStorage(id: number): MailEntry | undefined {
    return MailDataMgr.Instance.getMailList().find((mail) => mail.id === id);
  }
  getMailReadById(id: number): boolean {
    return this.getMailByStorage(id)?.isRead ?? false;
  }
  getAllMailReadState(): boolean {
    return MailDataMgr.Instance.getMailList().every((mail) => mail.isRead);
  }
  /** A thread that is read or answered moves to the top. */
  setMailReadState(id: number, finalCode: number): void {
    this.#change(id, (mail) => {
      mail.isRead = true;
      mail.finalCode = String(finalCode);
    });
  }
  setMailClickState(id: number, reply: number): void {
    this.#change(id, (mail) => mail.clickIndex.push(reply));
  }
  #change(id: number, change: (mail: MailEntry) => void): void {
    const mail = this.getMailByStorage(id);
    if (!mail) return warn(NOT_THERE);
    change(mail);
    MailDataMgr.Instance.setMailList(mail);
  }

  // ------------------------------------------------------------ what a thread says

  getMailIconName = (id: number) => `${PanelDef.R_GameHead}${FormsMgr.Instance.syncGetEventIconById(id)}`;
  getMailNpcNickname = (id: number) => FormsMgr.Instance.syncGetNpcNicknameById(id) ?? '';
  /** The line that stands under the sender's name: the last one that was read, else the first. */
  getMailNpcTalkContent(id: number): string {
    const mail = this.getMailByStorage(id);
    const code = mail?.isRead ? Number.parseInt(mail.finalCode, 10) : this.firstCodeOf(id);
    return (code !== undefined && this.getTalkContentByCode(code, eTalkPlayer.npc)?.des) || '';
  }
  /** Code of the sender's first line. */
  firstCodeOf(id: number): number | undefined {
    return FormsMgr.Instance.extractNumberFromString(ConfigMgr.Instance.GetMailIncidentByID(id)?.byAnswer ?? '');
  }
  getMailCodeListById(id: number, turn: number, speaker: eTalkPlayer): TurnCodes {
    return FormsMgr.Instance.syncGetTalkCodeByIndex(id, turn, speaker);
  }
  getTalkContentByCode(code: number, speaker: eTalkPlayer): TalkLine | undefined {
    return FormsMgr.Instance.syncGetTalkContentByCode(code, speaker);
  }

  // ------------------------------------------------------------ no screen uses these at present

  deleteMailById(id: number): void {
    MailDataMgr.Instance.deleteMailById(id);
  }
  getMailProgress(id: number): string | undefined {
    const mail = this.getMailByStorage(id);
    if (!mail) warn('邮件信息获取失败...');
    return mail?.finalCode;
  }
  /** Puts a number into "{n}". */
  filterMessage = (text: string, count: number) => text.replace('{n}', String(count));

  /** Opens a puzzle level from a message. */
  doJumpSceneById(level: number): void {
    gameClock.after(2, () => {
      void UIManager.Instance.showUI(PanelDef.V_ChapterMain, false, () =>
        EventCenter.postEvent(
          EventController.GAME_MAIL_SEND_HANZI_CHAPTER_STATE,
          ConfigMgr.Instance.getHanziInfoById(level),
        ),
      );
    });
  }
}
