// Small components that no screen carries at the moment.
import { app, ClipPlayer, Component, layoutNow, type Node, tween } from '#engine';
import { BoxCollider } from '#engine/physics';
import { askForVideo } from '../actions/videos.ts';

/** Hides what is still being built. */
export class DevelopingShow extends Component {
  override onLoad(): void {
    this.node.active = false;
  }
}
/** Draws its node in a given order among its neighbours. */
export class zIndex extends Component {
  index = 0;

  override onEnable(): void {
    this.node.zIndex = this.index;
  }
}
/** Keeps a box collider as large as its node. */
export class SyncColliderBox extends Component {
  syncHeight = true;
  syncWidth = false;

  override lateUpdate(): void {
    const box = this.node.tryGet(BoxCollider);
    if (box && this.syncHeight) box.height = this.node.height;
    if (box && this.syncWidth) box.width = this.node.width;
  }
}
/** An announcement that slides in from both sides. */
export class OpenPrompt extends Component {
  tipBg!: Node;
  tipContent!: Node;

  onOpenPromptAnim(done?: () => void): void {
    const { tipBg, tipContent } = this;
    tipBg.active = tipContent.active = true;
    tipBg.x = -1200;
    tipContent.x = 1200;
    tween(tipBg).to(0.3, { x: 0 }).delay(0.7).to(0.3, { x: -1200 }).start();
    tween(tipContent)
      .to(0.3, { x: 0 })
      .to(0.1, { x: -100 })
      .to(0.1, { x: 0 })
      .delay(0.5)
      .to(0.3, { x: 1200 })
      .delay(0.2)
      .call(() => {
        done?.();
        tipBg.active = tipContent.active = false;
      })
      .start();
  }
}
/** What clips may call on their node. */
export class anim extends Component {
  revived: (() => void) | null = null;
  armoured: (() => void) | null = null;
  finished: (() => void) | null = null;

  fuhuo(): void {
    this.node.tryGet(ClipPlayer)?.play('mshwalk');
    this.revived?.();
  }
  jiashen(): void {
    this.armoured?.();
  }
  callback(): void {
    this.finished?.();
  }
  dele(): void {
    this.node.destroy();
  }
  hide(): void {
    this.node.active = false;
  }
}
/** The engine fits the picture by itself; this also hears of a window that tells nobody of its new size. */
export class ResolutionAutoFit extends Component {
  #size = '';

  override start(): void {
    this.#look();
    this.every(0.1, this.#look);
  }
  #look = () => {
    const size = Object.values(app.host.size()).join();
    if (size !== this.#size) app.fit();
    this.#size = size;
  };
}
/** For a scene that lies on its side: as wide as the screen is high. */
export class UIBackPhysicsAdapt extends Component {
  override onEnable(): void {
    this.nextFrame(() => {
      this.node.setSize(app.visibleHeight, app.visibleWidth);
      const back = this.node.find('back');
      if (back) layoutNow(back);
    });
  }
}

/** A video whose refusal is told only to who gave it a name. */
export const seeVideo = (onSuccess: () => void, adKey = '', onFail?: () => void) =>
  askForVideo(adKey, onSuccess, adKey ? onFail : undefined);

// Places for behaviour that prefabs may already name.

export class MoneyTouchAnim extends Component {
  touchMoneyEffect(): void {}
}
export class TipBtn extends Component {
  videoIcon: Node | null = null;
  setData(): void {}
  showVideo(): void {}
}
export class PlatConfig extends Component {}
export class ToSuburbBtnState extends Component {}
export class GuideManager extends Component {
  static readonly Instance = new GuideManager();
  override start(): void {
    this.reset();
  }
  reset(): void {}
}
