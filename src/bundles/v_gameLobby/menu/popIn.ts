import { type Node, stopTweens, tween } from '#engine';
import { AudioManager } from '#game/common/AudioManager';
import { SOUNDS } from '../constants.ts';

const APART = 0.08;

/** New buttons come one after another, each with a pop. */
export function popIn(buttons: readonly Node[]): void {
  for (const [i, button] of buttons.entries()) {
    stopTweens(button);
    button.scale = 0;
    tween(button)
      .delay(i * APART)
      .call(() => AudioManager.Instance.playSound('冒出', SOUNDS))
      .to(0.3, { scale: 1 }, 'backOut')
      .start();
  }
}
