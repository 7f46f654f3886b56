import { Component } from '../scene/Component.ts';
import type { Toggle } from './Toggle.ts';

/** One of the toggles below its node is ticked at a time. */
export class ToggleGroup extends Component {
  get toggles(): Toggle[] {
    return this.node.getAllBelow<Toggle>('Toggle').filter((toggle) => toggle.group === this);
  }
}
