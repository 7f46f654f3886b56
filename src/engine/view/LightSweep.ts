import type { TextureSource } from 'pixi.js';
import { assets } from '../assets/assets.ts';
import { makeCanvas } from '../assets/canvas.ts';
import { loadImage } from '../assets/images.ts';
import type { PictureFrame } from '../assets/manifest.ts';
import { Component } from '../scene/Component.ts';
import { paintLater } from './beforeDrawing.ts';
import { drawPicture } from './drawPicture.ts';
import { Painting } from './Painting.ts';
import { Sprite } from './Sprite.ts';

/** Width of the band, as a share of the picture's. */
const BAND_WIDTH = 0.28;
const SLANT = 0.35;
/** Pixels per unit: a soft light needs few, and all are uploaded each frame. */
const SHARPNESS = 0.5;

/**
 * A band of light that moves over its node's sprite: `progress` is 0 before the left edge and 1 behind the right one.
 */
export class LightSweep extends Component {
  static override copied = ['progress'];

  #progress = 0;
  #painting: Painting | null = null;
  #shape: { frame: PictureFrame; width: number; height: number; canvas: CanvasImageSource } | null = null;

  get progress(): number {
    return this.#progress;
  }
  set progress(value: number) {
    if (value === this.#progress) return;
    this.#progress = value;
    if (this.state.on) paintLater(this);
  }

  override onEnable(): void {
    paintLater(this);
  }
  override onDisable(): void {
    if (this.#painting) this.#painting.sprite.visible = false;
  }
  override onDestroy(): void {
    this.#painting?.destroy();
    this.#painting = this.#shape = null;
  }

  /** The sprite as drawn, cached until it changes. */
  #cut(frame: PictureFrame, source: TextureSource, width: number, height: number): CanvasImageSource {
    const old = this.#shape;
    if (old?.frame === frame && old.width === width && old.height === height) return old.canvas;
    const { canvas, context } = makeCanvas(width, height);
    drawPicture(context, source, frame, width, height);
    this.#shape = { frame, width, height, canvas: canvas as CanvasImageSource };
    return this.#shape.canvas;
  }

  /** @internal */
  paint(): void {
    const progress = this.#progress;
    const frame = this.node.tryGet(Sprite)?.frame;
    const texture = frame && assets.texture(frame);
    const { x, y, width, height } = this.node.localBox;
    const seen = progress > 0 && progress < 1 && !!texture && width >= 1 && height >= 1;
    if (this.#painting) this.#painting.sprite.visible = seen;
    if (frame && !texture) {
      void loadImage(frame.image);
      paintLater(this);
    }
    if (!seen) return;
    if (!this.#painting) {
      this.#painting = new Painting();
      const { sprite } = this.#painting;
      sprite.zIndex = -0.5; // over the sprite, under the children
      sprite.blendMode = 'add';
      this.node.view.addChild(sprite);
    }
    this.#painting.resize(Math.ceil(width), Math.ceil(height), SHARPNESS);
    const { context } = this.#painting;
    context.setTransform(SHARPNESS, 0, 0, SHARPNESS, 0, 0);
    context.globalCompositeOperation = 'source-over';
    context.clearRect(0, 0, width + 1, height + 1);
    const band = width * BAND_WIDTH;
    const lean = height * SLANT;
    const middle = -band - lean + progress * (width + 2 * (band + lean));
    const light = context.createLinearGradient(middle - band / 2, 0, middle + band / 2, 0);
    for (const [at, alpha] of [
      [0, 0],
      [0.35, 0.5],
      [0.5, 0.65],
      [0.65, 0.5],
      [1, 0],
    ])
      light.addColorStop(at, `rgba(255,255,255,${alpha})`);
    context.save();
    context.transform(1, 0, -SLANT * 2, 1, lean, 0);
    context.fillStyle = light;
    context.fillRect(middle - band / 2, 0, band, height);
    context.restore();
    context.globalCompositeOperation = 'destination-in';
    context.drawImage(this.#cut(frame, texture.source, width, height), 0, 0);
    this.#painting.show();
    this.#painting.sprite.position.set(x, y + height);
  }
}
