import { Component, type Node, type Prefab, type TouchEvent } from '#engine';
import { GemBlock } from './GemBlock.ts';
import { COLUMNS, DIRECTIONS, GemGrid } from './GemGrid.ts';

const STEP = 65;
const FIRST = { x: -295, y: -170 };
/** How far a finger must move to choose a direction, and to swap two gems; and how far the gems follow it at most. */
const NOTICED = 10;
const ENOUGH = 30;
const MOST = 60;
/** Seconds between the sounds of gems that vanish at once. */
const APART = 0.06;

/** The player swaps neighbouring gems; runs of three and more vanish and leave holes. */
export class GemBoard extends Component {
  gezi!: Prefab;
  /** "xuanzhong" and "xiaochu", to be played by the scene. */
  sound: (name: string) => void = () => {};
  /** The tool has removed its gem. */
  toolUsed: () => void = () => {};
  /** A gem was only tapped, which moves nothing. */
  tapped: () => void = () => {};
  /** Gems have been removed. */
  cleared: () => void = () => {};

  grid = new GemGrid();
  /** By id; null where a gem has vanished. */
  CanMoveNodeArrs: (Node | null)[] = [];
  isCanMove = true;
  IsGameOver = false;
  isOnchoose = false;
  IsStartClick = false;
  /** Index in `DIRECTIONS`, or -1 before the finger has chosen one. */
  moveWay = -1;
  movend: GemBlock | null = null;
  changeNd: GemBlock | null = null;
  isgb = false;
  /** A swipe that ended while other gems vanished. It counts once they are gone. */
  #early: TouchEvent | null = null;

