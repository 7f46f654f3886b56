import { callHandler, type Handler } from '../scene/build.ts';
import { guarded } from '../scene/log.ts';
import type { Node } from '../scene/Node.ts';

/** What the player's hand did to a control. */
export interface ControlEvent {
  target: Node;
  currentTarget: Node;
}
/** A wired method, which a clone wires anew, or a plain function. */
export type Answer = Handler | ((event: ControlEvent, data: string) => void);
export type Answers = Answer | Answer[];

export const answerList = (answers: Answers | undefined): Answer[] => (answers ? [answers].flat() : []);

/** Handlers in their order, then the listeners of the node; one that throws stops nobody else. */
export function tell(answers: Answer[], node: Node, name: string): void {
  const event: ControlEvent = { target: node, currentTarget: node };
  for (const answer of [...answers])
    guarded(`handler of "${node.name}"`, () => {
      if (typeof answer === 'function') answer(event, '');
      else callHandler(answer, event);
    });
  node.emit(name, event);
}
