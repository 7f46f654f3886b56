import { app } from '../scene/app.ts';
import { type Children, node } from '../scene/build.ts';
import type { Node } from '../scene/Node.ts';
import { Label, label, type TextOptions } from '../view/Label.ts';
import { Button } from './Button.ts';
import { type Callback, type Callbacks, callbackList, notify } from './events.ts';

/** A text field, for which the host opens its own. */
export class EditBox extends Button {
  static override copied = [...Button.copied, 'text', 'placeholder'];

  /** Characters; 0 for any number. */
  maxLength = 0;
  label: Node | null = null;
  /** Called when the player has finished. Node events: "edit-began", "edit-changed", "edit-ended". */
  ended: Callback[] = [];
  #text = '';
  #placeholder = '';
  #open = false;

  get text(): string {
    return this.#text;
  }
  set text(text: string) {
    this.#text = this.maxLength > 0 ? [...text].slice(0, this.maxLength).join('') : text;
    this.#show();
  }
  get placeholder(): string {
    return this.#placeholder;
  }
  set placeholder(text: string) {
    this.#placeholder = text;
    this.#show();
  }

  override onLoad(): void {
    super.onLoad();
    this.#show();
  }
  override onDisable(): void {
    super.onDisable();
    if (this.#open) app.host.textInput?.close();
    this.#open = false;
  }

  protected override clicked(): void {
    super.clicked();
    const field = app.host.textInput;
    if (!field || this.#open) return;
    this.#open = true;
    notify([], this.node, 'edit-began');
    const take = (text: string) => {
      if (text === this.#text) return;
      this.text = text;
      notify([], this.node, 'edit-changed');
    };
    field.open(
      { text: this.#text, maxLength: this.maxLength, multiline: false },
      {
        changed: (text) => void (this.#open && take(text)),
        ended: (text) => {
          if (!this.#open) return;
          this.#open = false;
          take(text);
          notify(this.ended, this.node, 'edit-ended');
        },
      },
    );
  }
  #show(): void {
    const part = this.label?.tryGet(Label);
    if (!part) return;
    part.text = this.#text || this.#placeholder;
    this.label!.opacity = this.#text ? 255 : 130;
  }
}

export interface EditBoxOptions extends TextOptions {
  text?: string;
  placeholder?: string;
  maxLength?: number;
  ended?: Callbacks;
}

/** The text begins at the left edge of the node's box; the children lie under it. */
export function editBox(name: string, options: EditBoxOptions, children: Children = []): Node {
  const { text = '', placeholder = '', maxLength = 0, ended, use = [], ...rest } = options;
  const { x, y, w = 0, h = 0, z, active, anchor, ...style } = rest;
  const part = new EditBox();
  const line = label('text', '', { x: 16 - w / 2, align: 'left', shrink: w - 32, color: 0x6b3f1d, ...style });
  part.set({ press: false, label: line, maxLength, ended: callbackList(ended) });
  const made = node(name, { x, y, w, h, z, active, anchor, use: [...use, part] }, [...children, line]);
  part.set({ placeholder, text });
  return made;
}
