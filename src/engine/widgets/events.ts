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

export const callbackList = (callbacks: Callbacks | undefined): Callback[] => (callbacks ? [callbacks].flat() : []);

/** Calls the callbacks, then the node's listeners. If one throws, the others still run. */
export function notify(callbacks: Callback[], node: Node, name: string): void {
  const event: ControlEvent = { target: node, currentTarget: node };
  for (const callback of [...callbacks])
    guarded(`handler of "${node.name}"`, () => {
      if (typeof callback === 'function') callback(event, '');
      else callHandler(callback, event);
    });
  node.emit(name, event);
}
