import { label, type Node, type NodeOptions, node, sprite } from '#engine';

const part = (name: string) => `resources/texture/loading/${name}`;

/** The little car that drives along a golden bar, and its caption. */
export function loadingBar(options: NodeOptions & { w: number }): { bar: Node; fill: Node; car: Node; caption: Node } {
  const { w } = options;
  const caption = label('caption', '', { size: 30, font: 'title', edge: 0x1c4f8f, y: -50 });
  const fill = sprite('fill', part('fill'), { x: -w / 2, w: 0, h: 30, anchor: [0, 0.5] });
  const car = sprite('car', part('car'), { y: 8 });
  const bar = node('bar', options, [
    sprite('track', part('track'), { w: w + 10, h: 40 }),
    fill,
    node('way', { x: -w / 2, y: 26 }, [car]),
    caption,
  ]);
  return { bar, fill, car, caption };
}
