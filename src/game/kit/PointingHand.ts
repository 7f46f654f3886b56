import {
  app,
  BlockInput,
  type Children,
  Component,
  type FigureOptions,
  figure,
  input,
  type Node,
  perRun,
} from '#engine';
import { isSeen } from '../common/isSeen.ts';
import { pulse } from '../motion/pulse.ts';

/** Priorities of hands that want to point at the same time, the most urgent first. */
export enum eHand {
  Forced = 0,
  Claim = 1,
  Story = 2,
  City = 3,
  Usual = 4,
  Idle = 5,
}
export const HAND = 'communal2/spine/guide';
/** Seconds between two checks whether something covers the hand. */
const CHECK_INTERVAL = 0.15;

const pathTo = (node: Node): Node[] => {
  const nodes: Node[] = [];
  for (let one: Node | null = node; one; one = one.parent) nodes.unshift(one);
  return nodes;
};
/** Panels lie on layers, layers on the canvas. */
const PANEL_DEPTH = 3;
const samePanel = (one: Node, other: Node) => pathTo(one)[PANEL_DEPTH] === pathTo(other)[PANEL_DEPTH];

/** False for a hand in a bar that has slid off the screen. */
function isOnScreen(node: Node): boolean {
  const { x, y } = node.toWorld();
  return x >= 0 && y >= 0 && x <= app.visibleWidth && y <= app.visibleHeight;
}

/** For taps beside the target: the finger pulses to show the right place. */
export const beckon = (finger: Node): void => pulse(finger, 1.35, 0.12);

/** A hand that shows where to tap. Of several hands only the most urgent one is visible. */
export class PointingHand extends Component {
  static readonly #hands = perRun(() => new Set<PointingHand>());

  /** The hand that is visible now. */
  static get first(): PointingHand | null {
    const seen = [...PointingHand.#hands.get()].filter(({ node }) => isSeen(node) && isOnScreen(node));
    const ready = seen.filter((hand) => !hand.#isCovered);
    return ready.sort((a, b) => a.rank - b.rank)[0] ?? null;
  }

  rank = eHand.Usual;
  #covered = false;
  #looked = Number.NEGATIVE_INFINITY;

  override onEnable(): void {
    PointingHand.#hands.get().add(this);
  }
  override onDisable(): void {
    PointingHand.#hands.get().delete(this);
  }
  override lateUpdate(): void {
    this.node.drawn = PointingHand.first === this;
  }
  /** Something that lies over it would take the tap. */
  get #isCovered(): boolean {
    if (Math.abs(app.time - this.#looked) < CHECK_INTERVAL) return this.#covered;
    this.#looked = app.time;
    const { node } = this;
    const taker = input.nodeAt(node.toWorld());
    const isOver = !!taker && !node.isIn(taker);
    this.#covered = isOver && (!!taker.tryGet(BlockInput) || !samePanel(taker, node));
    return this.#covered;
  }
}

interface HandOptions extends FigureOptions {
  rank?: eHand;
}
export const pointingHand = (name: string, options: HandOptions = {}, children: Children = []): Node => {
  const { rank = eHand.Usual, use = [], ...rest } = options;
  const pointing = new PointingHand().set({ rank });
  return figure(name, HAND, { play: 'dian1', ...rest, use: [pointing, ...use] }, children);
};
