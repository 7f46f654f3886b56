import type { Component, Skeleton } from '#engine';

/** Moves the mouth of a speaking figure, and pauses with its scene. */
export class Mouth {
  #talking: Skeleton | null = null;

  constructor(private readonly scene: Component) {}

  talk(figure: Skeleton): void {
    this.stop();
    if (!figure.node.active) return;
    this.#talking = figure;
    this.scene.schedule(this.#open, 0.5);
  }
  stop(): void {
    this.scene.unschedule(this.#open);
    this.#talking = null;
  }
  #open = (): void => {
    const figure = this.#talking;
    if (!figure?.isValid) return this.stop();
    figure.setSlot('zui', 1);
    this.scene.scheduleOnce(() => figure.isValid && figure.setSlot('zui', 0), 0.25);
  };
}
