import { Skeleton } from '#engine';
import { GlobalData } from '../data/GlobalData.ts';
import { MailDataMgr } from '../data/MailDataMgr.ts';
import { EventController } from '../events/EventController.ts';
import { MailManager } from '../plot/MailManager.ts';
import { AudioManager } from '../sound/AudioManager.ts';
import { LiveWidget } from '../widgets/LiveWidget.ts';

const LOOK_EVERY = 3;

/** Unread mail: a badge, or a carrier pigeon that calls until the letter is read. */
export class RedPoint extends LiveWidget {
  /** Badge or pigeon. */
  isRed = true;
  #sinceLook = 0;
  #calling = false;
  #heardBefore = false;

  protected listeners() {
    return {
      [EventController.GAME_MAIN_MAIL_LIST_UPDATE]: this.syncMail,
      [EventController.GAME_SKILL_CD_PER_SECOND_UPDATE]: this.perSecondUpdate,
    };
  }
  override onLoad(): void {
    super.onLoad();
    this.syncMail();
  }
  get #allRead(): boolean {
    return MailManager.Instance.getAllMailReadState();
  }
  syncMail(): void {
    if (this.isRed) this.node.active = !this.#allRead;
    else this.checkFeiGe();
  }
  perSecondUpdate(dt: number): void {
    if (this.isRed) return;
    this.#sinceLook += dt;
    if (this.#sinceLook < LOOK_EVERY) return;
    this.#sinceLook = 0;
    this.checkFeiGe();
  }
  checkMailState(callback: (allRead: boolean) => void): void {
    if (this.#allRead) callback(true);
  }

  checkFeiGe(): void {
    this.node.parent!.active = true;
    if (this.#allRead) this.node.tryGet(Skeleton)?.play('idle1');
    else if (!this.#calling) void this.#call();
  }
  async #call(): Promise<void> {
    const home = this.node.parent!;
    const mark = home.child('gantanhao');
    const pigeon = this.node.tryGet(Skeleton);
    this.#calling = true;
    while (home.active && !GlobalData.MailTalking && !this.#allRead) {
      mark.active = true;
      pigeon?.play('idle2');
      if (!this.#heardBefore && MailDataMgr.Instance.getFeigeEnterSceneState())
        void AudioManager.Instance.playCommunalSound('接受短信音效');
      this.#heardBefore = true;
      await this.wait(0.67);
      pigeon?.play('idle1');
      mark.active = false;
      await this.wait(2);
    }
    this.#calling = false;
    mark.active = false;
  }
}
