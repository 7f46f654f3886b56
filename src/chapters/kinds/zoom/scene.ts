import { type Children, DESIGN, figure, type Node, type NodeOptions, node, Skeleton } from '#engine';
import { chatBubble } from '#game/plot/PrologueChatAdapt';
import { guhuaBg_huiyi } from '../../common/guhuaBg.ts';
import { levelRoot } from '../../common/level.prefab.ts';
import { speaker } from '../../common/speaker.ts';
import type { ZoomLevel } from './ZoomLevel.ts';

const FRONT = 300;

/** The whole level. */
export function zoomScene(name: string, level: ZoomLevel, children: Children): Node {
  const { width: w, height: h } = DESIGN;
  const bubble = chatBubble('Qipao', '', { wrap: 330, z: FRONT });
  level.speakers = Object.fromEntries(
    Object.entries(level.talkers).map(([who, figure]) => [who, speaker(bubble, figure)]),
  );
  return levelRoot(name, level, [
    node('scene', { w, h }, [node('bg', { w, h, use: [new guhuaBg_huiyi()] }, [...children, bubble])]),
  ]);
}

interface Standing extends NodeOptions {
  play?: string;
  /** Size of the figure on its node. */
  size?: number;
}
/** A figure on a node of its size. The node is what moves, is touched and gets what is dropped. */
export function body(name: string, path: string, { play, size = 1, ...options }: Standing): [Node, Skeleton] {
  const doll = figure('figure', path, { scale: size, play });
  return [node(name, { w: 110 * size, h: 290 * size, anchor: [0.5, 0], ...options }, [doll]), doll.get(Skeleton)];
}
