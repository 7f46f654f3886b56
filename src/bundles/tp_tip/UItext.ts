import { type Node, node, type Prefab } from '#engine';
import { BaseUITip } from '#game/panels/BaseUITip';
import { Tip, textTip } from './Tip.ts';
import { picTip, pictip } from './unplaced.ts';

/** Design units in a second. */
const RISE_SPEED = 180;

/** Toasts: one new line every 0.3 seconds while texts wait, later ones on top. The last one stays until it is read. */
export class UItext extends BaseUITip {
  content!: Node;
  readonly tipPrefab: Prefab = textTip;
  zIndex = 1;
  showTime = 0;
  showTimeTemp = 0.3;
  tempMsgQueue: { message: string; delayTime?: number; color?: number }[] = [];
  /** On the screen, oldest first. */
  showTipQueue: Tip[] = [];
  tipPool: Tip[] = [];
  lastMsg = '';
  /** Keeps moving while popups pause the game. */
  override clock = 'always' as const;

  showTip(message: string, delayTime?: number, color?: number): void {
    this.lastMsg = message;
    this.tempMsgQueue.push({ message, delayTime, color });
    if (this.showTipQueue.length) return;
    this.showTime = 0;
    this.moveShow();
  }
  moveShow(): void {
    const next = this.tempMsgQueue.shift();
    if (!next) return;
    const tip = this.tipPool.pop() ?? this.content.addChild(this.tipPrefab()).get(Tip);
    tip.node.zIndex = this.zIndex++;
    tip.playTip(next.message, next.delayTime, next.color);
    this.showTipQueue.push(tip);
  }

  override update(dt: number): void {
    this.showTime += dt;
    if (this.showTime >= this.showTimeTemp) {
      this.showTime = 0;
      this.moveShow();
    }
    for (const tip of [...this.showTipQueue]) {
      tip.toRead -= dt;
      if (tip.node.y < tip.TargetY) tip.node.y += RISE_SPEED * dt;
      else if (tip.toRead <= 0 || this.showTipQueue.length > 1) void this.#playOut();
    }
  }
  async #playOut(): Promise<void> {
    const tip = this.showTipQueue.shift()!;
    await tip.showOver();
    this.tipPool.push(tip);
  }

  // ------------------------------------------------------------ no screen uses these at present

  readonly picPrefab: Prefab = picTip;
  pictipPool: pictip[] = [];

  showPicTip(text: string): void {
    let tip = this.pictipPool.find((one) => one.isReady());
    if (!tip) {
      tip = this.content.child('pic').addChild(this.picPrefab()).get(pictip);
      this.pictipPool.push(tip);
    }
    tip.playTip(text);
  }
}

export const uiText: Prefab = () => {
  const content = node('content', {}, [node('pic')]);
  const view = new UItext().fillWith({ content });
  return node('UItext', { w: 750, h: 1334, use: [view] }, [content]);
};
