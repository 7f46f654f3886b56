import { type Children, DESIGN, type Node, type NodeOptions, node, Widget } from '#engine';
import type { levelbase } from './levelbase.ts';
import { shangyehua } from './shangyehua.ts';

/** The root of a level: named like its bundle, as large as the screen, with the hints that its `daans` hold. */
export const levelRoot = (name: string, level: levelbase, children: Children, options: NodeOptions = {}): Node =>
  node(
    name,
    {
      w: DESIGN.width,
      h: DESIGN.height,
      use: [level, new Widget({ left: 0, right: 0, top: 0, bottom: 0 })],
      ...options,
    },
    [...children, node('shangyehuond', { use: [new shangyehua()] })],
  );
