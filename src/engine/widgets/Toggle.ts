import { type Children, type NodeOptions, node } from '../scene/build.ts';
import type { Node } from '../scene/Node.ts';
import { Button } from './Button.ts';
import { type Answer, type Answers, answerList, tell } from './events.ts';
import { ToggleGroup } from './ToggleGroup.ts';

/** A button that stays ticked. In a group the player ticks another one instead of unticking it. */
export class Toggle extends Button {
  static override copied = [...Button.copied, 'checked'];

  /** Shows while it is ticked. */
  mark: Node | null = null;
  /** Shows while it is not. */
  plain: Node | null = null;
  /** Told, with the node event "toggle", when the player's hand changed it; in a group only the ticked one tells. */
  changed: Answer[] = [];
  #checked = false;

  get checked(): boolean {
    return this.#checked;
  }
  set checked(value: boolean) {
    this.#checked = value;
    this.#show();
    if (!value || !this.node) return;
    for (const other of this.group?.toggles ?? []) if (other !== this && other.checked) other.checked = false;
  }
  get group(): ToggleGroup | null {
    for (let above = this.node?.parent; above; above = above.parent) {
      const group = above.get(ToggleGroup);
      if (group) return group;
    }
    return null;
  }

  override onLoad(): void {
    super.onLoad();
    this.#show();
  }
  protected override clicked(): void {
    super.clicked();
    if (this.group && this.checked) return;
    this.checked = !this.checked;
    tell(this.changed, this.node, 'toggle');
  }
  #show(): void {
    if (this.mark) this.mark.active = this.#checked;
    if (this.plain) this.plain.active = !this.#checked;
  }
}

export interface ToggleOptions extends NodeOptions {
  checked?: boolean;
  mark?: Node;
  plain?: Node;
  changed?: Answers;
  press?: number | false;
}

/** The marks are added over the other children unless they already stand among them. */
export function toggle(name: string, options: ToggleOptions, children: Children = []): Node {
  const { checked = false, mark = null, plain = null, changed, press = 0.94, use = [], ...rest } = options;
  const part = new Toggle();
  part.set({ mark, plain, changed: answerList(changed), press });
  const made = node(name, { ...rest, use: [...use, part] }, children);
  for (const sign of [plain, mark]) if (sign && !sign.parent) made.addChild(sign);
  part.checked = checked;
  return made;
}
