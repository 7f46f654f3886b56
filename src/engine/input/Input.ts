import type { Pointer } from '../host/Host.ts';
import { app, type InputReceiver } from '../scene/app.ts';
import { guarded } from '../scene/log.ts';
import type { Node, Point } from '../scene/Node.ts';
import { onClose } from '../scene/perRun.ts';
import { everyFrame } from '../scene/phases.ts';
import { Aim } from './Aim.ts';
import { type HitRules, needsAim, nodesAt } from './hitTest.ts';
import { pace } from './Pace.ts';
import { type Follower, isDrag, isTooLateToTap, Touch } from './Touch.ts';
import { type Finger, TouchEvent, type TouchType, type WheelEvent } from './TouchEvent.ts';

const TOUCHES: TouchType[] = ['touch-start', 'touch-end', 'touch-move', 'touch-cancel'];
const listensToTouches = (node: Node) => TOUCHES.some((name) => node.has(name));

/** A finger that waits for its turn. */
interface NextFinger {
  pointer: Pointer;
  /** What it touched. */
  target: Node | null;
  came: number;
  hasLeft: boolean;
}

/**
 * Dispatches touches, wheel and keys to the nodes. Only one finger counts at a time: the next one has its turn when the
 * last has left or gives way. On some nodes fingers need no turn, and take none.
 */
