import type { Pointer } from '../host/Host.ts';
import { app, type Hands } from '../scene/app.ts';
import { guarded } from '../scene/log.ts';
import type { Node, Point } from '../scene/Node.ts';
import { everyFrame } from '../scene/phases.ts';
import { blocks, type HitRules, isOn, nodesAt } from './hitTest.ts';
import { type Finger, TouchEvent, type TouchType, type WheelEvent } from './TouchEvent.ts';

/** Somebody who watches a finger from its start, whatever becomes of the nodes under it: a list that may scroll. */
export interface Follower {
  fingerMoved(finger: Finger): void;
  fingerLeft(finger: Finger): void;
}
interface Touch extends Finger {
  location: Point;
  delta: Point;
  targets: Node[];
  /** Sizes of the targets as the finger came down: a button that shrinks under it is still hit at its edge. */
  scales: Point[];
  followers: Follower[];
  /** When the host last spoke of it. */
  heard: number;
}

/** Seconds without a touch after which a finger is calm; and after which one that taps on and on means what it hits. */
const CALM = { rest: 0.35, most: 2 };
/** Taps so near to each other are in one place. */
const NEAR = 70;
/**
 * Some hosts never tell the end of a finger that was down while an ad or a window of theirs came up: one that has been
 * silent for so many milliseconds, with pictures or without, doesn't keep the next one from the game. Whoever holds
 * something moves a little.
 */
const SILENT = 5000;
/** So near to the side of the screen lies the hand that holds the phone. It may tremble without end. */
const SIDE = 30;
const isAtSide = ({ x }: Point) => Math.min(x, app.visibleWidth - x) < SIDE;
const isPalm = ({ startLocation, location }: Finger) => isAtSide(startLocation) && isAtSide(location);
/** Not one that rests where nothing answers, or where a popup was that has closed meanwhile. */
const isUsed = ({ targets, followers }: Touch) =>
  followers.length > 0 || targets.some((one) => one.activeInHierarchy && !blocks(one));
const NO_TAP = { x: 0, y: 0, seen: -Infinity, isHasty: false };

const TOUCHES: TouchType[] = ['touch-start', 'touch-end', 'touch-move', 'touch-cancel'];
const hearsTouches = (node: Node) => TOUCHES.some((name) => node.has(name));

