import { Component, Label } from '#engine';
import { EventCenter } from '../events/EventCenter.ts';

/** Shows the value of an event. */
export class Eventlabel extends Component {
  evemtname = '';

  override onLoad(): void {
    EventCenter.regisEvent(this.evemtname, this.setlabel, this);
  }
  override onDestroy(): void {
    EventCenter.removeEvent(this.evemtname, this.setlabel, this);
  }
  setlabel(value: unknown): void {
    const label = this.node.tryGet(Label);
    if (label) label.text = String(value);
  }
}
