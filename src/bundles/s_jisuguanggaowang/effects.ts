// Tea on the glass and a firework in the face: what drivers throw back.
import { type ClipOptions, ClipPlayer, clip, type Node, node, sprite } from '#engine';
import { art } from './cards.ts';

export const clips = (named: Record<string, ClipOptions>) =>
  new ClipPlayer().set({
    clips: Object.fromEntries(Object.entries(named).map(([name, options]) => [name, clip(options)])),
  });

/** Tea flies at the glass, sticks, and runs down. */
export function spit(): Node {
  const drops: [name: string, x: number, y: number, size: number, at: number][] = [
    ['splat', -40, 20, 1.7, 0.08],
    ['drop1', 220, 250, 1.7, 0.16],
    ['drop2', -250, 270, 1.3, 0.2],
    ['drop3', 250, -110, 1.2, 0.26],
    ['drop4', -270, -190, 1, 0.3],
  ];
  const tracks = Object.fromEntries(
    drops.map(([name, , y, size, at]) => [
      name,
      {
        scale: [0, 0, at, 0, at + 0.12, size * 1.12, at + 0.2, size],
        y: [0, y, 0.7, y, 2, y - 190],
        opacity: [0, 255, 1.3, 255, 1.95, 0],
      },
    ]),
  );
  return node(
    'spitEffect',
    { use: [clips({ spitEffect: { length: 2, tracks } })] },
    drops.map(([name, x, y]) => sprite(name, art(name === 'splat' ? 'tea/splat' : 'tea/drop'), { x, y, scale: 0 })),
  );
}
export function boom(): Node {
  const tracks: ClipOptions['tracks'] = {
    rocket: {
      x: [0, -180, 0.34, 0],
      y: [0, -60, 0.16, 190, 0.34, 40],
      scale: [0, 0.16, 0.34, 1.7],
      angle: [0, 60, 0.34, 150],
      opacity: [0, 255, 0.34, 255, 0.35, 0],
    },
    blast: {
      scale: [0, 0, 0.34, 0.2, 0.46, 1.2, 0.8, 1.32],
      angle: [0.34, 0, 1, 30],
      opacity: [0, 255, 0.7, 255, 1, 0],
    },
  };
  return node('boomEffect', { y: 60, use: [clips({ boomEffect: { length: 1, tracks } })] }, [
    sprite('blast', art('blast'), { scale: 0 }),
    sprite('rocket', art('rocket'), { scale: 0 }),
  ]);
}
