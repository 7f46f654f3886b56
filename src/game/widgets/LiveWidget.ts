import { Component } from '#engine';
import { EventCenter } from '../events/EventCenter.ts';

type Hears = Record<string, (payload?: any) => void>;

/** Part of a screen that keeps itself up to date: it hears the game's events as long as it lives. */
export abstract class LiveWidget extends Component {
  #heard: [string, Hears[string]][] = [];

  /** Event names and what they redraw. */
  protected abstract hears(): Hears;

  override onLoad(): void {
    this.#heard = Object.entries(this.hears());
    for (const [event, redraw] of this.#heard) EventCenter.regisEvent(event, redraw, this);
  }
  override onDestroy(): void {
    for (const [event, redraw] of this.#heard) EventCenter.removeEvent(event, redraw, this);
  }
}
