import { Sprite as PixiSprite, Rectangle } from 'pixi.js';
import { app } from '../scene/app.ts';
import { Component } from '../scene/Component.ts';
import type { Node } from '../scene/Node.ts';

/** A picture of a node at this moment, which stays when the node is destroyed. */
export class Snapshot extends Component {
  readonly #view: PixiSprite;

  constructor(shown: Node) {
    super();
    const corner = shown.toLocal({ x: 0, y: 0 });
    const screen = new Rectangle(corner.x, corner.y, app.visibleWidth, app.visibleHeight);
    this.#view = new PixiSprite(app.renderer!.generateTexture({ target: shown.view, frame: screen, resolution: 1 }));
    this.#view.position.copyFrom(screen);
  }
  override onLoad(): void {
    this.node.view.addChild(this.#view);
  }
  override onDestroy(): void {
    this.#view.destroy({ texture: true, textureSource: true });
  }
}
