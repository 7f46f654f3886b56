import { Component } from '../scene/Component.ts';
import { guarded, warn } from '../scene/log.ts';
import type { Node } from '../scene/Node.ts';
import { everyFrame } from '../scene/phases.ts';

const MOST_ROUNDS = 20;
const waiting = new Set<DeferredLayout>();

/** Base of all layouts. They run at the end of a frame in which one was requested. */
export abstract class DeferredLayout extends Component {
  /** Whether layouts above or below this one run before it. */
  abstract readonly order: 'outer first' | 'inner first';
  abstract updateLayout(): void;

  /** Runs the layout at the end of this frame. */
  requestLayout(): void {
    if (this.running) waiting.add(this);
  }
  override onEnable(): void {
    this.requestLayout();
  }
}

/** Decorates a field whose change requests a layout. */
export function relayouts<T>({ get, set }: ClassAccessorDecoratorTarget<DeferredLayout, T>, _context: unknown) {
  return {
    set(this: DeferredLayout, value: T) {
      if (value === get.call(this)) return;
      set.call(this, value);
      this.requestLayout();
    },
  };
}

const depth = (node: Node | null): number => (node ? 1 + depth(node.parent) : 0);

/** Runs requested layouts until none is left, since one may change the size that another needs. */
export function settleLayouts(top?: Node): void {
  for (let round = 0; waiting.size; round++) {
    const due = [...waiting].filter((one) => !top || one.node?.isIn(top));
    if (!due.length) return;
    if (round === MOST_ROUNDS) {
      warn(`layouts that never settle: ${due.map((one) => `"${one.node.name}"`).join(', ')}`);
      for (const one of due) waiting.delete(one);
      return;
    }
    const ranks = new Map(
      due.map((one) => [one, one.order === 'outer first' ? depth(one.node) : 1e6 - depth(one.node)]),
    );
    for (const one of due.sort((a, b) => ranks.get(a)! - ranks.get(b)!)) {
      waiting.delete(one);
      if (one.running) guarded(`layout of "${one.node.name}"`, () => one.updateLayout());
    }
  }
}

/** Runs all layouts of a node and below it now, for code that needs the sizes. */
export function layoutNow(node: Node): void {
  for (const one of node.getAllBelow(DeferredLayout)) one.requestLayout();
  settleLayouts(node);
}

everyFrame('layout', () => settleLayouts());
