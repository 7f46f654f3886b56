import { callHandler, type Handler } from '../scene/build.ts';
import { guarded } from '../scene/log.ts';
import type { Node } from '../scene/Node.ts';

/** What the player did to a control. */
export interface ControlEvent {
  target: Node;
  currentTarget: Node;
}
/** A handler, which clones can copy, or a function. */
export type Callback = Handler | ((event: ControlEvent, data: string) => void);
export type Callbacks = Callback | Callback[];

export const callbackList = (answers: Callbacks | undefined): Callback[] => (answers ? [answers].flat() : []);

/** Calls the callbacks, then the node's listeners. If one throws, the others still run. */
export function notify(answers: Callback[], node: Node, name: string): void {
  const event: ControlEvent = { target: node, currentTarget: node };
  for (const answer of [...answers])
    guarded(`handler of "${node.name}"`, () => {
      if (typeof answer === 'function') answer(event, '');
      else callHandler(answer, event);
    });
  node.emit(name, event);
}
