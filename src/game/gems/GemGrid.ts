import { randomInt } from '../common/chance.ts';

export const ROWS = 10;
export const COLUMNS = 11;
export const COLORS = 4;
const RUN = 3;
const MIDDLE = (COLUMNS - 1) / 2;
const HALF_SHAFT = 2;
/** After so many swaps a player who waits for each hint still has time to let the balls out. */
const FEW = 4;

/** Colour and id of the gem that lies there; both are -1 where none is left. */
export type Slot = [color: number, id: number];
export type Place = [row: number, column: number];

/** The steps to the neighbour above, below, left and right. */
export const DIRECTIONS: readonly Place[] = [
  [-1, 0],
  [1, 0],
  [0, -1],
  [0, 1],
];

const PLACES = Array.from({ length: ROWS * COLUMNS }, (_, id): Place => [Math.floor(id / COLUMNS), id % COLUMNS]);
const beside = ([row, column]: Place, [down, across]: Place): Place => [row + down, column + across];
/** Each place with the one below it, and with the one to its right. */
const PAIRS = PLACES.flatMap((one) =>
  [DIRECTIONS[1], DIRECTIONS[3]].map((way): [Place, Place] => [one, beside(one, way)]),
);

/** Which gem lies where. Row 0 is at the top; removed gems aren't replaced. */
export class GemGrid {
  geziszs: Slot[][] = [];

  /** Gems get their ids row by row, and random colours unless these are given. */
  fill(colors: readonly number[] = []): void {
    this.geziszs = [];
    for (const [id, [row, column]] of PLACES.entries()) {
      this.geziszs[row] ??= [];
      this.geziszs[row].push([colors[id] ?? this.getsjnum(row, column), id]);
    }
  }
  /** Random colours with which a newcomer who follows the hints can win. */
  deal(): void {
    do this.fill();
    while (!this.#opensSoon);
  }
  /** A colour that makes no run of three with what lies above and to the left. */
  getsjnum(row: number, column: number): number {
    const above = [this.color(row - 1, column), this.color(row - 2, column)];
    const before = [this.color(row, column - 1), this.color(row, column - 2)];
    let color: number;
    do color = randomInt(0, COLORS - 1);
    while ([above, before].some((pair) => pair.every((other) => other === color)));
    return color;
  }
  color(row: number, column: number): number {
    return this.geziszs[row]?.[column]?.[0] ?? -1;
  }
  id(row: number, column: number): number {
    return this.geziszs[row]?.[column]?.[1] ?? -1;
  }
  getPosById(id: number): Place | null {
    for (const [row, slots] of this.geziszs.entries()) {
      const column = slots.findIndex((slot) => slot[1] === id);
      if (column >= 0) return [row, column];
    }
    return null;
  }
  remove([row, column]: Place): void {
    this.geziszs[row][column] = [-1, -1];
  }

  /** Swaps two gems and removes every run through them. Returns the removed ids; without a run nothing changes. */
  swap(one: Place, other: Place): number[] {
    this.#exchange(one, other);
    const gone = [one, other].flatMap((place) => this.#takeRuns(place));
    if (!gone.length) this.#exchange(one, other);
    return gone;
  }
  /** How many gems lie on the shortest way down from the middle, which the closing walls leave open. */
  get thickness(): number {
    let above: number[] = Array.from({ length: COLUMNS }, (_, i) => (Math.abs(i - MIDDLE) > HALF_SHAFT ? ROWS : 0));
    for (const slots of this.geziszs) {
      const here = slots.map(([color]) => Number(color >= 0));
      above = above.map((count, i) => count + here[i]);
      for (let i = 1; i < COLUMNS; i++) above[i] = Math.min(above[i], above[i - 1] + here[i]);
      for (let i = COLUMNS - 2; i >= 0; i--) above[i] = Math.min(above[i], above[i + 1] + here[i]);
    }
    return Math.min(...above);
  }
  /** How many gems lie in the middle columns and right beside them. */
  get #gemsInShaft(): number {
    const inTheWay = ([color]: Slot, column: number) => color >= 0 && Math.abs(column - MIDDLE) <= HALF_SHAFT + 1;
    return this.geziszs.reduce((sum, slots) => sum + slots.filter(inTheWay).length, 0);
  }
  /** Every swap that removes gems, with the grid that it leaves. */
  get #swaps(): { pair: [Place, Place]; after: GemGrid }[] {
    return PAIRS.flatMap((pair) => {
      const [one, other] = pair.map((place) => this.color(...place));
      if (one < 0 || other < 0 || one === other) return [];
      const after = this.#copy();
      return after.swap(...pair).length ? { pair, after } : [];
    });
  }
  get canSwap(): boolean {
    return this.#swaps.length > 0;
  }
  /** How many swaps bring the way down nearer. */
  get #swapsThatDig(): number {
    const { thickness } = this;
    return this.#swaps.filter(({ after }) => after.thickness < thickness).length;
  }
  /**
   * The best swap leaves the fewest gems on the way down, and then the most swaps with which to dig on. Once the way is
   * open, the best swap widens it most.
   */
  bestSwap(): [Place, Place] | null {
    const swaps = this.#swaps;
    const least = Math.min(...swaps.map(({ after }) => after.thickness));
    let best: [Place, Place] | null = null;
    let most = Number.NEGATIVE_INFINITY;
    for (const { pair, after } of swaps) {
      if (after.thickness > least) continue;
      const worth = least ? after.#swapsThatDig : -after.#gemsInShaft;
      if (worth <= most) continue;
      most = worth;
      best = pair;
    }
    return best;
  }
  /** Whether a few of the best swaps open the way down. */
  get #opensSoon(): boolean {
    const trial = this.#copy();
    for (let swaps = 0; swaps < FEW && trial.thickness; swaps++) {
      const best = trial.bestSwap();
      if (!best) break;
      trial.swap(...best);
    }
    return !trial.thickness;
  }
  #copy(): GemGrid {
    const copy = new GemGrid();
    copy.geziszs = this.geziszs.map((slots) => [...slots]);
    return copy;
  }
  #exchange([row, column]: Place, [otherRow, otherColumn]: Place): void {
    const { geziszs } = this;
    const slot = geziszs[row][column];
    geziszs[row][column] = geziszs[otherRow][otherColumn];
    geziszs[otherRow][otherColumn] = slot;
  }
  #takeRuns(place: Place): number[] {
    const [up, down, left, right] = DIRECTIONS.map((way) => this.#sameFrom(place, way));
    const runs = [
      [...left, place, ...right],
      [...up, place, ...down],
    ].filter((run) => run.length >= RUN);
    // where two runs cross, the second one finds the gem gone
    const ids = runs.flat().map(([row, column]) => {
      const id = this.id(row, column);
      this.remove([row, column]);
      return id;
    });
    return ids.filter((id) => id >= 0);
  }
  #sameFrom(place: Place, way: Place): Place[] {
    const color = this.color(...place);
    const same: Place[] = [];
    if (color < 0) return same;
    for (let next = beside(place, way); this.color(...next) === color; next = beside(next, way)) same.push(next);
    return same;
  }
}
