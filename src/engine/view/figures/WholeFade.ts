import { AlphaFilter, type Container, RendererType, Sprite, Texture } from 'pixi.js';
import { app } from '../../scene/app.ts';
import type { Node } from '../../scene/Node.ts';

const REACH = 4000;

/**
 * Lets a picture of many layers fade as one: drawn one by one with half their strength, clothes would show what is under
 * them.
 */
export class WholeFade {
  #filter: AlphaFilter | null = null;
  /** Does the filter's work in the canvas renderer, which has none. */
  #veil: Sprite | null = null;

  /** Returns whether it has to be asked again before the next drawing. */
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
      this.#veil?.destroy();
      this.#filter?.destroy();
      this.#veil = this.#filter = null;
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
    if (!this.#veil) {
      this.#veil = new Sprite(Texture.WHITE);
      this.#veil.anchor.set(0.5);
      this.#veil.setSize(REACH, REACH);
      layers.addChild(this.#veil);
      layers.setMask({ mask: this.#veil, channel: 'alpha' });
    }
    this.#veil.alpha = strength;
  }
}
