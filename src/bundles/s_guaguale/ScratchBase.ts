import { Component, Label, type Node, type Prefab, pace, perRun, tween } from '#engine';
import { sparkle } from '#game/kit/sparkle';
import { appear } from '#game/motion/appear';
import { shake } from '#game/motion/shake';
import { AudioManager } from '#game/sound/AudioManager';
import { unitConversion } from '#game/tables/units';
import { scratchGenData } from './chance/scratchGenData.ts';
import { ScratchTicket } from './ScratchTicket.ts';

const SOUNDS = 'bundle/s_guaguale/audio/';
/** Degrees by which a near miss shakes, times its width: the ends of a wide cell would leave their places. */
const SWAY = 2000;
const spareCircles = perRun<Node[]>(() => []);

/** One field of the ticket that has to be scratched free. */
export interface Cell {
  node: Node;
  value: number;
  reward: number;
  complete: 0 | 1;
}
export const cellOf = (node: Node): Cell => ({ node, value: -1, reward: 0, complete: 0 });

/** A ticket with winning numbers and own ones: equal numbers pay. Subclasses change what is printed and what wins. */
export class ScratchBase extends Component {
  ticketNode!: Node;
  /** The cells with the winning numbers, and with the player's own. */
  winning: Cell[] = [];
  own: Cell[] = [];
  quanPrefab!: Prefab;
  /** The price of the ticket; prizes are multiples of it. */
  bet = 100000;
  againBtn!: Node;
  closeBtn!: Node;

  get zjhmCount(): number {
    return this.winning.length;
  }
  get myhmCount(): number {
    return this.own.length;
  }
  protected get all(): Cell[] {
    return [...this.winning, ...this.own];
  }

  override onLoad(): void {
    this.ticketNode.on('updateProgress', this.checkProgress, this);
    this.againBtn.active = false;
  }
  /** A new ticket each time it opens. */
  override onEnable(): void {
    this.onRestart();
    this.againBtn.on('click', this.tryPlayAgain, this);
    this.closeBtn.on('click', this.close, this);
    this.node.on('restart', this.onRestart, this);
  }
  override onDisable(): void {
    this.againBtn.off('click', this.tryPlayAgain, this);
    this.closeBtn.off('click', this.close, this);
    this.node.off('restart', this.onRestart, this);
  }

  onRestart(): void {
    this.#offerAgain(false);
    this.reset();
    this.surface.reset();
  }
  /** The button replaces the hint that says how to scratch. */
  #offerAgain(open: boolean): void {
    this.againBtn.active = open;
    this.node.child('hint').active = !open;
  }
  tryPlayAgain(): void {
    this.node.emit('try_play_again', this.node);
  }
  close(): void {
    this.node.emit('closeGame', this.node);
  }
  protected get surface(): ScratchTicket {
    return this.node.get(ScratchTicket);
  }

  // ------------------------------------------------------------ what is printed

  getCode(): [number[], string[]] {
    return scratchGenData.genCode(this.zjhmCount, this.myhmCount, { min: 1, max: 100 });
  }
  reset(): void {
    for (const cell of this.all) {
      const circle = cell.node.find('quan');
      if (circle) this.putQuan(circle);
      cell.complete = 0;
    }
    this.print();
    this.node.emit('printed', this.node);
  }
  protected print(): void {
    const [numbers, texts] = this.getCode();
    for (const [i, cell] of this.winning.entries()) this.#write(cell, numbers[i]);
    this.own.forEach((cell, i) => {
      const [number, multiplier] = texts[i].split(',').map(Number);
      this.#write(cell, number);
      this.setReward(cell, multiplier, cell.node.child('prize'));
    });
  }
  #write(cell: Cell, number: number): void {
    cell.value = number;
    setText(cell.node, number);
  }
  /** Rounds: 0.8 times a price is not exact. */
  protected setReward(cell: Cell, multiplier: number, label: Node): void {
    cell.reward = Math.round(multiplier * this.bet);
    setText(label, unitConversion(cell.reward));
  }

  // ------------------------------------------------------------ what has been scratched free

  /** Runs when a finger is lifted. */
  checkProgress(ratio: number): void {
    if (ratio <= 0) return;
    this.node.emit('gua_complete');
    this.reveal();
  }
  protected reveal(): void {
    if (this.all.every(({ complete }) => complete)) return;
    for (const cell of this.all) {
      if (cell.complete || !this.canBeRead(cell.node)) continue;
      cell.complete = 1;
      this.surface.uncover(cell.node);
      this.showQuan();
    }
    if (!this.all.every(({ complete }) => complete)) return;
    this.surface.complete();
    this.#offerAgain(true);
    // the player may go on scratching for a moment, and beside the cover he would buy the next ticket
    pace.pauseUntilCalm(this.againBtn);
    appear(this.againBtn, { from: 0.5 });
    if (!this.prizes.some((cell) => this.wins(cell))) AudioManager.Instance.playSound('没中', SOUNDS);
    for (const { node } of this.prizes.filter((cell) => this.#isNearMiss(cell)))
      shake(node, { delay: 0.15, far: SWAY / node.width });
  }
  /** Whether enough of a cell is scratched free. */
  protected canBeRead(cell: Node): boolean {
    return this.surface.checkNode(cell);
  }
  /** True if one point more or less would have won. */
  #isNearMiss(cell: Cell): boolean {
    const { value } = cell;
    const wouldWin = (other: number) => {
      cell.value = other;
      return this.wins(cell);
    };
    const isNear = !this.wins(cell) && [value - 1, value + 1].some(wouldWin);
    cell.value = value;
    return isNear;
  }

  /** The cells that can win. */
  protected get prizes(): Cell[] {
    return this.own;
  }
  protected get open(): Cell[] {
    return this.all.filter(({ complete }) => complete);
  }
  /** Whether a cell wins when these cells are open. */
  protected wins(cell: Cell, open = this.open): boolean {
    return this.winning.some((one) => open.includes(one) && one.value === cell.value);
  }
  /** The cells of a new ticket that will win. */
  get hiddenWins(): Cell[] {
    return this.prizes.filter((cell) => this.wins(cell, this.all));
  }
  /** Pays every revealed win that has no circle yet. */
  showQuan(): void {
    for (const cell of this.prizes) {
      if (!cell.complete || cell.node.find('quan') || !this.wins(cell)) continue;
      this.node.emit('add_reward', cell.node, cell.reward);
      this.createQuan(cell.node);
    }
  }
  /** How much wider the circle is than the cell. */
  protected ringRoom = 24;
  createQuan(node: Node): void {
    const circle = spareCircles.get().pop() ?? this.quanPrefab();
    circle.name = 'quan';
    circle.setSize(node.width + this.ringRoom, node.height + 24);
    node.addChild(circle);
    circle.scale = 1.7;
    circle.opacity = 0;
    tween(circle).to(0.28, { scale: 1, opacity: 255 }, 'backOut').start();
    // not on the cell: its other children count as tiles
    sparkle(circle);
  }
  putQuan(circle: Node): void {
    circle.removeFromParent();
    spareCircles.get().push(circle);
  }

  // ------------------------------------------------------------ no screen uses these at present

  getValue(node: Node): number {
    return this.all.find((cell) => cell.node === node)?.value ?? -1;
  }
}

export const setText = (node: Node, text: string | number): void => void (node.get(Label).text = String(text));
