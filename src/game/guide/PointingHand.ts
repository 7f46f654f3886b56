import { app, BlockInput, type Children, Component, type FigureOptions, figure, input, type Node } from '#engine';
import { perRun } from '../perRun.ts';
import { isSeen } from '../plot/heads.ts';
import { pulse } from '../widgets/pulse.ts';

/** Whose turn it is when several want to point, the most urgent first. */
export enum eHand {
  Forced = 0,
  Claim = 1,
  Story = 2,
  City = 3,
  Usual = 4,
  Idle = 5,
}
export const HAND = 'communal2/spine/guide';
/** Seconds in which a panel can come over a hand. */
const CHECK_INTERVAL = 0.15;

const pathTo = (node: Node): Node[] => {
  const nodes: Node[] = [];
  for (let one: Node | null = node; one; one = one.parent) nodes.unshift(one);
  return nodes;
};
/** Do both lie in the same panel? Layers stand on the canvas, panels on layers. */
const PANEL_DEPTH = 3;
const samePanel = (one: Node, other: Node) => pathTo(one)[PANEL_DEPTH] === pathTo(other)[PANEL_DEPTH];

/** What waits in a bar that has slid away is still there, but nobody sees it. */
function isOnScreen(node: Node): boolean {
  const { x, y } = node.toWorld();
  return x >= 0 && y >= 0 && x <= app.visibleWidth && y <= app.visibleHeight;
}

/** Somebody taps beside its place: the finger shows once more where to. */
export const beckon = (finger: Node): void => pulse(finger, 1.35, 0.12);

/** A hand that shows where to tap. Wherever several want to, here is decided which one is seen. */
export class PointingHand extends Component {
  static readonly #hands = perRun(() => new Set<PointingHand>());

  /** The one that points now. */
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
    this.#covered = isOver && (!!taker.get(BlockInput) || !samePanel(taker, node));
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
