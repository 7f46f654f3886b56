import { Component, type Node, type Prefab } from '#engine';
import { MailDataMgr, type MailEntry } from '#game/data/MailDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { MailItem } from './MailItem.ts';

const ROW_TIME = 0.03;

/** The inbox. */
export class MailList extends Component {
  mailItem!: Prefab;
  content!: Node;
  mails: MailEntry[] = [];

  override onEnable(): void {
    this.syncMailListState();
    EventCenter.regisEvent(EventController.GAME_MAIN_MAIL_LIST_UPDATE, this.syncMailListState, this);
  }
  override onDisable(): void {
    EventCenter.removeEventWithStarget(this);
  }
  /** On top lies the thread `id`, without one the newest that is unread. */
  syncMailListState(id = -1): void {
    this.mails = MailDataMgr.Instance.getMailList();
    const top = this.mails.find((mail) => (id < 0 ? !mail.isRead : mail.id === id));
    const inOrder = top ? [top, ...this.mails.filter((mail) => mail !== top)] : [...this.mails];
    this.endTimers();
    this.content.destroyChildren();
    inOrder.forEach((mail, i) => {
      this.after(ROW_TIME * i, () => this.content.addChild(this.mailItem()).get(MailItem).setData(mail.id));
    });
  }
}
