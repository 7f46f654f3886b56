import { ExtensionType, extensions } from 'pixi.js';
import { guarded } from '../scene/log.ts';
import type { Node } from '../scene/Node.ts';
import './masks/CanvasPictureMasks.ts';

/** A component that paints just before the scene is drawn. */
export interface Painter {
  readonly running: boolean;
  paint(): void;
}

const due = new Set<Painter>();

/**
 * Paints once before the next drawing, however often this is called. Hidden components call it again when they are
 * shown.
 */
export function paintLater(painter: Painter): void {
  due.add(painter);
}

/** Is the node visible, with all above it? If not, painting can wait. */
export function isSeen(node: Node): boolean {
  for (let one: Node | null = node; one; one = one.parent) if (!one.drawn || one.opacity === 0) return false;
  return true;
}

function paintAll(): void {
  if (!due.size) return;
  const list = [...due];
  due.clear();
  for (const painter of list) if (painter.running) guarded('painting', () => painter.paint());
}

/** The renderer asks its systems before it really draws: headless hours pass without a drawing. */
class Painters {
  static readonly extension = { type: [ExtensionType.WebGLSystem, ExtensionType.CanvasSystem], name: 'painters' };
  readonly prerender = paintAll;
}
// the renderer would keep the one of an earlier load, as after `vi.resetModules`
extensions.remove(Painters);
extensions.add(Painters);
