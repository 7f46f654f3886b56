import { type Node, tween } from '#engine';
import { AudioManager } from '#game/sound/AudioManager';
import { SOUNDS } from '../constants.ts';

/** New buttons appear one by one. Until its turn a button is small and pale, or hidden. */
export function popIn(buttons: readonly Node[], { apart = 0.08, scale = 0, opacity = 255 } = {}): void {
  for (const [i, button] of buttons.entries()) {
    button.set({ scale, opacity });
    tween(button)
      .delay(i * apart)
      .call(() => AudioManager.Instance.playSound('冒出', SOUNDS))
      .to(0.3, { scale: 1, opacity: 255 }, 'backOut')
      .start();
  }
}
