import { Component } from '#engine';
import { EventCenter } from '../events/EventCenter.ts';

type Listeners = Record<string, (payload?: any) => void>;

/** Part of a screen that keeps itself up to date by listening to events of the game. */
export abstract class LiveWidget extends Component {
  #registered: [string, Listeners[string]][] = [];

  /** Event names and what they redraw. */
  protected abstract listeners(): Listeners;

  override onLoad(): void {
    this.#registered = Object.entries(this.listeners());
    for (const [event, redraw] of this.#registered) EventCenter.regisEvent(event, redraw, this);
  }
  override onDestroy(): void {
    for (const [event, redraw] of this.#registered) EventCenter.removeEvent(event, redraw, this);
  }
}
