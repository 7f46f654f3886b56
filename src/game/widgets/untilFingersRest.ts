import { type Component, input, type Node } from '#engine';

/** Seconds without a touch. */
const REST = 0.35;
/** Whoever taps on for longer has seen the buttons, and means them. */
const LONGEST = 2;

/** For buttons that come while somebody still taps as fast as he can: none of them is hit by mistake. */
export function untilFingersRest(owner: Component, buttons: Node): void {
  input.pause(buttons);
  let waited = 0;
  const look = (dt: number) => {
    waited += dt;
    if (input.rest < REST && waited < LONGEST) return;
    owner.unschedule(look);
    input.resume(buttons);
  };
  owner.schedule(look);
}
