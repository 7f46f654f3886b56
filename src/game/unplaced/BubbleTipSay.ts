import { Component, stopTweens, tween } from '#engine';

/** A speech bubble that pops up, stays for two seconds and goes, each time it is switched on. */
export class BubbleTipSay extends Component {
  customScale = 1;

  override onEnable(): void {
    stopTweens(this.node);
    this.node.set({ scale: 0, opacity: 0 });
    tween(this.node)
      .to(0.5, { scale: this.customScale, opacity: 255 })
      .delay(2)
      .to(0.5, { scale: 0, opacity: 0 }, 'sineIn')
      .start();
  }
}
