import { type Children, type NodeOptions, node } from '../scene/build.ts';
import { Component } from '../scene/Component.ts';
import { clamp } from '../scene/clamp.ts';
import type { Node } from '../scene/Node.ts';

/** Sets a bar's width to a share of its full length. Its left end stays. */
export class ProgressBar extends Component {
  static override copied = ['progress'];

  bar: Node | null = null;
  /** Width of the full bar. */
  length = 0;
  #progress = 0;

  get progress(): number {
    return this.#progress;
  }
  set progress(value: number) {
    this.#progress = clamp(value || 0, 0, 1);
    this.#draw();
  }
  override onLoad(): void {
    this.#draw();
  }
  #draw(): void {
    const { bar } = this;
    if (!bar) return;
    const width = this.length * this.#progress;
    bar.x += (width - bar.width) * bar.anchorX * bar.scaleX;
    bar.width = width;
  }
}

export interface ProgressBarOptions extends NodeOptions {
  progress?: number;
  /** The bar at its full length. */
  bar: Node;
  length?: number;
}
export function progressBar(name: string, options: ProgressBarOptions, children: Children = []): Node {
  const { progress = 0, bar, length = bar.width, use = [], ...rest } = options;
  const part = new ProgressBar();
  const made = node(name, { ...rest, use: [...use, part] }, children);
  if (!bar.parent) made.addChild(bar);
  part.set({ length, bar, progress });
  return made;
}
