// Components of the post that no screen carries at the moment.
import { type Button, Component, gameClock, Label, type Node, tween } from '#engine';
import { MailDataMgr } from '#game/data/MailDataMgr';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { GameEvent } from '#game/platform/GameEvent';
import { clickSound } from '#game/sound/clickSound';
import type { RedPoint } from '#game/unplaced/RedPoint';

const GIFT = 10000;
const AWAY = 1500;

/** The carrier pigeon and its first letter, which brings some money. */
export class MailMsgController extends Component {
  redPoint!: RedPoint;
  bird!: Button;
  letter!: Node;
  letterMask!: Node;
  letterGuide!: Node;
  letterTips!: Node;
  letterClose!: Node;
  closeGuide!: Node;
  banknote!: Node;
  bannerBack!: Node;
  bannerText!: Node;
  tipNode!: Node;
  tipGuide!: Node;

  override onLoad(): void {
    this.node.active = MailDataMgr.Instance.getMailList().length > 0;
    EventCenter.regisEvent(EventController.GAME_UI_BIRD_UPDATE, this.syncBird, this);
  }
  override onDestroy(): void {
    EventCenter.removeEventWithStarget(this);
  }
  /** The red dot updates itself. */
  syncBird(): void {}

  @clickSound()
  async clickPie(): Promise<void> {
    if (!this.letterGuide.active) return;
    GameEvent.sendEvent('feige_click_pie');
    this.letterGuide.active = false;
    tween(this.banknote).to(0.3, { scale: 2, opacity: 255 }, 'backOut').start();
    gameClock.after(0.55, () => PlayerDataMgr.Instance.setGemCount(GIFT));
    this.#announce('获得一万两');
    this.letterTips.opacity = 0;
    this.letterTips.active = true;
    await tween(this.letterTips).to(0.3, { opacity: 255 }).start().done;
    this.letterClose.active = this.closeGuide.active = true;
    this.bird.interactable = true;
  }
  /** Slides in from both sides, shakes and goes on. */
  #announce(text: string): void {
    this.bannerText.get(Label).text = text;
    for (const [part, from] of [
      [this.bannerBack, -AWAY],
      [this.bannerText, AWAY],
    ] as const) {
      part.active = true;
      part.x = from;
      let motion = tween(part).to(0.5, { x: 0 });
      for (const x of [50, -50, 50, -50, 50, 0]) motion = motion.to(0.05, { x });
      motion
        .delay(2)
        .to(0.3, { x: -from })
        .call(() => (part.active = false))
        .start();
    }
  }

  @clickSound()
  async closeLetter(): Promise<void> {
    MailDataMgr.Instance.setFeigeEnterSceneState(true);
    await tween(this.letter).to(0.3, { scale: 0, opacity: 0 }).start().done;
    this.letter.active = this.letterMask.active = false;
    this.redPoint.checkFeiGe();
  }
  closeTipNode(): void {
    this.tipNode.active = this.tipGuide.active = false;
  }
}

/** Shows one of its pictures: what a button costs or does. */
export class Interaction extends Component {
  show(icon: 'video' | 'back' | 'gem'): void {
    for (const child of this.node.children) child.active = child.name === icon;
  }
}
