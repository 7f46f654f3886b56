import { Component, type Label, type Node, tween } from '#engine';

/** A bar that shows how many steps are done or left. */
export class StepBar extends Component {
  /** The visible part of the bar. */
  loading!: Node;
  length = 0;
  steps = 1;
  grows = false;
  /** How many are done. */
  loadnum: Label | null = null;

  override onLoad(): void {
    this.loading.width = this.#width(0);
    this.#count(0);
  }
  #width(done: number): number {
    return ((this.grows ? done : this.steps - done) * this.length) / this.steps;
  }
  #count(done: number): void {
    if (this.loadnum) this.loadnum.text = `${done}/${this.steps}`;
  }
  show(done: number): void {
    this.#count(done);
    tween(this.loading)
      .to(1, { width: this.#width(done) }, 'quadOut')
      .start();
  }
}
