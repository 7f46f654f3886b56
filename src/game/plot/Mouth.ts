import type { Component, Skeleton } from '#engine';

/** Moves the mouth of a speaking figure, and pauses with its scene. */
export class Mouth {
  #talking: Skeleton | null = null;

  constructor(private readonly scene: Component) {}

  talk(figure: Skeleton): void {
    this.stop();
    if (!figure.node.active) return;
    this.#talking = figure;
    this.scene.every(0.5, this.#open);
  }
  stop(): void {
    this.scene.endTimer(this.#open);
    this.#talking = null;
  }
  #open = (): void => {
    const figure = this.#talking;
    if (!figure?.isValid) return this.stop();
    figure.setSlot('zui', 1);
    this.scene.after(0.25, () => figure.isValid && figure.setSlot('zui', 0));
  };
}
