import { Component, DESIGN, type Node, node, sprite } from '#engine';
import type { RunnerLevel } from './RunnerLevel.ts';

const LINES = 12;
/** Lines that pass in a second. */
const PACE = 1.5;
/** Above and below the design's screen, where tall phones look. */
const BEYOND = 150;
const LENGTH = DESIGN.height + 2 * BEYOND;

/** Lines across the road that move towards the player while the heroine runs. */
export class RoadLines extends Component {
  level!: RunnerLevel;
  #gone = 0;
  #time = 0;

  override onLoad(): void {
    this.#place();
  }
  override update(): void {
    const { now_Jishi: time } = this.level;
    const passed = Math.max(0, time - this.#time); // each turn begins at 0
    this.#time = time;
    if (!passed) return;
    this.#gone = (this.#gone + passed * PACE) % 1;
    this.#place();
  }
  /** Lines follow the backdrop's perspective: the nearer, the wider and the farther apart. */
  #place(): void {
    for (const [i, line] of this.node.children.entries()) {
      const down = LENGTH * ((i + this.#gone) / LINES) ** 1.5;
      line.y = LENGTH / 2 - down;
      line.setSize(2 * (150 + 0.155 * down), 2 + 5 * (down / LENGTH));
    }
  }
}
export function roadLines(level: RunnerLevel, color: number): Node {
  const lines = Array.from({ length: LINES }, (_, i) =>
    sprite(`line${i}`, 'resources/texture/singleColor', { color, opacity: 130 }),
  );
  return node('roadLines', { use: [new RoadLines().fillWith({ level })] }, lines);
}
