import {
  Button,
  Component,
  type Node,
  type Point,
  ScrollView,
  Skeleton,
  Sprite,
  type TouchEvent,
  tween,
} from '#engine';
import { AudioManager } from '#game/common/AudioManager';
import { isRoom } from '#game/touch/boxes';
import { TouchRelay } from '#game/touch/TouchRelay';

const REST = 0.5;
/** A finger that moves less has tapped. */
export const STILL = 10;
export const hasTapped = ({ location, startLocation: from }: TouchEvent): boolean =>
  Math.hypot(location.x - from.x, location.y - from.y) < STILL;

/** Angles of things before they were shaken. */
const resting = new WeakMap<Node, number>();
/** Shakes a thing that was tapped or dropped in the wrong place. */
export function refused(thing: Node, carried: number, far = 12): void {
  const rest = resting.get(thing) ?? thing.angle;
  resting.set(thing, rest);
  tween(thing)
    .to(0.06, { angle: rest - far })
    .to(0.1, { angle: rest + far })
    .to(0.06, { angle: rest })
    .start();
  if (carried > 40) void AudioManager.Instance.playSoundHanzi('没人要');
}

/** Things that do nothing when they are touched shake a little, so that the player sees that the touch was noticed. */
export class Answering extends Component {
  #stirring = new Set<Node>();

  override onEnable(): void {
    this.node.on('touch-end', this.#touched, this);
  }
  override onDisable(): void {
    this.node.offTarget(this);
  }
  #touched(event: TouchEvent): void {
    if (!hasTapped(event)) return; // a map was moved
    if (event.target && this.#answers(event.target as Node)) return;
    const thing = this.#thingAt(this.node, event.location);
    if (thing) this.stir(thing);
  }
  /** The node, or one above it, has its own answer to touches. */
  #answers(node: Node): boolean {
    for (let one: Node | null = node; one && one !== this.node; one = one.parent)
      if (one.get(Button) || one.get(TouchRelay) || one.get(ScrollView)) return true;
    return false;
  }
  #thingAt(node: Node, point: Point): Node | null {
    if (!node.active || node.opacity < 60) return null;
    for (const child of node.drawOrder.reverse()) {
      const found = this.#thingAt(child, point);
      if (found) return found;
    }
    if (!node.get(Sprite) && !node.get(Skeleton)) return null;
    const box = node.worldBox();
    const { x, y, width, height } = box;
    return !isRoom(box) && point.x >= x && point.x <= x + width && point.y >= y && point.y <= y + height ? node : null;
  }
  stir(thing: Node): void {
    if (this.#stirring.has(thing)) return;
    this.#stirring.add(thing);
    void AudioManager.Instance.playSoundHanzi('点击');
    const { angle } = thing;
    const lean = Math.min(5, 900 / thing.worldBox().height);
    tween(thing)
      .to(0.06, { angle: angle + lean })
      .to(0.1, { angle: angle - lean })
      .to(0.08, { angle: angle + lean / 2 })
      .to(0.06, { angle })
      .call(() => this.scheduleOnce(() => this.#stirring.delete(thing), REST))
      .start();
  }
}
