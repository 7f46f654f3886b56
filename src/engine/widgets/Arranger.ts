import { Component } from '../scene/Component.ts';
import { guarded, warn } from '../scene/log.ts';
import type { Node } from '../scene/Node.ts';
import { everyFrame } from '../scene/phases.ts';

const MOST_ROUNDS = 20;
const waiting = new Set<Arranger>();

/** Places nodes at the end of a frame in which something asked for it, never in every frame. */
export abstract class Arranger extends Component {
  /** Outer ones first, because inner ones measure them; or the other way round. */
  abstract readonly order: 'outer first' | 'inner first';
  abstract arrange(): void;

  /** At the end of this frame. */
  refresh(): void {
    if (this.running) waiting.add(this);
  }
  override onEnable(): void {
    this.refresh();
  }
}

/** A field whose change places things anew. */
export function arranges<T>({ get, set }: ClassAccessorDecoratorTarget<Arranger, T>, _context: unknown) {
  return {
    set(this: Arranger, value: T) {
      if (value === get.call(this)) return;
      set.call(this, value);
      this.refresh();
    },
  };
}

const depth = (node: Node | null): number => (node ? 1 + depth(node.parent) : 0);

/** Until nothing asks any more: what one has placed or sized may move another. */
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
      if (one.running) guarded(`layout of "${one.node.name}"`, () => one.arrange());
    }
  }
}

/** Places a node and everything below it now, for code that needs the sizes at once. */
export function layoutNow(node: Node): void {
  for (const one of node.getAllBelow(Arranger)) one.refresh();
  settleLayouts(node);
}

everyFrame('layout', () => settleLayouts());
