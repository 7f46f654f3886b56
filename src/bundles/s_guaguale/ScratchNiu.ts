import type { Box, Node } from '#engine';
import { scratchGenData } from './chance/scratchGenData.ts';
import { type Cell, ScratchBase, setText } from './ScratchBase.ts';

const CARDS = 5;
const EDGE = 54;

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
  /** Without the edge before the first card: whoever can read all cards hasn't always scratched there. */
  protected override readable({ x, y, width, height }: Node): Box {
    return { x: x + EDGE / 2, y, width: width - EDGE, height };
  }
  protected override wins(cell: Cell, open = this.open): boolean {
    const [banker] = this.winning;
    return open.includes(banker) && cell.value > banker.value;
  }
}
