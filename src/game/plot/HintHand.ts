import { app, Component, clamp, figure, Node, node, type Point, sprite, stopTweens, tween } from '#engine';
import { beckon, HAND, PointingHand } from '../kit/PointingHand.ts';
import { bright } from '../kit/style.ts';

/** Margin between a hint and the screen's edge. */
const MARGIN = 14;

/** The hand that shows where to tap, with one of its hints below. */
export class HintHand extends Component {
  hints: Node[] = [];
  #target: Node | null = null;

  /** Start and end of the drag that is shown, in the parent's coordinates. */
  dragPath: readonly [from: Point, to: Point] | null = null;

  /** Points at a node, which the hand follows, or at a place in the parent's coordinates. */
  pointAt(target: Node | Point, hint = -1): void {
    stopTweens(this.node);
    this.node.active = true;
    this.node.position = this.#place(target);
    this.#target = target instanceof Node ? target : null;
    this.dragPath = null;
    for (const [i, one] of this.hints.entries()) one.active = i === hint;
    this.#keepHint();
  }
  /** Shows a drag: the hand moves from one place to the other again and again. */
  showDrag(from: Node | Point, to: Node | Point): void {
    this.pointAt(from);
    this.#target = null;
    this.dragPath = [this.#place(from), this.#place(to)];
    tween(this.node).to(0, this.dragPath[0]).to(1, this.dragPath[1], 'sineInOut').forever().start();
  }
  #place(target: Node | Point): Point {
    return target instanceof Node ? target.placeUnder(this.node.parent!) : target;
  }
  beckon(): void {
    beckon(this.node.child('finger'));
  }
  hide(): void {
    stopTweens(this.node);
    this.node.active = false;
  }
  override lateUpdate(): void {
    // the target may still move
    if (this.#target?.isValid) this.node.position = this.#place(this.#target);
    this.#keepHint();
  }
  /** Keeps the hint on the screen when the hand is near its edge. */
  #keepHint(): void {
    const hint = this.hints.find(({ active }) => active);
    if (!hint) return;
    const scale = hint.worldBox().width / hint.width;
    const half = (hint.width / 2) * scale + MARGIN;
    const { x } = this.node.toWorld({ x: 0, y: 0 });
    hint.x = (clamp(x, half, app.visibleWidth - half) - x) / scale;
  }
}

export function hintHand(hints: string[]): Node {
  const plates = hints.map((text, i) => {
    const words = bright('text', text, 0x3a2213, { size: 32 });
    const plate = sprite(`hint${i + 1}`, 'communal2/texture/pill', { w: words.width + 56, h: 56, y: -150 }, [words]);
    plate.active = false;
    return plate;
  });
  const hand = new HintHand().fillWith({ hints: plates });
  return node('hand', { active: false, z: 50, use: [hand, new PointingHand()] }, [figure('finger', HAND), ...plates]);
}
