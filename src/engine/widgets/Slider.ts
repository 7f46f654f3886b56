import { input } from '../input/Input.ts';
import type { Follower } from '../input/Touch.ts';
import type { Finger, TouchEvent } from '../input/TouchEvent.ts';
import { type Children, type NodeOptions, node } from '../scene/build.ts';
import { Component } from '../scene/Component.ts';
import { clamp } from '../scene/clamp.ts';
import type { Node } from '../scene/Node.ts';
import { type Callback, type Callbacks, callbackList, notify } from './events.ts';

/** A knob on a line as long as the node, with a value from 0 to 1. A touch anywhere moves it. */
export class Slider extends Component implements Follower {
  static override copied = ['value'];

  knob: Node | null = null;
  /** Called at every move of the finger, with the node event "slide". */
  changed: Callback[] = [];
  #value = 0;

  get value(): number {
    return this.#value;
  }
  set value(value: number) {
    this.#value = clamp(value || 0, 0, 1);
    this.#place();
  }

  override onLoad(): void {
    this.#place();
  }
  override onEnable(): void {
    this.node.on('touch-start', this.#down, this);
    this.node.on('size-changed', this.#place, this);
  }
  override onDisable(): void {
    this.node.offTarget(this);
  }

  #down(event: TouchEvent): void {
    event.stop();
    // a list around it must not scroll
    input.follow(event, this);
    input.takeOver(event, this);
    this.fingerMoved(event);
  }
  fingerMoved(finger: Finger): void {
    if (!this.running) return;
    const { x, width } = this.node.localBox;
    this.value = (this.node.toLocal(finger.location).x - x) / (width || 1);
    notify(this.changed, this.node, 'slide');
  }
  fingerLeft(): void {}

  #place(): void {
    if (this.knob && this.node) this.knob.x = this.node.localBox.x + this.#value * this.node.width;
  }
}

export interface SliderOptions extends NodeOptions {
  value?: number;
  changed?: Callbacks;
  knob: Node;
}
export function slider(name: string, options: SliderOptions, children: Children = []): Node {
  const { value = 0, changed, knob, use = [], ...rest } = options;
  const part = new Slider();
  part.set({ knob, changed: callbackList(changed) });
  const made = node(name, { ...rest, use: [...use, part] }, children);
  if (!knob.parent) made.addChild(knob);
  part.value = value;
  return made;
}
