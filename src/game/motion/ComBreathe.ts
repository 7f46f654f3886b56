import { Component, stopTweens, tween } from '#engine';

/** Grows and shrinks for ever; a negative direction keeps a mirrored node mirrored. */
export class ComBreathe extends Component {
  speed = 0.5;
  around = 0.9;
  initAround = 1;
  dirX = 1;
  dirY = 1;

  override onEnable(): void {
    this.startBreath();
  }
  startBreath(): void {
    const size = (scale: number) => ({ scaleX: scale * this.dirX, scaleY: scale * this.dirY });
    this.stopBreath();
    this.node.set(size(this.initAround));
    tween(this.node, { clock: this.clock })
      .to(this.speed, size(this.around), 'sineInOut')
      .to(this.speed, size(this.initAround), 'sineInOut')
      .forever()
      .start();
  }
  stopBreath(): void {
    stopTweens(this.node);
  }
}

/** For the main button of a popup, and for no other node there. */
export const callToActionPulse = () => new ComBreathe().set({ around: 0.97, clock: 'always' });
