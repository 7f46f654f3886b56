import { callHandler, guarded, type Handler, type TouchEvent } from '#engine';

/** `isclick`: the finger left without having moved. */
export type RelayedTouch = TouchEvent & { isclick?: boolean };
export type TouchHandler = Handler | ((event: RelayedTouch) => void);

export function relay(answers: readonly TouchHandler[], event: RelayedTouch): void {
  for (const answer of [...answers])
    guarded('touch handler', () => {
      if (typeof answer === 'function') answer(event);
      else callHandler(answer, event);
    });
}
