import { CanvasSource, Sprite, Texture } from 'pixi.js';
import { makeCanvas } from '../../assets/images.ts';
import { Component } from '../../scene/Component.ts';
import { paintLater } from '../beforeDrawing.ts';

/** A mask whose shape is drawn into a canvas as large as the node: opaque shows, or hides when inverted. */
export abstract class PixelMask extends Component {
  /** Opaque parts of the shape are holes. */
  inverted = false;

  #source: CanvasSource | null = null;
  #view: Sprite | null = null;

  /** Brings the canvas up to date; the node's upper left corner is its (0, 0). */
  protected abstract draw(context: CanvasRenderingContext2D, width: number, height: number, resized: boolean): void;

  protected get canvas(): CanvasRenderingContext2D | null {
    return (this.#source?.context2D as CanvasRenderingContext2D) ?? null;
  }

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
    this.#view?.destroy({ texture: true, textureSource: true });
    this.#view = null;
    this.#source = null;
  }
  #off(): void {
    if (this.node.view.mask === this.#view) this.node.view.mask = null;
    this.#view?.removeFromParent();
  }

  protected redraw(): void {
    paintLater(this);
  }
  /** @internal */
  paint(): void {
    const { x, y, width, height } = this.node.localBox;
    const [w, h] = [Math.max(1, Math.ceil(width)), Math.max(1, Math.ceil(height))];
    let resized = false;
    if (!this.#source) {
      this.#source = new CanvasSource({ resource: makeCanvas(w, h).canvas });
      this.#view = new Sprite(new Texture({ source: this.#source }));
      resized = true;
    } else if (this.#source.pixelWidth !== w || this.#source.pixelHeight !== h) {
      this.#source.resize(w, h, 1);
      resized = true;
    }
    this.draw(this.#source.context2D as CanvasRenderingContext2D, w, h, resized);
    this.#source.update();
    const view = this.#view!;
    view.position.set(x, y + height);
    view.scale.set(1, -1);
    if (view.parent) return;
    this.node.view.addChild(view);
    this.node.view.setMask({ mask: view, inverse: this.inverted, channel: 'alpha' });
  }
}
