import { DESIGN, mask, type Node, type NodeOptions, node, RichText, Widget } from '#engine';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { click } from '#game/touch/click';
import { drag } from '#game/touch/drag';
import { drag_line } from '#game/touch/drag_line';
import { levelRoot } from '../common/level.prefab.ts';
import type { DragTargetLevel } from './DragTargetLevel.ts';

/** In front of everything while it is held. */
const HELD = 40;
const told = (level: DragTargetLevel) => ({
  clickEvents: [(event: Parameters<typeof level.touchEvent>[0]) => level.touchEvent(event)],
});

/** Follows the finger, and goes back when it is let go where it can't stay. */
export function draggable(level: DragTargetLevel, thing: Node, more: Partial<drag> = {}): Node {
  thing.add(new drag(), { isback: true, zindex: HELD, ...told(level), ...more });
  return thing;
}
/** The same along one axis. */
export function sliding(level: DragTargetLevel, axis: 'x' | 'y', thing: Node): Node {
  thing.add(new drag_line(), { isback: true, zindex: HELD, ...told(level), [axis === 'x' ? 'yscale' : 'xscale']: 0 });
  return thing;
}
export function tappable(level: DragTargetLevel, thing: Node): Node {
  thing.add(new click(), told(level));
  return thing;
}
/** Where something can be dropped or tapped. */
export const zone = (name: string, x: number, y: number, w: number, h: number, active = true): Node =>
  node(name, { x, y, w, h, active });

/** The whole level. All who speak share one bubble, which points at them. */
export function dragScene(
  name: string,
  level: DragTargetLevel,
  children: (Node | false)[],
  options: NodeOptions = {},
): Node {
  level.target = node('target', { w: DESIGN.width, h: 1000, ...options }, children);
  level.tip1 = chatBubble('tip1', '', { wrap: 320 });
  const bubble = level.tip1.child('word')!.get(RichText)!;
  level.speakers = Object.fromEntries(
    Object.entries(level.mouths).map(([who, { figure }]) => [who, { bubble, figure }]),
  );
  const whole = new Widget({ left: 0, right: 0, top: 0, bottom: 0 });
  return levelRoot(name, level, [
    mask('area', { w: DESIGN.width, h: DESIGN.height, use: [whole] }, [level.target]),
    level.tip1,
  ]);
}
