import type { TouchEvent } from '../input/TouchEvent.ts';
import { type Children, type NodeOptions, node } from '../scene/build.ts';
import { Component } from '../scene/Component.ts';
import type { Node } from '../scene/Node.ts';
import { type Callback, type Callbacks, callbackList, notify } from './events.ts';
import { greyOut } from './greyOut.ts';
import { press, release, withRestScale } from './pressScale.ts';

// a button inside another, or on a map, gets the press alone
const stop = (event: TouchEvent) => event.stop();

/** Calls its callbacks when a finger was pressed and released on its node. */
export class Button extends Component {
  static override copied = ['interactable', 'autoGrey'];

  click: Callback[] = [];
  /** Scale under the finger; false: none. */
  press: number | false = 0.94;
  /** For small buttons: distance from the edges at which a touch still counts, if nothing else is there. */
  touchReach = 0;
  /** Off: a tap that was meant for what lay there before presses it, too. */
  needsAim = true;
  #isPressed = false;
  #interactable = true;
  #autoGrey = false;

  /** A button that is off ignores touches, but nodes under it don't get them. */
  get interactable(): boolean {
    return this.#interactable;
  }
  set interactable(value: boolean) {
    if (value === this.#interactable) return;
    this.#interactable = value;
    if (!value) this.#letGo();
    this.#grey();
  }
  /** Shows the button grey while it is not interactable. */
  get autoGrey(): boolean {
    return this.#autoGrey;
  }
  set autoGrey(value: boolean) {
    if (value === this.#autoGrey) return;
    this.#autoGrey = value;
    if (this.node && !this.#interactable) greyOut(this.node, value);
  }

  override onLoad(): void {
    this.#grey();
  }
  override onEnable(): void {
    this.node.on('touch-start', this.#down, this);
    this.node.on('touch-move', stop, this);
    this.node.on('touch-end', this.#up, this);
    this.node.on('touch-cancel', this.#cancel, this);
  }
  override onDisable(): void {
    this.node.offTarget(this);
    this.#isPressed = false;
    release(this.node, true);
  }

  #down(event: TouchEvent): void {
    event.stop();
    if (!this.#interactable) return;
    this.#isPressed = true;
    if (this.press !== false) press(this.node, this.press);
  }
  #up(event: TouchEvent): void {
    event.stop();
    if (!this.#isPressed) return;
    this.#letGo();
    withRestScale(this.node, () => this.clicked());
  }
  protected clicked(): void {
    notify(this.click, this.node, 'click');
  }
  #cancel(event: TouchEvent): void {
    event.stop();
    this.#letGo();
  }
  #letGo(): void {
    this.#isPressed = false;
    if (this.node) release(this.node);
  }
  #grey(): void {
    if (this.#autoGrey && this.node) greyOut(this.node, !this.#interactable);
  }
}

export interface ButtonOptions extends NodeOptions {
  click?: Callbacks;
  press?: number | false;
  touchReach?: number;
  needsAim?: boolean;
  interactable?: boolean;
  autoGrey?: boolean;
}

export function button(name: string, options: ButtonOptions = {}, children: Children = []): Node {
  const {
    click,
    press = 0.94,
    touchReach = 0,
    needsAim = true,
    interactable = true,
    autoGrey = false,
    use = [],
    ...rest
  } = options;
  const part = new Button();
  const made = node(name, { ...rest, use: [...use, part] }, children);
  part.set({ click: callbackList(click), press, touchReach, needsAim, autoGrey, interactable });
  return made;
}
