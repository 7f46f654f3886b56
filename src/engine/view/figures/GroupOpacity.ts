import { AlphaFilter, type Container, RendererType, Sprite, Texture } from 'pixi.js';
import { app } from '../../scene/app.ts';
import type { Node } from '../../scene/Node.ts';

const MASK_SIZE = 4000;

/** Fades a figure as a whole. If each of its pictures faded, the skin would show through the clothes. */
export class GroupOpacity {
  #filter: AlphaFilter | null = null;
  /** For the canvas renderer, which has no filters. */
  #mask: Sprite | null = null;

  /** Runs before the figure is drawn. True: it must run before the next drawing, too. */
  update(node: Node, layers: Container): boolean {
    let strength = 1;
    for (let one: Node | null = node; one; one = one.parent) strength *= one.opacity / 255;
    const fading = strength > 0.01 && strength < 0.995;
    if (fading) {
      if (app.renderer?.type === RendererType.CANVAS) this.#cover(layers, strength);
      else this.#dim(layers, strength);
      layers.alpha = 1 / strength;
    } else if (layers.alpha !== 1) {
      layers.alpha = 1;
      layers.filters = [];
      layers.mask = null;
      this.#mask?.destroy();
      this.#filter?.destroy();
      this.#mask = this.#filter = null;
    }
    return fading;
  }

  #dim(layers: Container, strength: number): void {
    if (!this.#filter) {
      this.#filter = new AlphaFilter({ alpha: strength, resolution: 'inherit', antialias: 'inherit' });
      layers.filters = [this.#filter];
    }
    this.#filter.alpha = strength;
  }
  #cover(layers: Container, strength: number): void {
    if (!this.#mask) {
      this.#mask = new Sprite(Texture.WHITE);
      this.#mask.anchor.set(0.5);
      this.#mask.setSize(MASK_SIZE, MASK_SIZE);
      layers.addChild(this.#mask);
      layers.setMask({ mask: this.#mask, channel: 'alpha' });
    }
    this.#mask.alpha = strength;
  }
}
