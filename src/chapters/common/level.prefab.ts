import { type Children, DESIGN, fillParent, type Node, type NodeOptions, node } from '#engine';
import type { levelbase } from './levelbase.ts';
import { shangyehua } from './shangyehua.ts';

/** The root of a level: named like its bundle, as large as the screen, with the hints that its `daans` hold. */
export const levelRoot = (name: string, level: levelbase, children: Children, options: NodeOptions = {}): Node =>
  node(
    name,
    {
      w: DESIGN.width,
      h: DESIGN.height,
      use: [level, fillParent()],
      ...options,
    },
    [...children, node('shangyehuond', { use: [new shangyehua()] })],
  );
