import { Component, Label, type Node } from '#engine';
import { appear } from '#game/motion/appear';

/** Seconds without a new level after which the count begins anew. */
const STREAK_TIMEOUT = 0.7;

/** Counts levels that are bought in quick succession, below the button. */
export class LevelStreak extends Component {
  /** Hidden while the count shows. */
  hint!: Node;
  #levels = 0;

  add(levels: number): void {
    const { node, hint } = this;
    this.#levels += levels;
    node.get(Label).text = this.#levels > levels ? `连升${this.#levels}级！` : `等级+${levels}`;
    hint.opacity = 0;
    node.opacity = 255;
    appear(node, { from: 1.35, seconds: 0.12 })
      .delay(STREAK_TIMEOUT)
      .to(0.2, { opacity: 0 })
      .call(() => {
        this.#levels = 0;
        hint.opacity = 255;
      });
  }
}
