import { Button, ClipPlayer, Component, handler } from '#engine';
import { GlobalData } from '../data/GlobalData.ts';
import { PlotManager } from '../plot/PlotManager.ts';
import type { TouchBlocker2 } from './TouchBlocker2.ts';

/** Lets guides of the story point at its button, which they find by the node's name. */
export class HollowOutCase extends Component {
  /** Everything else is dark and cannot be tapped. */
  isMandatory = true;
  /** Clip that the node plays while a guide points at it. */
  animName = '';

  override onLoad(): void {
    PlotManager.Instance.setAddUnLockBtn(this);
  }

  guideStart(): void {
    const { Guide: hand, GuideMaskTouch: mask, GlobalNode } = GlobalData;
    if (this.animName) this.node.tryGet(ClipPlayer)?.play(this.animName);
    const button = this.node.tryGet(Button);
    if (button) {
      button.click.push(handler(this, 'onTargetClick'));
      button.enabled = true;
      button.interactable = true;
    }
    this.node.active = true;
    if (hand) {
      const home = this.isMandatory && GlobalNode ? GlobalNode : this.node;
      hand.active = true;
      home.addChild(hand);
      hand.position = this.node.placeUnder(home);
    }
    if (!this.isMandatory || !mask) return;
    mask.node.active = true;
    mask.node.position = this.node.placeUnder(mask.node.parent!);
    (mask as TouchBlocker2).setTarget(this);
  }
  onTargetClick(): void {
    if (GlobalData.GuideMaskTouch) GlobalData.GuideMaskTouch.node.active = false;
    if (this.animName) this.node.tryGet(ClipPlayer)?.stop(this.animName);
    if (GlobalData.Guide) GlobalData.Guide.active = false;
    this.node.tryGet(Button)?.click.pop();
    PlotManager.Instance.completeGuide(this.node.name);
  }
}
