import { assets, type Label, type Node, type Skeleton } from '#engine';
import { type Board, RunnerLevel } from './RunnerLevel.ts';

/** Add, subtract, multiply, divide; `written` if the board doesn't show the plain number. */
export type Sum = readonly [operator: 'jia' | 'jian' | 'cheng' | 'chu', value: number, written?: string];
const SIGNS = { jia: '+', jian: '-', cheng: '×', chu: '÷' };

export function chuLiShuJu(score: number, [operator, value]: Sum): number {
  if (operator === 'jia') return score + value;
  if (operator === 'jian') return score - value;
  return operator === 'cheng' ? score * value : score / value;
}
/** Boards with two sums each, numbered like their pictures. */
export const sumBoards = (sums: readonly Sum[]): Board[] => {
  const halves = sums.map(([operator, value, written = value], i) => ({
    picture: i + 1,
    word: `${SIGNS[operator]}${written}`,
  }));
  return Array.from({ length: sums.length / 2 }, (_, turn) => [halves[2 * turn], halves[2 * turn + 1]]);
};

/** A runner level whose boards calculate with the score. The heroine's looks depend on it. */
export abstract class SumLevel extends RunnerLevel {
  abstract sums: readonly Sum[];
  /** Number of the figure that belongs to a score: "spine/look1" and on. */
  protected abstract lookOf(score: number): number;
  protected lowest = 0;

  mainBg!: Node;
  spine_girl!: Skeleton;
  scoreLabel!: Label;
  look = 1;
  #score = 0;

  override onLoad(): void {
    super.onLoad();
    void assets.preload(`${this.bundleName}/spine/`);
  }
  /** Sets the first score, without a change of looks. */
  protected begin(score: number): void {
    this.#score = score;
    this.look = this.lookOf(score);
    this.showScore();
  }
  protected showScore(): void {
    this.scoreLabel.text = `${this.#score}`;
  }
  get gongJin_num(): number {
    return this.#score;
  }
  set gongJin_num(score: number) {
    this.#score = Math.max(this.lowest, score);
    this.showScore();
    const before = this.look;
    this.look = this.lookOf(this.#score);
    if (this.look !== before) this.stage.run(() => this.becomes(before));
  }
  protected async becomes(_before: number): Promise<void> {
    await this.updateGirlSheng();
    this.wearLook();
  }
  wearLook(figure = this.spine_girl): void {
    figure.figure = `${this.bundleName}/spine/look${this.look}`;
  }

  protected override async choose(name: string): Promise<void> {
    await this.stage.wait(0);
    this.gongJin_num = chuLiShuJu(this.gongJin_num, this.sums[Number(name.slice('girl'.length)) - 1]);
    this.scores(this.gongJin_num);
    await this.stage.wait(this.pause());
  }
  /** Seconds between a board's sum and the next turn. */
  protected pause(): number {
    return 1.2;
  }
}
