import { Component, type Node } from '#engine';

/** A thing that looks different at its place. */
export class RestingItem extends Component {
  /** Seen at its place until the thing is lifted. */
  rest!: Node;
  /** Seen in the player's hand. */
  look!: Node;

  lift(held: boolean): void {
    this.look.active = held;
    this.rest.active = !held;
  }
}
