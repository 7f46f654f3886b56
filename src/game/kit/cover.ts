import { BlockInput, type Node, type SpriteOptions, sprite } from '#engine';

/** Hides or darkens what lies below, on screens of every shape, and takes its touches: black, night, the paper of a comic. */
export const cover = (name: string, options: SpriteOptions = {}, children: Node[] = []): Node =>
  sprite(
    name,
    'resources/texture/singleColor',
    { w: 1500, h: 2200, color: 0, ...options, use: [new BlockInput()] },
    children,
  );
