import { handler, type Node, type NodeOptions, node } from '#engine';
import { click } from '#game/touch/click';
import { drag } from '#game/touch/drag';
import { drag_line } from '#game/touch/drag_line';
import type { levelbase } from './levelbase.ts';

/** In front of everything while it is held. */
const HELD = 40;
const told = (level: levelbase) => ({ clickEvents: [handler(level, 'touchEvent')] });

/** A thing that follows the finger and goes back when it is let go; the level hears of it. */
export function draggable(level: levelbase, thing: Node, more: Partial<drag> = {}, piece = new drag()): Node {
  thing.add(piece, { isback: true, zindex: HELD, ...told(level), ...more });
  return thing;
}
/** The same along one axis, `pace` times as far as the finger. */
export const sliding = (level: levelbase, axis: 'x' | 'y', thing: Node, pace = 1): Node =>
  draggable(level, thing, axis === 'x' ? { xscale: pace, yscale: 0 } : { xscale: 0, yscale: pace }, new drag_line());

export function tappable(level: levelbase, thing: Node): Node {
  thing.add(new click(), told(level));
  return thing;
}
/** Where something can be dropped or tapped. */
export const place = (name: string, x: number, y: number, w: number, h: number, more: NodeOptions = {}): Node =>
  node(name, { x, y, w, h, ...more });
