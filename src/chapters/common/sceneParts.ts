import { handler, type Node, type NodeOptions, node, sprite } from '#engine';
import { CoverScreen } from '#game/kit/CoverScreen';
import { bright, COLOR } from '#game/kit/style';
import { click } from '#game/touch/click';
import { drag } from '#game/touch/drag';
import { looping } from './clips.ts';
import type { levelbase } from './levelbase.ts';
import { type Direction, SlidingDoor } from './SlidingDoor.ts';

/** Draw order of a dragged thing, in front of everything. */
const HELD = 40;
const reportTo = (level: levelbase) => ({ clickEvents: [handler(level, 'touchEvent')] });

/** Makes a thing draggable. It goes back when it is let go, and the level gets its touches. */
export function draggable(level: levelbase, thing: Node, more: Partial<drag> = {}, piece = new drag()): Node {
  thing.add(piece.set({ isback: true, zindex: HELD, ...reportTo(level), ...more }));
  return thing;
}
const NUDGES = { left: ['x', -7], right: ['x', 7], up: ['y', 7], down: ['y', -7] } as const;
/** An arrow that shows where something can be pulled. */
export function pullSign(to: Direction, place: NodeOptions = {}): Node {
  const [axis, far] = NUDGES[to];
  const beckon = looping({ arrow: { [axis]: [0, 0, 0.4, far, 0.9, 0, 1.8, 0] } });
  return node('pull', { ...place, use: [beckon] }, [sprite('arrow', `communal2/texture/pull/${to}`)]);
}
interface Sliding {
  /** Where the arrow lies on the door; null: no arrow. */
  sign?: NodeOptions | null;
  /** 1: moves as far as the finger, 2: twice as far. */
  pace?: number;
}
/** Makes a thing a door, drawer or curtain that can be pulled in this direction. */
export function slidable(level: levelbase, to: Direction, thing: Node, { sign = {}, pace = 1 }: Sliding = {}): Node {
  if (sign) thing.addChild(pullSign(to, sign));
  return draggable(level, thing, {}, new SlidingDoor().set({ direction: to, pace }));
}

/** A brown strip that says what is asked or wanted; its words are the child "text". */
export const caption = (name: string, place: NodeOptions): Node =>
  sprite(name, 'communal2/texture/pill', { w: 620, h: 56, active: false, ...place }, [
    bright('text', '', COLOR.dark, { size: 30, shrink: 580 }),
  ]);

export function tappable(level: levelbase, thing: Node): Node {
  thing.add(new click().set(reportTo(level)));
  return thing;
}
/** Where something can be dropped or tapped. */
export const hitArea = (name: string, x: number, y: number, w: number, h: number, more: NodeOptions = {}): Node =>
  node(name, { x, y, w, h, ...more });

/**
 * An enlarged copy of a room's picture, which is seen at its edges on larger screens and while the room is moved. The
 * copy grows from above the middle, so that the lines of the floor meet.
 */
export const edgeFill = (picture: string, x = 0): Node =>
  node('edgeFill', { x, y: 245, scale: 1.04 }, [
    sprite('copy', picture, { anchor: [0.5, 0.65], use: [new CoverScreen()] }),
  ]);
/** A room's picture. It fills screens of any shape, and things keep their places in it. */
export const roomOf = (picture: string, options: NodeOptions = {}): Node =>
  node('room', options, [edgeFill(picture), sprite('picture', picture)]);
