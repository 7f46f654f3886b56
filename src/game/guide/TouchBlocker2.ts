import { Component } from '#engine';
import { UIManager } from '../panels/UIManager.ts';
import { HoleMask } from './HoleMask.ts';
import type { HollowOutCase } from './HollowOutCase.ts';

/** The mask around the button that a guide points at. A tap in its hole counts as a tap on the button. */
export class TouchBlocker2 extends Component {
  target: HollowOutCase | null = null;

  setTarget(target: HollowOutCase): void {
    this.target = target;
    const { name, width, height } = target.node;
    const edge = name === 'npc' ? 0 : 10;
    this.node.get(HoleMask).cut(width - edge, height - edge);
    UIManager.Instance.closeAllPop();
  }
  onTouchMask(): void {
    this.target?.onTargetClick();
  }
}
