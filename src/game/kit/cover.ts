import { BlockInput, type Node, type SpriteOptions, sprite } from '#engine';

/** Covers the whole screen, in black unless told otherwise, and blocks touches. */
export const cover = (name: string, options: SpriteOptions = {}, children: Node[] = []): Node =>
  sprite(
    name,
    'resources/texture/singleColor',
    { w: 1500, h: 2200, color: 0, ...options, use: [new BlockInput()] },
    children,
  );
