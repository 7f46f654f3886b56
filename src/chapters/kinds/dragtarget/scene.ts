import { DESIGN, fillParent, mask, type Node, type NodeOptions, node } from '#engine';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { levelRoot } from '../../common/level.prefab.ts';
import { speaker } from '../../common/speaker.ts';
import type { DragTargetLevel } from './DragTargetLevel.ts';

/** The whole level. All who speak share one bubble, which points at them. */
export function dragScene(
  name: string,
  level: DragTargetLevel,
  children: (Node | false)[],
  options: NodeOptions = {},
): Node {
  const target = node('target', { w: DESIGN.width, h: 1000, ...options }, children);
  const tip1 = chatBubble('tip1', '', { wrap: 320 });
  level.speakers = Object.fromEntries(
    Object.entries(level.talkers).map(([who, { figure, thing }]) => [who, speaker(tip1, figure ?? thing)]),
  );
  return levelRoot(name, level, [
    mask('area', { w: DESIGN.width, h: DESIGN.height, use: [fillParent()] }, [target]),
    tip1,
  ]);
}
