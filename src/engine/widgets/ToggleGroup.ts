import { Component } from '../scene/Component.ts';
import type { Toggle } from './Toggle.ts';

/** Keeps one of the toggles below its node checked. */
export class ToggleGroup extends Component {
  get toggles(): Toggle[] {
    return this.node.getAllBelow<Toggle>('Toggle').filter((toggle) => toggle.group === this);
  }
}
