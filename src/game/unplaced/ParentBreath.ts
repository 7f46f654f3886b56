import { Component, type Node, stopTweensByTag, tween } from '#engine';

const TAG = 11;

/** One quick pulse of the parent, for something that has just been added to it. */
export class ParentBreath extends Component {
  scaleDelta = 1.1;
  initDelta = 1;

  setParentScaleChange(done?: () => void, node: Node | null = this.node.parent): void {
    if (!node) return;
    stopTweensByTag(TAG);
    node.scale = this.initDelta;
    tween(node, { tag: TAG })
      .to(0.12, { scale: this.scaleDelta })
      .to(0.12, { scale: this.initDelta })
      .call(() => done?.())
      .start();
  }
}
