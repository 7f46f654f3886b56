import { type Node, type NodeOptions, node, ProgressBar, progressBar, sprite } from '#engine';
import { bright, COLOR } from '#game/kit/style';
import { draggable } from '../../common/sceneParts.ts';
import type { GaugeLevel } from './GaugeLevel.ts';

const LENGTH = 408;

/** The gauge, upright at the left edge, with its count below. */
export function gauge(level: GaugeLevel, sign: string, tone: 'green' | 'yellow' = 'green'): Node[] {
  const bar = sprite('bar', `communal2/texture/progressFill/${tone}`, {
    x: -LENGTH / 2,
    w: LENGTH,
    h: 30,
    anchor: [0, 0.5],
  });
  const jdt = progressBar('jdt', { x: -330, y: 150, angle: 90, bar, length: LENGTH }, [
    sprite('track', 'communal2/texture/progressTrack', { w: LENGTH + 14, h: 44 }),
    bar,
    sprite('longTou', sign, { angle: -90 }),
  ]);
  level.jdt = jdt.get(ProgressBar);
  level.wenduNode = node('wenduNode', { x: -330, y: -190, w: 66, h: 204 }, [
    sprite('plate', 'communal2/texture/pill', { w: 204, h: 66, angle: 90 }),
    bright('lastLabel', '', COLOR.dark, { size: 30, line: 35, align: 'center' }),
  ]);
  return [jdt, level.wenduNode];
}

/** A draggable thing. Its touch area is never smaller than a fingertip. */
export function item(level: GaugeLevel, name: string, picture: string, options: NodeOptions = {}): Node {
  const thing = draggable(level, node(name, { w: 96, h: 96, ...options }, [sprite('look', picture)]));
  level.CanMoveNodeArrs.push(thing);
  return thing;
}
/** A draggable thing that looks different at its place: `rest` is seen there until the thing is lifted. */
export function restingItem(level: GaugeLevel, name: string, picture: string, rest: Node): Node[] {
  const thing = item(level, name, picture, { x: rest.x, y: rest.y });
  thing.children[0].active = false;
  level.resting = { ...level.resting, [name]: rest };
  return [rest, thing];
}