class Input implements InputReceiver {
  /** Nodes on which fingers need no turn, and when. */
  #multiTouch = new WeakMap<Node, () => boolean>();
  #touches = new Map<number, Touch>();
  #next = new Map<number, NextFinger>();
  #moves = new Map<number, Pointer>();
  #waiting: (() => void)[] = [];
  #delivering = false;
  #paused = new WeakSet<Node>();
  #passing = new WeakSet<Node>();
  #rules: HitRules = {
    listens: listensToTouches,
    passesThrough: (node) => this.#passing.has(node),
    skip: (node) => this.#paused.has(node) || pace.blocks(node),
  };
  // the player also sees a popup that still waits for calm fingers
  #aim = new Aim((place) => nodesAt(app.scene, place, { ...this.#rules, skip: (one) => this.#paused.has(one) })[0]);

  // ------------------------------------------------------------ from the host

  // Presses, releases and keys are dispatched at once, so that the next frame shows their effect; moves once a frame.
  down(pointer: Pointer): void {
    this.#deliver(() => this.#start(pointer));
  }
  move(pointer: Pointer): void {
    this.#moves.set(pointer.id, { ...pointer });
  }
  up(pointer: Pointer): void {
    this.move(pointer);
    this.#deliver(() => this.#leave(pointer.id, false));
  }
  cancel(pointer: Pointer): void {
    this.#deliver(() => this.#leave(pointer.id, true));
  }
  wheel(pointer: Pointer, towardsPlayer: number): void {
    const amount = -towardsPlayer / app.stage.scale.x;
    this.#deliver(() => {
      const location = toWorld(pointer);
      const [node] = nodesAt(app.scene, location, {
        ...this.#rules,
        listens: (one) => one.has('wheel') || listensToTouches(one),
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
      this.#next.clear();
      for (const id of [...this.#touches.keys()]) this.#end(id, true);
    });
  }

  /** Dispatches waiting moves first, as they happened before. Input during a dispatch is queued. */
  #deliver(tell: () => void): void {
    this.#waiting.push(() => this.#flushMoves(), tell);
    if (this.#delivering) return;
    this.#delivering = true;
    while (this.#waiting.length) guarded('input', this.#waiting.shift()!);
    this.#delivering = false;
  }
  frame(): void {
    if (this.#moves.size || this.#next.size) this.#deliver(() => this.#giveTurns());
    this.#aim.look();
  }

  // ------------------------------------------------------------ touches

  #start(pointer: Pointer): void {
    const { id } = pointer;
    // the host lost their releases
    for (const touch of [...this.#touches.values()]) if (touch.id === id || touch.isLost) this.#end(touch.id, true);
    this.#next.delete(id); // the tap before this one had no turn
    this.#moves.delete(id);
    const target = this.nodeAt(toWorld(pointer));
    const came = app.host.now();
    if (this.#needsNoTurn(target) || this.#makeRoom()) this.#begin(pointer, came);
    else this.#next.set(id, { pointer, target, came, hasLeft: false });
  }
  #needsNoTurn(target: Node | null): boolean {
    if (!target || !this.#multiTouch.get(target)?.()) return false;
    // who drags a thing on a picture doesn't zoom that with the other hand
    const held = this.#current;
    return !held?.wasDragged || !this.#fingersOn(target).includes(held);
  }
  /** The finger whose turn it is. */
  get #current(): Touch | undefined {
    return [...this.#touches.values()].find(({ targets }) => !this.#multiTouch.get([...targets.keys()][0])?.());
  }
  /** Ends it if it gives way. Can the next one have its turn? */
  #makeRoom(drags = false): boolean {
    const last = this.#current;
    if (last?.givesWay(drags)) this.#end(last.id, true);
    return !this.#current;
  }
  #drags({ pointer, hasLeft }: NextFinger): boolean {
    return !hasLeft && isDrag(toWorld(pointer), toWorld(this.#moves.get(pointer.id) ?? pointer));
  }
  /** For the fingers that wait: the last one may have left meanwhile, or gives way to what they do. */
  #giveTurns(): void {
    for (const [id, next] of this.#next) {
      const { pointer, target, came, hasLeft } = next;
      const drags = this.#drags(next);
      const hasTurn = !this.#current || ((hasLeft || drags) && this.#makeRoom(drags));
      if (!hasTurn && !isTooLateToTap(came)) continue;
      this.#next.delete(id);
      // it only rests, too, or the tap before has put something else there
      if (!hasTurn || this.nodeAt(toWorld(pointer)) !== target) continue;
      this.#begin(pointer, came);
      this.#flushMoves();
      if (hasLeft) this.#end(id, false);
    }
  }
  #begin(pointer: Pointer, came: number): void {
    const location = toWorld(pointer);
    const targets = nodesAt(app.scene, location, this.#rules);
    const touch = new Touch(pointer.id, location, came);
    this.#touches.set(touch.id, touch);
    // before `pace.fingerCame`: both need the time since the touch before this one
    touch.isTooEarly = !this.#aim.counts(location, targets[0]);
    pace.fingerCame(touch.isTooEarly ? undefined : targets[0]);
    if (!touch.isTooEarly) this.#touch(touch, targets);
  }
  #touch(touch: Touch, targets: readonly Node[]): void {
    for (const target of targets) {
      if (!target.activeInHierarchy) continue;
      touch.targets.set(target, { scaleX: target.scaleX, scaleY: target.scaleY });
      if (this.#dispatch(target, 'touch-start', touch).stopped) break;
    }
  }
  /** Nobody strokes by mistake: it counts where a tap didn't. It presses no button, but moves what that lies on. */
  #stroke(touch: Touch): void {
    touch.isTooEarly = false;
    this.#touch(touch, nodesAt(app.scene, touch.location, this.#rules).map(belowButtons));
  }

  #flushMoves(): void {
    const moves = [...this.#moves.values()].filter(({ id }) => !this.#next.has(id));
    for (const { id } of moves) this.#moves.delete(id);
    for (const pointer of moves) {
      const touch = this.#touches.get(pointer.id);
      if (touch) this.#move(touch, toWorld(pointer));
    }
  }
  #move(touch: Touch, location: Point): void {
    if (touch.isTooEarly) {
      if (!isDrag(touch.location, location)) return;
      this.#stroke(touch);
    }
    touch.moveTo(location);
    if (!touch.delta.x && !touch.delta.y) return;
    for (const follower of [...touch.followers])
      if (touch.followers.includes(follower)) guarded('touch follower', () => follower.fingerMoved(touch));
    for (const target of [...touch.targets.keys()]) this.#dispatch(target, 'touch-move', touch);
  }

  #leave(id: number, cancelled: boolean): void {
    pace.fingerLeft();
    const waiting = this.#next.get(id);
    if (waiting) waiting.hasLeft = true;
    if (cancelled) this.#next.delete(id);
    // what another finger tapped in the middle of a drag was a mistake
    if (this.#touches.get(id)?.wasDragged)
      for (const [next, { hasLeft }] of this.#next) if (hasLeft) this.#next.delete(next);
    this.#end(id, cancelled);
    this.#giveTurns();
  }
  #end(id: number, cancelled: boolean): void {
    const touch = this.#touches.get(id);
    if (!touch) return;
    this.#touches.delete(id);
    touch.delta = { x: 0, y: 0 };
    for (const follower of touch.followers) guarded('touch follower', () => follower.fingerLeft(touch));
    for (const target of touch.targets.keys()) {
      const inside = !cancelled && target.isValid && touch.isOn(target);
      this.#dispatch(target, inside ? 'touch-end' : 'touch-cancel', touch, { interrupted: cancelled });
    }
  }

  #dispatch(target: Node, type: TouchType, finger: Finger, cause = {}): TouchEvent {
    const event = new TouchEvent(type, finger, (node) => this.#fingersOn(node), cause);
    if (target.activeInHierarchy && !this.#isPaused(target)) target.dispatch(event);
    return event;
  }

  #fingersOn(node: Node): Finger[] {
    return [...this.#touches.values()].filter((touch) => [...touch.targets.keys()].some((target) => target.isIn(node)));
  }

  // ------------------------------------------------------------ for controls and screens

  /** Tells every move and the end of a finger, even if the touched node disappears. */
  follow(finger: Finger, follower: Follower): void {
    const touch = this.#touches.get(finger.id);
    if (touch && !touch.followers.includes(follower)) touch.followers.push(follower);
  }
  /** Number of followers: nested lists need it to decide which one scrolls. */
  followers(finger: Finger): number {
    return this.#touches.get(finger.id)?.followers.length ?? 0;
  }
  /** Gives the finger to one follower alone. The touched nodes get a cancel with `takenOver`. */
  takeOver(finger: Finger, follower: Follower): void {
    const touch = this.#touches.get(finger.id);
    if (!touch) return;
    this.#aim.forget();
    const others = touch.followers.filter((one) => one !== follower);
    const { targets } = touch;
    touch.followers = [follower];
    touch.targets = new Map();
    for (const other of others) other.fingerLeft(touch);
    for (const target of targets.keys()) this.#dispatch(target, 'touch-cancel', touch, { takenOver: true });
  }

  /** All fingers on this node count, and no other has to wait for them: for zooming, or both thumbs. */
  allowMultiTouch(node: Node, when = () => true): void {
    this.#multiTouch.set(node, when);
  }

  /** For what is meant to be held still: the finger keeps it, whatever else touches the screen. */
  hold(finger: Finger): void {
    const touch = this.#touches.get(finger.id);
    if (touch) touch.isHolding = true;
  }

  /** Touches on this node also reach what lies under it, unless a listener stops their start. */
  passThrough(node: Node, on = true): void {
    if (on) this.#passing.add(node);
    else this.#passing.delete(node);
  }

  /** Stops touches and the wheel for this node and all below it. */
  pause(node: Node): void {
    this.#paused.add(node);
  }
  resume(node: Node): void {
    this.#paused.delete(node);
  }
  #isPaused(node: Node): boolean {
    for (let one: Node | null = node; one; one = one.parent) if (this.#paused.has(one)) return true;
    return false;
  }

  /** The topmost node that a finger at this point of the world would touch, or null. */
  nodeAt(point: Point): Node | null {
    return nodesAt(app.scene, point, this.#rules)[0] ?? null;
  }
}

/** What the button lies on, if it is one or part of one. */
function belowButtons(node: Node): Node {
  let found = node;
  for (let one: Node | null = node; one; one = one.parent) if (needsAim(one)) found = one.parent ?? found;
  return found;
}
function toWorld(pointer: Pointer): Point {
  const { position, scale } = app.stage;
  return { x: (pointer.x - position.x) / scale.x, y: (pointer.y - position.y) / scale.y };
}

export let input = new Input();
app.input = input;
onClose(() => {
  app.input = input = new Input();
});
everyFrame('input', () => input.frame());
