import { type Label, tween } from '#engine';
import { unitConversion } from '../tables/units.ts';

export class TweenUtil {
  /** Rolls a label from one amount to another; counting up starts slowly. */
  static setRollNumber(from: number, to: number, label: Label, seconds = 1, countUp = true): void {
    tween(label)
      .during(seconds, (part) => {
        label.text = unitConversion(countUp ? (from + (to - from) * part) * part : from - (from - to) * part);
      })
      .start();
  }
}
