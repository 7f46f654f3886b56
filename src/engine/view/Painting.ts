import { CanvasSource, Sprite, Texture } from 'pixi.js';
import { makeCanvas } from '../assets/canvas.ts';

/** A canvas that code paints, and the sprite that shows it. */
export class Painting {
  readonly context: CanvasRenderingContext2D;
  readonly sprite: Sprite;
  readonly #source: CanvasSource;

  constructor() {
    const { canvas, context } = makeCanvas(1, 1);
    this.context = context;
    this.#source = new CanvasSource({ resource: canvas });
    this.sprite = new Sprite(new Texture({ source: this.#source, dynamic: true })); // the canvas may grow
    this.sprite.scale.y = -1; // in canvases y points down
  }

  get resolution(): number {
    return this.#source.resolution;
  }
  /** Sets the size in the node's units, with `resolution` pixels for each. That clears the canvas. */
  resize(width: number, height: number, resolution = 1): void {
    const { canvas } = this.context;
    const [w, h] = [Math.round(width * resolution), Math.round(height * resolution)];
    // the canvas first: the renderer reads its size in the next call
    if (canvas.width !== w || canvas.height !== h) Object.assign(canvas, { width: w, height: h });
    this.#source.resize(width, height, resolution);
    this.sprite.texture.update(); // needed if only the resolution has changed
  }
  /** Uploads what was painted. */
  show(): void {
    this.#source.update();
    // the canvas renderer caches tinted textures, and doesn't notice new pixels
    Object.assign(this.sprite.texture, { tintCache: null });
  }
  destroy(): void {
    const { canvas } = this.context;
    this.sprite.destroy({ texture: true, textureSource: true });
    canvas.width = canvas.height = 1; // some phones don't free the memory of a canvas before
  }
}
