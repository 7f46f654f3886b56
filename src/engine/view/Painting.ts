import { CanvasSource, Sprite, Texture } from 'pixi.js';
import { makeCanvas } from '../assets/canvas.ts';

/** A picture that code paints, and paints anew: its canvas, and the sprite that shows it. */
export class Painting {
  readonly context: CanvasRenderingContext2D;
  readonly sprite: Sprite;
  readonly #source: CanvasSource;

  constructor() {
    const { canvas, context } = makeCanvas(1, 1);
    this.context = context;
    this.#source = new CanvasSource({ resource: canvas });
    this.sprite = new Sprite(new Texture({ source: this.#source, dynamic: true })); // it may grow
    this.sprite.scale.y = -1; // in canvases y points down
  }

  get resolution(): number {
    return this.#source.resolution;
  }
  /** In the node's units, with so many pixels for each of them. A canvas of another size is empty. */
  resize(width: number, height: number, resolution = 1): void {
    const { canvas } = this.context;
    const [w, h] = [Math.round(width * resolution), Math.round(height * resolution)];
    // the canvas first: the renderer reads it within the next call
    if (canvas.width !== w || canvas.height !== h) Object.assign(canvas, { width: w, height: h });
    this.#source.resize(width, height, resolution);
    this.sprite.texture.update(); // where only the resolution changes, nobody else tells it
  }
  /** What has been painted shows from now on. */
  show(): void {
    this.#source.update();
    // without WebGL the renderer keeps a copy of what is lit in a colour, and never asks whether it still holds
    Object.assign(this.sprite.texture, { tintCache: null });
  }
  destroy(): void {
    const { canvas } = this.context;
    this.sprite.destroy({ texture: true, textureSource: true });
    canvas.width = canvas.height = 1; // some phones keep the memory of canvases that are merely forgotten
  }
}
