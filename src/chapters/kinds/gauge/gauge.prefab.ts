import { type Node, type NodeOptions, node, ProgressBar, progressBar, sprite } from '#engine';
import { bright, COLOR } from '#game/kit/style';
import { draggable } from '../../common/sceneParts.ts';
import type { GaugeLevel } from './GaugeLevel.ts';
import { RestingItem } from './RestingItem.ts';

const LENGTH = 408;

/** The gauge, upright at the left edge, with its count below. Returns both, and what the level is filled with. */
export function gauge(sign: string, tone: 'green' | 'yellow' = 'green') {
  const fill = sprite('bar', `communal2/texture/progressFill/${tone}`, {
    x: -LENGTH / 2,
    w: LENGTH,
    h: 30,
    anchor: [0, 0.5],
  });
  const bar = progressBar('jdt', { x: -330, y: 150, angle: 90, bar: fill, length: LENGTH }, [
    sprite('track', 'communal2/texture/progressTrack', { w: LENGTH + 14, h: 44 }),
    fill,
    sprite('longTou', sign, { angle: -90 }),
  ]);
  const wenduNode = node('wenduNode', { x: -330, y: -190, w: 66, h: 204 }, [
    sprite('plate', 'communal2/texture/pill', { w: 204, h: 66, angle: 90 }),
    bright('lastLabel', '', COLOR.dark, { size: 30, line: 35, align: 'center' }),
  ]);
  return [[bar, wenduNode], { jdt: bar.get(ProgressBar), wenduNode }] as const;
}

/** A draggable thing. Its touch area is never smaller than a fingertip. */
export const item = (level: GaugeLevel, name: string, picture: string, options: NodeOptions = {}): Node =>
  draggable(level, node(name, { w: 96, h: 96, ...options }, [sprite('look', picture)]));
/** A draggable thing that looks different at its place: `rest` is seen there until the thing is lifted. */
export function restingItem(level: GaugeLevel, name: string, picture: string, rest: Node): Node[] {
  const thing = item(level, name, picture, { x: rest.x, y: rest.y });
  const look = thing.child('look');
  look.active = false;
  thing.add(new RestingItem().fillWith({ rest, look }));
  return [rest, thing];
}
