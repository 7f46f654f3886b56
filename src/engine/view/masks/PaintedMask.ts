import { makeCanvas } from '../../assets/canvas.ts';
import type { Point } from '../../scene/Node.ts';
import { PixelMask } from './PixelMask.ts';

type Stroke = (context: CanvasRenderingContext2D) => void;
const SAMPLE = 40;

/**
 * A mask that code paints, in the node's space. It is inverted: paint makes holes. All strokes lie in one canvas, so
 * that many cost no more than one.
 */
export class PaintedMask extends PixelMask {
  override inverted = true;
  /** Strokes since the last drawing. */
  #strokes: Stroke[] = [];

  circle(x: number, y: number, radius: number): void {
    this.#add((context) => {
      context.beginPath();
      context.arc(x, y, radius, 0, Math.PI * 2);
      context.fill();
    });
  }
  /** With round ends and corners. */
  line(points: readonly Point[], width: number): void {
    this.#add((context) => {
      context.lineWidth = width;
      context.lineCap = context.lineJoin = 'round';
      context.beginPath();
      for (const { x, y } of points) context.lineTo(x, y);
      context.stroke();
    });
  }
  /** Paints the whole box. */
  fill(): void {
    this.clear();
    this.#add((context) => {
      const { x, y, width, height } = this.node.localBox;
      context.fillRect(x, y, width, height);
    });
  }
  clear(): void {
    this.#strokes = [];
    this.#add((context) => {
      const { x, y, width, height } = this.node.localBox;
      context.clearRect(x - 1, y - 1, width + 2, height + 2);
    });
  }
  /** How much of the box is painted, 0 to 1. */
  share(): number {
    this.paint();
    const { context } = makeCanvas(SAMPLE, SAMPLE);
    context.drawImage(this.painting!.context.canvas, 0, 0, SAMPLE, SAMPLE);
    const { data } = context.getImageData(0, 0, SAMPLE, SAMPLE);
    let painted = 0;
    for (let i = 3; i < data.length; i += 4) painted += data[i];
    return painted / (255 * SAMPLE * SAMPLE);
  }

  #add(stroke: Stroke): void {
    this.#strokes.push(stroke);
    if (this.state.on) this.redraw();
  }
  protected draw(context: CanvasRenderingContext2D): void {
    const { x, y, height } = this.node.localBox;
    context.setTransform(1, 0, 0, -1, -x, y + height);
    for (const stroke of this.#strokes) stroke(context);
    this.#strokes = [];
    context.setTransform(1, 0, 0, 1, 0, 0);
  }
}
