import { Component } from '../../scene/Component.ts';
import { paintLater } from '../beforeDrawing.ts';
import { Painting } from '../Painting.ts';

/** A mask drawn into a canvas of the node's size: opaque pixels show, or hide when inverted. */
export abstract class PixelMask extends Component {
  /** Opaque pixels are holes. */
  inverted = false;

  protected painting: Painting | null = null;

  /** Draws the mask; (0, 0) is the node's upper left corner. */
  protected abstract draw(context: CanvasRenderingContext2D, width: number, height: number): void;

  override onEnable(): void {
    this.node.on('size-changed', this.redraw, this);
    this.redraw();
  }
  override onDisable(): void {
    this.node.off('size-changed', this.redraw, this);
    if (!this.enabled) this.#off();
  }
  override onDestroy(): void {
    this.#off();
    this.painting?.destroy();
    this.painting = null;
  }
  #off(): void {
    const sprite = this.painting?.sprite;
    if (this.node.view.mask === sprite) this.node.view.mask = null;
    sprite?.removeFromParent();
  }

  protected redraw(): void {
    paintLater(this);
  }
  /** @internal */
  paint(): void {
    const { x, y, width, height } = this.node.localBox;
    const [w, h] = [Math.max(1, Math.ceil(width)), Math.max(1, Math.ceil(height))];
    this.painting ??= new Painting();
    const { context, sprite } = this.painting;
    this.painting.resize(w, h);
    this.draw(context, w, h);
    this.painting.show();
    sprite.position.set(x, y + height);
    if (sprite.parent) return;
    this.node.view.addChild(sprite);
    this.node.view.setMask({ mask: sprite, inverse: this.inverted, channel: 'alpha' });
  }
}
