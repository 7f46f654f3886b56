import { ClipPlayer, Sprite, stopTweens, tween } from '#engine';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { ComBreathe } from '#game/motion/ComBreathe';
import { ComWobble } from '#game/motion/ComWobble';
import { pointOut } from '#game/motion/shake';
import { MailManager } from '#game/plot/MailManager';
import { PlotManager } from '#game/plot/PlotManager';
import { eOtherPlot } from '#game/tables/PlotTask';
import type { Lobby } from '../GameLobby.ts';

const ALL_READ = 'read_mail_finish';
const NEW_MAIL = 'send_new_mail';
const BLINKS = 5;
/** Seconds that the banner of a task takes. */
const BANNER = 3;

/** The phone, the television and the task hint. */
export class Notices {
  constructor(readonly lobby: Lobby<'phoneNode' | 'phoneSprite' | 'tvNode' | 'taskTipNode' | 'rightUI'>) {}

  initMailMessageState(): void {
    this.checkMessage(MailManager.Instance.getAllMailReadState() ? ALL_READ : NEW_MAIL);
  }
  checkMessage(state: string): void {
    const { phoneNode: phone, phoneSprite } = this.lobby;
    const alert = state !== ALL_READ && !MailManager.Instance.getAllMailReadState();
    const wobble = phone.get(ComWobble);
    const breathe = phone.get(ComBreathe);
    const tip = phone.child('tip');
    if (alert) {
      phone.get(ClipPlayer).play('iphone_tip2');
      // before `wobble`, since `breathe` begins by stopping the other tweens of the phone
      breathe.enabled = true;
      wobble.enabled = true;
      tip.active = true;
      tip.get(ClipPlayer).play('iphone_tip1');
      return;
    }
    phone.get(ClipPlayer).stop('iphone_tip2');
    wobble.enabled = false;
    breathe.enabled = false;
    breathe.stopBreath();
    phone.scale = 1;
    phone.get(Sprite).picture = phoneSprite[0];
    tip.active = false;
  }

  syncTvState(): void {
    this.lobby.tvNode.active = PlotDataMgr.Instance.getOtherStoryFinishedByType(eOtherPlot.other_1);
  }

  /** Blinks after the banner of a new task. */
  syncTaskBar(): void {
    const { lobby } = this;
    lobby.after(BANNER, () => {
      const { taskTipNode: hint } = lobby;
      // a hidden hint would blink later, when a new player's columns appear
      if (!hint.activeInHierarchy) return;
      stopTweens(hint);
      let blinks = tween(hint);
      for (let i = 0; i < BLINKS; i++)
        blinks = blinks.to(0.2, { opacity: 255 }, 'sineInOut').delay(0.5).to(0.2, { opacity: 0 }, 'sineInOut');
      blinks.call(this.#leadOn).start();
      this.#leadOn();
    });
  }
  /** Shows the button that continues the story. */
  readonly #leadOn = (): void => {
    if (PlotManager.Instance.currEvent?.gotoType) pointOut(this.lobby.rightUI.child('mainLineBtn'));
  };
}
