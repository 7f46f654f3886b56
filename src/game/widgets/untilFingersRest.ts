import { type Component, input, type Node } from '#engine';

/** Seconds without a touch. */
const REST = 0.35;

/** For a popup that comes while somebody still taps as fast as he can: none of its buttons is hit by mistake. */
export function untilFingersRest(popup: Component & { content?: Node }, content = popup.content!): void {
  input.pause(content);
  const look = () => {
    if (input.rest < REST) return;
    popup.unschedule(look);
    input.resume(content);
  };
  popup.schedule(look, 0);
}
