import { type Node, tween } from '#engine';
import { GlobalData } from '#game/data/GlobalData';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { BaseUIView } from '#game/panels/BaseUIView';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { MailTalkManager } from './MailTalkManager.ts';

type Page = 'list' | 'talk';

/** The player's phone: who has written, and one conversation. */
export class GameMail extends BaseUIView {
  mailList!: Node;
  mailTalk!: Node;

  override onLoad(): void {
    super.onLoad();
    EventCenter.regisEvent(EventController.GAME_MAIN_MAIL_SYS_UI_UPDATE, this.syncMailState, this);
  }
  override onShow(delay?: number): void {
    super.onShow(delay);
    AudioManager.Instance.stopAllSound();
    this.syncMailState('list');
  }
  override onDisable(): void {
    GlobalData.MailTalking = false;
  }
  override onDestroy(): void {
    GlobalData.MailTalking = false;
    EventCenter.removeEventWithStarget(this);
  }

  syncMailState(page: Page): void {
    this.mailList.active = page === 'list';
    this.mailTalk.active = page === 'talk';
    if (page !== 'talk') return;
    void this.mailTalk.get(MailTalkManager).initMailTalk();
    const messages = this.mailTalk.child('chat');
    messages.opacity = 0;
    tween(messages).to(0.2, { opacity: 255 }).start();
  }
  @clickSound()
  override click(_event: unknown, name: 'talk' | 'back'): void {
    if (name === 'talk') this.syncMailState('talk');
    else if (name === 'back') this.backToLobby();
  }
}
