import { type Children, type NodeOptions, node } from '../scene/build.ts';
import type { Node } from '../scene/Node.ts';
import { Button } from './Button.ts';
import { type Callback, type Callbacks, callbackList, notify } from './events.ts';
import { ToggleGroup } from './ToggleGroup.ts';

/** A check box, or in a group a radio button. */
export class Toggle extends Button {
  static override copied = [...Button.copied, 'checked'];
  /** Two of them may make up one switch, and a quick tap switches it back. */
  override needsAim = false;

  /** Shown while checked. */
  mark: Node | null = null;
  /** Shown while not checked. */
  plain: Node | null = null;
  /** Called when the player has changed it, with the node event "toggle"; in a group only for the checked one. */
  changed: Callback[] = [];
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
      const group = above.tryGet(ToggleGroup);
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
    notify(this.changed, this.node, 'toggle');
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
  changed?: Callbacks;
  press?: number | false;
}

/** `mark` and `plain` are added above the other children, unless they have a parent. */
export function toggle(name: string, options: ToggleOptions, children: Children = []): Node {
  const { checked = false, mark = null, plain = null, changed, press = 0.94, use = [], ...rest } = options;
  const part = new Toggle();
  part.set({ mark, plain, changed: callbackList(changed), press });
  const made = node(name, { ...rest, use: [...use, part] }, children);
  for (const sign of [plain, mark]) if (sign && !sign.parent) made.addChild(sign);
  part.checked = checked;
  return made;
}