/** Brings the player's fingers, wheel and keys to the nodes. */
class Input implements Hands {
  /** More than one finger at a time. While it is off only the first one counts. */
  multiTouch = true;
  #multiTouchOwners = new Set<unknown>();
  #touches = new Map<number, Touch>();
  #moves = new Map<number, Pointer>();
  #waiting: (() => void)[] = [];
  #delivering = false;
  /**
   * Seconds of pictures, of which a long one counts for a short one: where they come slowly the player sees later what
   * has changed, and his taps arrive in bundles.
   */
  #seen = 0;
  /** The finger that came down last, and when. */
  #last = NO_TAP;
  /** Until then a hasty tap is the second half of a double tap, whose first half has opened something new. */
  #oneTapUntil = -Infinity;
  #paused = new WeakSet<Node>();
  /** What waits for calm fingers, and since when. */
  #startling = new WeakMap<Node, number>();
  #passing = new WeakSet<Node>();
  #rules: HitRules = {
    hears: hearsTouches,
    through: (node) => this.#passing.has(node),
    skip: (node) => this.#paused.has(node) || this.#startles(node),
  };

  // ------------------------------------------------------------ from the host

  // A press, a release and a key are told at once, so the next picture shows the answer; moves are gathered, one a frame.
  down(pointer: Pointer): void {
    this.#deliver(() => this.#start(pointer));
  }
  move(pointer: Pointer): void {
    this.#moves.set(pointer.id, { ...pointer });
  }
  up(pointer: Pointer): void {
    this.move(pointer);
    this.#deliver(() => this.#end(pointer.id, false));
  }
  cancel(pointer: Pointer): void {
    this.#deliver(() => this.#end(pointer.id, true));
  }
  wheel(pointer: Pointer, towardsPlayer: number): void {
    const amount = -towardsPlayer / app.stage.scale.x;
    this.#deliver(() => {
      const location = toWorld(pointer);
      const [node] = nodesAt(app.scene, location, {
        ...this.#rules,
        hears: (one) => one.has('wheel') || hearsTouches(one),
      });
      const event: WheelEvent = { type: 'wheel', location, amount, stop: () => void (event.stopped = true) };
      node?.dispatch(event);
    });
  }
  key(code: string, down: boolean): void {
    this.#deliver(() => app.events.emit(down ? 'key-down' : 'key-up', code));
  }
  cancelAll(): void {
    this.#deliver(() => {
      for (const id of [...this.#touches.keys()]) this.#end(id, true);
    });
  }
  reset(): void {
    this.#touches.clear();
    this.#moves.clear();
    this.#waiting = [];
    this.#multiTouchOwners.clear();
    this.multiTouch = true;
    this.#last = NO_TAP;
    this.#oneTapUntil = -Infinity;
  }

  /** Moves first: they happened before. What comes in while something is told waits its turn. */
  #deliver(tell: () => void): void {
    this.#waiting.push(() => this.#flushMoves(), tell);
    if (this.#delivering) return;
    this.#delivering = true;
    while (this.#waiting.length) guarded('input', this.#waiting.shift()!);
    this.#delivering = false;
  }
  nextPicture(dt: number): void {
    this.#seen += dt;
    if (this.#moves.size) this.#deliver(() => {});
  }

  // ------------------------------------------------------------ touches

  #start(pointer: Pointer): void {
    if (this.#touches.has(pointer.id)) this.#end(pointer.id, true); // the host lost its release
    const isAlone = !this.multiTouch && !this.#multiTouchOwners.size;
    for (const touch of [...this.#touches.values()]) {
      if (app.since(touch.heard) >= SILENT || (isAlone && isPalm(touch))) this.#end(touch.id, true);
      else if (isAlone && isUsed(touch)) return;
    }
    const location = toWorld(pointer);
    const { x, y } = this.#last;
    const isHasty = this.rest < CALM.rest && Math.hypot(location.x - x, location.y - y) < NEAR;
    const targets = nodesAt(app.scene, location, this.#rules);
    this.#last = { ...location, seen: this.#seen, isHasty };
    if (isHasty && this.#seen < this.#oneTapUntil) return;
    const touch: Touch = {
      id: pointer.id,
      location,
      startLocation: location,
      delta: { x: 0, y: 0 },
      targets: [],
      scales: [],
      followers: [],
      heard: app.host.now(),
    };
    this.#touches.set(pointer.id, touch);
    for (const target of targets) {
      if (!target.activeInHierarchy) continue;
      touch.targets.push(target);
      touch.scales.push({ x: target.scaleX, y: target.scaleY });
      if (this.#tell(target, 'touch-start', touch).stopped) break;
    }
  }

  #flushMoves(): void {
    const moves = [...this.#moves.values()];
    this.#moves.clear();
    for (const pointer of moves) {
      const touch = this.#touches.get(pointer.id);
      if (!touch) continue;
      touch.heard = app.host.now();
      const location = toWorld(pointer);
      touch.delta = { x: location.x - touch.location.x, y: location.y - touch.location.y };
      touch.location = location;
      if (!touch.delta.x && !touch.delta.y) continue;
      for (const follower of [...touch.followers])
        if (touch.followers.includes(follower)) guarded('touch follower', () => follower.fingerMoved(touch));
      for (const target of [...touch.targets]) this.#tell(target, 'touch-move', touch);
    }
  }

  #end(id: number, cancelled: boolean): void {
    const touch = this.#touches.get(id);
    if (!touch) return;
    this.#touches.delete(id);
    touch.delta = { x: 0, y: 0 };
    for (const follower of touch.followers) guarded('touch follower', () => follower.fingerLeft(touch));
    touch.targets.forEach((target, i) => {
      const inside = !cancelled && target.isValid && isOnAsPressed(target, touch.location, touch.scales[i]);
      this.#tell(target, inside ? 'touch-end' : 'touch-cancel', touch);
    });
  }

  #tell(target: Node, type: TouchType, finger: Finger, takenOver = false): TouchEvent {
    const event = new TouchEvent(type, finger, (node) => this.#fingersOn(node), takenOver);
    if (target.activeInHierarchy && !this.#isPaused(target)) target.dispatch(event);
    return event;
  }

  #fingersOn(node: Node): Finger[] {
    return [...this.#touches.values()].filter((touch) => touch.targets.some((target) => target.isIn(node)));
  }

  // ------------------------------------------------------------ for controls and screens

  /** Tells every move and the end of a finger that is down, also when the touched node goes away meanwhile. */
  follow(finger: Finger, follower: Follower): void {
    const touch = this.#touches.get(finger.id);
    if (touch && !touch.followers.includes(follower)) touch.followers.push(follower);
  }
  /** How many follow this finger: lists inside pages must agree whose drag it is. */
  followers(finger: Finger): number {
    return this.#touches.get(finger.id)?.followers.length ?? 0;
  }
  /** Seconds since a finger last came down. */
  get rest(): number {
    return this.#seen - this.#last.seen;
  }
  /** From now on the finger belongs to one follower alone; the touched nodes hear a marked cancel. */
  takeOver(finger: Finger, follower: Follower): void {
    const touch = this.#touches.get(finger.id);
    if (!touch) return;
    const others = touch.followers.filter((one) => one !== follower);
    const { targets } = touch;
    touch.followers = [follower];
    touch.targets = [];
    for (const other of others) other.fingerLeft(touch);
    for (const target of targets) this.#tell(target, 'touch-cancel', touch, true);
  }

  /** The last tap followed quickly on another one in the same place: it may mean what was there before. */
  get isHasty(): boolean {
    return this.#last.isHasty;
  }

  /** Call it when a tap opens something new under the finger: the second half of a double tap is then ignored. */
  oneTapOnly(): void {
    this.#oneTapUntil = this.#last.seen + CALM.rest;
  }

  /** Several fingers for as long as the owner wants them, whatever `multiTouch` says. */
  allowMultiTouch(owner: unknown): void {
    this.#multiTouchOwners.add(owner);
  }
  endMultiTouch(owner: unknown): void {
    this.#multiTouchOwners.delete(owner);
  }

  /** Touches on this node also reach what lies under it, unless a listener stops their start. */
  passThrough(node: Node, on = true): void {
    if (on) this.#passing.add(node);
    else this.#passing.delete(node);
  }

  /** No touches and no wheel for this node and all below it. */
  pause(node: Node): void {
    this.#paused.add(node);
  }
  resume(node: Node): void {
    this.#paused.delete(node);
  }
  /**
   * For what comes while somebody still taps as fast as he can: no touch for this node and all below it until his fingers
   * have rested for a moment, so that nothing is hit by mistake.
   */
  pauseUntilCalm(node: Node): void {
    this.#startling.set(node, this.#seen);
  }
  #startles(node: Node): boolean {
    const came = this.#startling.get(node);
    if (came === undefined) return false;
    const passed = this.#seen - came;
    // a node that has only just appeared can't be what the player aimed at
    if (Math.min(this.rest, passed) < CALM.rest && passed < CALM.most) return true;
    this.#startling.delete(node);
    return false;
  }
  #isPaused(node: Node): boolean {
    for (let one: Node | null = node; one; one = one.parent) if (this.#paused.has(one)) return true;
    return false;
  }

  /** What a finger at this point of the world would touch: nothing, or the topmost node that listens. */
  nodeAt(point: Point): Node | null {
    return nodesAt(app.scene, point, this.#rules)[0] ?? null;
  }
}

function toWorld(pointer: Pointer): Point {
  const { position, scale } = app.stage;
  return { x: (pointer.x - position.x) / scale.x, y: (pointer.y - position.y) / scale.y };
}

function isOnAsPressed(node: Node, point: Point, scale: Point): boolean {
  if (isOn(node, point)) return true;
  const now = { x: node.scaleX, y: node.scaleY };
  if (Math.abs(now.x) >= Math.abs(scale.x) && Math.abs(now.y) >= Math.abs(scale.y)) return false;
  [node.scaleX, node.scaleY] = [scale.x, scale.y];
  const inside = isOn(node, point);
  [node.scaleX, node.scaleY] = [now.x, now.y];
  return inside;
}

export const input = new Input();
app.hands = input;
everyFrame('input', (dt) => input.nextPicture(dt));

/** A release without a finger, for code that presses a button by itself. Only the targets of the event are real. */
export function touchEndOf(node: Node): TouchEvent {
  const location = node.toWorld();
  const event = new TouchEvent('touch-end', { id: -1, location, startLocation: location, delta: { x: 0, y: 0 } });
  event.target = event.currentTarget = node;
  return event;
}
