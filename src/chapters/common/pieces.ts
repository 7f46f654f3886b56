import { handler, type Node, type NodeOptions, node } from '#engine';
import { click } from '#game/touch/click';
import { drag } from '#game/touch/drag';
import type { levelbase } from './levelbase.ts';

/** A thing that follows the finger and goes back when it is let go; the level hears of it. */
export function draggable<Kind extends drag = drag>(level: levelbase, thing: Node, piece?: Kind): Node {
  const clickEvents = [handler(level, 'touchEvent')];
  thing.add(piece ?? new drag(), { isback: true, zindex: 20, clickEvents });
  return thing;
}
export function tappable(level: levelbase, thing: Node): Node {
  thing.add(new click(), { clickEvents: [handler(level, 'touchEvent')] });
  return thing;
}
/** Where something can be dropped. */
export const place = (name: string, x: number, y: number, w: number, h: number, more: NodeOptions = {}): Node =>
  node(name, { x, y, w, h, ...more });

/** It stays where it was dropped, for good. */
export function settle(thing: Node): void {
  const piece = thing.get(drag);
  if (!piece) return;
  piece.isback = false;
  piece.destroy();
}
