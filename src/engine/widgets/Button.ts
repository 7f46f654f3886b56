import type { TouchEvent } from '../input/TouchEvent.ts';
import { type Children, type NodeOptions, node } from '../scene/build.ts';
import { Component } from '../scene/Component.ts';
import type { Node } from '../scene/Node.ts';
import { type Answer, type Answers, answerList, tell } from './events.ts';
import { greyOut } from './greyOut.ts';
import { atRest, press, release } from './pressLook.ts';

// a button inside another, or on a map, is pressed alone
const stop = (event: TouchEvent) => event.stop();

/** Tells a press and release of the player's finger on its node. */
export class Button extends Component {
  static override copied = ['interactable', 'autoGrey'];

  click: Answer[] = [];
  /** Size under the finger; false for none. */
  press: number | false = 0.94;
  /** So far beside its edges it is still meant, where nothing else is: for buttons smaller than a fingertip. */
  touchReach = 0;
  /** Two fingers are two presses. */
  #fingers = new Set<number>();
  #interactable = true;
  #autoGrey = false;

  /** Off, it still takes the touch, so nothing under it hears it. */
  get interactable(): boolean {
    return this.#interactable;
  }
  set interactable(value: boolean) {
    if (value === this.#interactable) return;
    this.#interactable = value;
    if (!value) this.#letGo();
    this.#grey();
  }
  /** Grey pictures while it is not interactable. */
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
    this.#fingers.clear();
    release(this.node, true);
  }

  #down(event: TouchEvent): void {
    event.stop();
    if (!this.#interactable) return;
    this.#fingers.add(event.id);
    if (this.press !== false) press(this.node, this.press);
  }
  #up(event: TouchEvent): void {
    event.stop();
    if (!this.#fingers.delete(event.id)) return;
    if (!this.#fingers.size) release(this.node);
    atRest(this.node, () => this.clicked());
  }
  protected clicked(): void {
    tell(this.click, this.node, 'click');
  }
  #cancel(event: TouchEvent): void {
    event.stop();
    if (this.#fingers.delete(event.id) && !this.#fingers.size) release(this.node);
  }
  #letGo(): void {
    this.#fingers.clear();
    if (this.node) release(this.node);
  }
  #grey(): void {
    if (this.#autoGrey && this.node) greyOut(this.node, !this.#interactable);
  }
}

export interface ButtonOptions extends NodeOptions {
  click?: Answers;
  press?: number | false;
  touchReach?: number;
  interactable?: boolean;
  autoGrey?: boolean;
}

export function button(name: string, options: ButtonOptions = {}, children: Children = []): Node {
  const { click, press = 0.94, touchReach = 0, interactable = true, autoGrey = false, use = [], ...rest } = options;
  const part = new Button();
  const made = node(name, { ...rest, use: [...use, part] }, children);
  part.set({ click: answerList(click), press, touchReach, autoGrey, interactable });
  return made;
}
