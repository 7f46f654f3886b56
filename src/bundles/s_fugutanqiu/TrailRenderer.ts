import { Component, type Node, node, type Point, sprite } from '#engine';

interface TrailPoint extends Point {
  age: number;
}

/** A fading line behind its node. */
export class TrailRenderer extends Component {
  picture = 'communal2/texture/white';
  width = 5;
  /** Thins out towards its end. */
  tapering = false;
  seconds = 1;
  step = 10;
  color = 0xffffff;
  #points: TrailPoint[] = [];
  #line: Node | null = null;

  override onDisable(): void {
    this.#line?.destroy();
    this.#line = null;
    this.#points = [];
  }
  override lateUpdate(dt: number): void {
    for (const point of this.#points) point.age += dt;
    this.#points = this.#points.filter(({ age }) => age < this.seconds);
    const { x, y } = this.node;
    const last = this.#points.at(-1);
    if (!last || Math.hypot(x - last.x, y - last.y) > this.step) this.#points.push({ x, y, age: 0 });
    this.#draw();
  }
  #draw(): void {
    this.#line ??= this.node.parent!.addChild(node('trail', { z: -1 }));
    const line = this.#line;
    const ends = [...this.#points, { ...this.node.position, age: 0 }];
    const pieces = ends.length - 1;
    while (line.children.length < pieces) line.addChild(sprite('piece', this.picture, { color: this.color }));
    line.children.forEach((piece, i) => {
      piece.active = i < pieces;
      if (i >= pieces) return;
      const [from, to] = [ends[i], ends[i + 1]];
      const left = 1 - from.age / this.seconds;
      piece.setPosition((from.x + to.x) / 2, (from.y + to.y) / 2);
      piece.setSize(Math.hypot(to.x - from.x, to.y - from.y), this.width * (this.tapering ? left : 1));
      piece.angle = (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;
      piece.opacity = 255 * left;
    });
  }
}
