import { Component, type Node, tween } from '#engine';
import { GlobalData } from '../data/GlobalData.ts';

/** Sways for ever when there was a message at the start. */
export class MessageTip extends Component {
  redNode!: Node;
  swayNode!: Node;
  time = 0.2;
  frequencyAngle = 10;

  override onLoad(): void {
    if (!GlobalData.ShowMessage) return;
    tween(this.swayNode)
      .by(this.time, { angle: this.frequencyAngle }, 'sineInOut')
      .by(this.time, { angle: -this.frequencyAngle }, 'sineInOut')
      .forever()
      .start();
    this.redNode.active = false;
  }
}
