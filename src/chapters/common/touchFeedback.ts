import {
  Button,
  Component,
  type Node,
  type Point,
  ScrollView,
  Skeleton,
  Sprite,
  type TouchEvent,
  type Tween,
  tween,
} from '#engine';
import { AudioManager } from '#game/sound/AudioManager';
import { isSceneSized } from '#game/touch/boxes';
import { TouchRelay } from '#game/touch/TouchRelay';

/** Seconds until the same thing wiggles again. */
const COOLDOWN = 0.8;
/** Seconds that a player needs to notice that somebody has begun to watch, and to stop moving. */
export const REACTION = 0.5;
/** A touch that moves less is a tap. */
export const TAP_SLOP = 10;
export const isTap = ({ location, startLocation: from }: TouchEvent): boolean =>
  Math.hypot(location.x - from.x, location.y - from.y) < TAP_SLOP;

/** Shaking things, also those stopped midway: the angle to return to, and the tween. */
const shaking = new WeakMap<Node, { rest: number; motion: Tween<Node> }>();
function shake(thing: Node, ...swings: [seconds: number, lean: number][]): void {
  const last = shaking.get(thing);
  last?.motion.stop();
  const rest = last?.rest ?? thing.angle;
  const motion = tween(thing);
  for (const [seconds, lean] of swings) motion.to(seconds, { angle: rest + lean });
  motion.call(() => shaking.delete(thing)).start();
  shaking.set(thing, { rest, motion });
}
/** Shakes a thing that was tapped or dropped in the wrong place. */
export function shakeRefused(thing: Node, carried: number, far = 12): void {
  shake(thing, [0.06, -far], [0.1, far], [0.06, 0]);
  if (carried > 40) void AudioManager.Instance.playSoundHanzi('没人要');
}

/** Wiggles touched things that do nothing else, so that the player sees that the touch was noticed. */
export class TouchFeedback extends Component {
  #wiggling = new Set<Node>();

  override onEnable(): void {
    this.node.on('touch-end', this.#touched, this);
  }
  override onDisable(): void {
    this.node.offTarget(this);
  }
  #touched(event: TouchEvent): void {
    if (!isTap(event)) return; // the finger has moved the map
    if (event.target && this.#handlesTouches(event.target as Node)) return;
    const thing = this.#thingAt(this.node, event.location);
    if (thing) this.wiggle(thing);
  }
  /** The node, or a parent of it, handles touches itself. */
  #handlesTouches(node: Node): boolean {
    for (let one: Node | null = node; one && one !== this.node; one = one.parent)
      if (one.tryGet(Button) || one.tryGet(TouchRelay) || one.tryGet(ScrollView)) return true;
    return false;
  }
  #thingAt(node: Node, point: Point): Node | null {
    if (!node.active || node.opacity < 60) return null;
    for (const child of node.drawOrder.reverse()) {
      const found = this.#thingAt(child, point);
      if (found) return found;
    }
    if (!node.tryGet(Sprite) && !node.tryGet(Skeleton)) return null;
    const box = node.worldBox();
    const { x, y, width, height } = box;
    return !isSceneSized(box) && point.x >= x && point.x <= x + width && point.y >= y && point.y <= y + height
      ? node
      : null;
  }
  wiggle(thing: Node): void {
    if (this.#wiggling.has(thing)) return;
    this.#wiggling.add(thing);
    void AudioManager.Instance.playSoundHanzi('点击');
    const lean = Math.min(5, 900 / thing.worldBox().height);
    shake(thing, [0.06, lean], [0.1, -lean], [0.08, lean / 2], [0.06, 0]);
    this.after(COOLDOWN, () => this.#wiggling.delete(thing));
  }
}
