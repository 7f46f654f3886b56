import { Label } from '#engine';
import { LiveWidget } from '#game/widgets/LiveWidget';
import { TOOLS, type ToolName } from './tools.ts';

/** On a label: how many of a tool the player has. */
export abstract class ToolCount extends LiveWidget {
  protected abstract readonly tool: ToolName;

  override onLoad(): void {
    super.onLoad();
    this.#show();
  }
  protected listeners() {
    return { [TOOLS[this.tool].event]: () => this.#show() };
  }
  #show(): void {
    this.node.get(Label).text = `${TOOLS[this.tool].count()}`;
  }
}
