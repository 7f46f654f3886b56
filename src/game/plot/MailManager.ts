import { AudioManager } from '../common/AudioManager.ts';
import { MailDataMgr, type MailEntry } from '../data/MailDataMgr.ts';
import { PlayerDataMgr } from '../data/PlayerDataMgr.ts';
import { EventCenter } from '../events/EventCenter.ts';
import { EventController } from '../events/EventController.ts';
import { perRun } from '../perRun.ts';
import { ConfigMgr } from '../tables/ConfigMgr.ts';

/** Brings message threads into the player's phone and knows which of them are read. */
export class MailManager {
  static #run = perRun(() => new MailManager());
  static get Instance(): MailManager {
    return MailManager.#run.get();
  }

  /** Threads that are due at the player's level, each once in a game's life. */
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

  /** One that the player has already is not sent again. */
  sendMail(id: number): void {
    const thread = ConfigMgr.Instance.GetMailIncidentByID(id);
    if (!thread || this.getMailByStorage(id)) return;
    MailDataMgr.Instance.setMailList({ id: thread.id, isRead: false, finalCode: '', clickIndex: [] });
    void AudioManager.Instance.playCommunalSound('接受短信音效');
    EventCenter.postEvent(EventController.GAME_MAIN_MAIL_LIST_UPDATE, id);
    EventCenter.postEvent(EventController.GAME_UI_BIRD_UPDATE, 'send_new_mail');
  }

  getMailByStorage(id: number): MailEntry | undefined {
    return MailDataMgr.Instance.getMailList().find((mail) => mail.id === id);
  }
  getMailReadById(id: number): boolean {
    return this.getMailByStorage(id)?.isRead ?? false;
  }
  getAllMailReadState(): boolean {
    return MailDataMgr.Instance.getMailList().every((mail) => mail.isRead);
  }
}
