import { Button, type Component, type Node } from '#engine';

/** Seconds in which a player who taps on notices what has come up, and stops. */
const NOTICE = 0.7;

/**
 * Call it as choices come up. An earlier tap was meant for what was there before, and must not choose what nobody has
 * seen. The input holds back quick taps by itself; this is for the calmer pace at which lines are tapped away. `clock`:
 * the scene, or `wallClock` where the game is paused.
 */
export async function offer(clock: Pick<Component, 'wait'>, choices: readonly Node[]): Promise<void> {
  const buttons = choices.map((choice) => choice.get(Button));
  for (const button of buttons) button.interactable = false;
  await clock.wait(NOTICE);
  for (const button of buttons) button.interactable = true;
}
