import { Graphics } from 'pixi.js';
import { type Children, type NodeOptions, node } from '../../scene/build.ts';
import { Component } from '../../scene/Component.ts';
import type { Node } from '../../scene/Node.ts';

/** Masks the node and everything below it with its rectangle. */
export class RectMask extends Component {
  /** Masked parts take no touches. */
  readonly clips = true;
  #shape: Graphics | null = null;

  override onEnable(): void {
    this.#shape ??= new Graphics();
    this.node.view.addChild(this.#shape);
    this.node.view.mask = this.#shape;
    this.node.on('size-changed', this.#draw, this);
    this.#draw();
  }
  override onDisable(): void {
    this.node.off('size-changed', this.#draw, this);
    if (this.enabled && this.node.isValid) return;
    this.node.view.mask = null;
    this.#shape?.removeFromParent();
  }
  override onDestroy(): void {
    this.node.view.mask = null;
    this.#shape?.destroy();
    this.#shape = null;
  }
  #draw(): void {
    const { x, y, width, height } = this.node.localBox;
    // a mask without any area would show everything
    this.#shape?.clear().rect(x, y, Math.max(0.01, width), Math.max(0.01, height)).fill(0xffffff);
  }
}

/** A node that shows its children only inside its rectangle. */
export const mask = (name: string, options: NodeOptions = {}, children: Children = []): Node =>
  node(name, { ...options, use: [new RectMask(), ...(options.use ?? [])] }, children);
