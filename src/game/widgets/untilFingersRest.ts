import { type Component, input, type Node } from '#engine';

/** Seconds without a touch. */
const REST = 0.35;

/** For buttons that come while somebody still taps as fast as he can: none of them is hit by mistake. */
export function untilFingersRest(owner: Component, buttons: Node): void {
  input.pause(buttons);
  const look = () => {
    if (input.rest < REST) return;
    owner.unschedule(look);
    input.resume(buttons);
  };
  owner.schedule(look, 0);
}