  /** Fills the board, with random colours unless they are given. */
  deal(colors?: readonly number[]): void {
    if (colors) this.grid.fill(colors);
    else this.grid.deal();
    this.CanMoveNodeArrs = this.grid.geziszs.flat().map(([color, id]) => this.#make(color, id));
  }
  #make(color: number, id: number): Node {
    const made = this.gezi();
    made.setPosition(FIRST.x + STEP * (id % COLUMNS), FIRST.y - STEP * Math.floor(id / COLUMNS));
    this.node.addChild(made);
    const block = made.get(GemBlock);
    block.id = id;
    block.setColor(color);
    made.on('touch-start', () => this.onTouchStart(block), this);
    made.on('touch-move', this.onTouchMove, this);
    made.on('touch-end', this.onTouchEnd, this);
    made.on('touch-cancel', this.onTouchEnd, this);
    return made;
  }
  #block(id: number): GemBlock | null {
    return this.CanMoveNodeArrs[id]?.tryGet(GemBlock) ?? null;
  }
  get #left(): GemBlock[] {
    return this.CanMoveNodeArrs.flatMap((gem) => gem?.tryGet(GemBlock) ?? []);
  }

  /** A good pair to change places, for a hint. */
  get hint(): [Node, Node] | null {
    const pair = this.grid.bestSwap()?.map((place) => this.CanMoveNodeArrs[this.grid.id(...place)]);
    return pair?.every((gem) => gem) ? (pair as [Node, Node]) : null;
  }
  /** Ends all dragging. A dragged gem returns to its place. */
  finish(): void {
    this.IsGameOver = true;
    this.#cancelDrag();
  }

  // ------------------------------------------------------------ dragging

  get #closed(): boolean {
    return this.isOnchoose || !this.isCanMove || this.IsGameOver;
  }
  onTouchStart(block: GemBlock): void {
    if (this.isOnchoose) return this.#takeOut(block);
    // A drag may begin while other gems still vanish, or quick swipes would be lost. A vanishing gem itself never sends
    // `touch-end`, for which the hints would wait.
    if (this.IsGameOver || block.isNeedDelete) return;
    this.#cancelDrag(); // an earlier swipe may still wait
    this.#early = null;
    this.IsStartClick = true;
    if (block.node.zIndex < 100) block.node.zIndex += 100;
    this.moveWay = -1;
    this.movend = block;
    this.changeNd = null;
    this.isgb = false;
    block.chosen.active = true;
    this.sound('xuanzhong');
  }
  onTouchMove(event: TouchEvent): void {
    if (this.#closed || !this.IsStartClick) return;
    const dx = event.location.x - event.startLocation.x;
    const dy = event.location.y - event.startLocation.y;
    if (this.moveWay < 0) this.moveWay = wayOf(dx, dy);
    // a quick flick may have no second move
    if (this.moveWay >= 0) this.#follow(dx, dy);
  }
  #follow(dx: number, dy: number): void {
    const [down, across] = DIRECTIONS[this.moveWay];
    const partner = this.getNdByIdAndWay();
    this.isgb = false;
    if (!partner || !this.movend) return;
    const way = dx * across - dy * down;
    if (way <= 0) {
      partner.guiwei();
      this.changeNd = null;
      return;
    }
    const offset = Math.min(way, MOST);
    this.changeNd = partner;
    this.isgb = offset > ENOUGH;
    shift(this.movend, across * offset, -down * offset);
    shift(partner, -across * offset, down * offset);
  }
  /** The neighbour in the finger's direction. */
  getNdByIdAndWay(): GemBlock | null {
    const place = this.movend && this.grid.getPosById(this.movend.id);
    if (!place) return null;
    const [down, across] = DIRECTIONS[this.moveWay];
    return this.#block(this.grid.id(place[0] + down, place[1] + across));
  }
  onTouchEnd(event: TouchEvent): void {
    if (!this.IsStartClick) return;
    if (event.interrupted) return this.#cancelDrag();
    if (!this.isCanMove) return void (this.#early = event);
    this.onTouchMove(event); // the board may have been closed at the last move
    this.IsStartClick = false;
    const { movend, changeNd } = this;
    if (movend?.isValid) movend.chosen.active = false;
    if (this.#closed || !movend) return;
    if (this.isgb && changeNd) return this.jiancesanlian(movend, changeNd);
    this.#back();
    if (this.moveWay >= 0) return;
    movend.hop();
    this.tapped();
  }
  #back(): void {
    this.#lock(0.1);
    this.movend?.guiwei2();
    this.changeNd?.guiwei2();
  }
  #lock(seconds: number): void {
    this.isCanMove = false;
    this.after(seconds, () => {
      this.isCanMove = true;
      if (this.#early) this.onTouchEnd(this.#early);
    });
  }

  // ------------------------------------------------------------ clearing

  /** Swaps two gems. Without a run they move back. */
  jiancesanlian(one: GemBlock, other: GemBlock): void {
    one.node.position = other.startPos;
    other.node.position = one.startPos;
    const gone = this.grid.swap(this.grid.getPosById(one.id)!, this.grid.getPosById(other.id)!);
    if (!gone.length) return this.#back();
    this.#lock(0.5);
    one.setStartPos();
    other.setStartPos();
    this.movend = this.changeNd = null;
    this.#vanish(gone);
  }
  #vanish(ids: number[]): void {
    for (const [i, id] of ids.entries()) {
      const gem = this.#block(id)!;
      gem.isNeedDelete = true;
      this.CanMoveNodeArrs[id] = null;
      gem.xiaoshi();
      // together they would be one loud sound
      if (i === 0) this.sound('xiaochu');
      else this.after(i * APART, () => this.sound('xiaochu'));
    }
    this.cleared();
  }

  // ------------------------------------------------------------ taking out a single one

  /** The next gem that is touched is removed. */
  onChoose(): void {
    this.#cancelDrag();
    this.isOnchoose = true;
    for (const block of this.#left) block.mark.active = true;
  }
  #cancelDrag(): void {
    if (!this.IsStartClick) return;
    this.IsStartClick = false;
    for (const block of [this.movend, this.changeNd]) block?.guiwei();
    if (this.movend) this.movend.chosen.active = false;
  }
  #takeOut(block: GemBlock): void {
    const place = this.grid.getPosById(block.id);
    if (!place) return;
    this.grid.remove(place);
    this.#vanish([block.id]);
    this.isOnchoose = false;
    block.mark.active = false;
    for (const other of this.#left) other.mark.active = false;
    this.toolUsed();
  }
}

function wayOf(dx: number, dy: number): number {
  if (Math.abs(dx) > Math.abs(dy)) return dx > NOTICED ? 3 : dx < -NOTICED ? 2 : -1;
  return dy > NOTICED ? 0 : dy < -NOTICED ? 1 : -1;
}
const shift = ({ node, startPos }: GemBlock, x: number, y: number) => node.setPosition(startPos.x + x, startPos.y + y);
