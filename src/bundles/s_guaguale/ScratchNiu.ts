import type { Node } from '#engine';
import { scratchGenData } from './chance/scratchGenData.ts';
import { type Cell, ScratchBase, setText } from './ScratchBase.ts';

const CARDS = 5;
const EDGE = 54;
/** Width of the hand's name at its right end. */
const WORTH = 50;

/** Bull poker: every hand that beats the banker's pays. */
export class ScratchNiu extends ScratchBase {
  /** The circle also holds the player's number beside the cards. */
  protected override ringRoom = 52;
  protected override print(): void {
    const [[banker], players] = scratchGenData.genNiuNiu();
    this.#deal(this.winning[0], banker);
    this.own.forEach((cell, i) => {
      const multiplier = this.#deal(cell, players[i]);
      this.setReward(cell, Number(multiplier), cell.node.child('prize'));
    });
  }
  /** Shows a hand. Returns its multiplier; the banker's hand has none. */
  #deal(cell: Cell, line: string): string | undefined {
    const [value, name, ...rest] = line.split(',');
    cell.value = Number(value);
    setText(cell.node, name);
    for (let i = 0; i < CARDS; i++) setText(cell.node.children[i], rest[i]);
    return rest[CARDS];
  }
  /** All cards can be read before the edge beside the first one is scratched; and what they are worth says enough. */
  protected override canBeRead(cell: Node): boolean {
    const { x, y, width, height } = cell;
    const cards = { x: x + EDGE / 2, y, width: width - EDGE, height };
    const worth = { x: x + (width - WORTH) / 2, y, width: WORTH, height };
    return this.surface.checkNode(cell, cards) || this.surface.isBare(worth);
  }
  protected override wins(cell: Cell, open = this.open): boolean {
    const [banker] = this.winning;
    return open.includes(banker) && cell.value > banker.value;
  }
}
