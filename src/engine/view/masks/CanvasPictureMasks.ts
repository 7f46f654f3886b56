import { type CanvasRenderer, type Container, canvasUtils, type InstructionSet, type Sprite } from 'pixi.js';
import { makeCanvas } from '../../assets/canvas.ts';

interface PictureMaskInstruction {
  renderPipeId: 'alphaMask';
  canBundle: false;
  begins: boolean;
  sprite: Sprite;
  inverse: boolean;
}
interface Layer {
  outer: CanvasRenderingContext2D;
  context: CanvasRenderingContext2D;
}

/**
 * Masks in the shape of a picture for the canvas renderer, which has none of its own: what is masked is drawn on a layer,
 * cut there with the mask's picture, and laid over the rest.
 */
export class CanvasPictureMasks {
  #renderer: CanvasRenderer;
  #layers: Layer[] = [];
  #spare: CanvasRenderingContext2D[] = [];

  constructor(renderer: CanvasRenderer) {
    this.#renderer = renderer;
  }

  push(mask: { mask: Sprite }, masked: Container, instructions: InstructionSet): void {
    this.#add(true, mask, masked, instructions);
  }
  pop(mask: { mask: Sprite }, masked: Container, instructions: InstructionSet): void {
    this.#add(false, mask, masked, instructions);
  }
  #add(begins: boolean, { mask }: { mask: Sprite }, masked: Container, instructions: InstructionSet): void {
    this.#renderer.renderPipes.batch.break(instructions);
    const inverse = !!(masked as unknown as { _maskOptions: { inverse: boolean } })._maskOptions.inverse;
    const step: PictureMaskInstruction = { renderPipeId: 'alphaMask', canBundle: false, begins, sprite: mask, inverse };
    instructions.add(step);
  }

  execute({ begins, sprite, inverse }: PictureMaskInstruction): void {
    const system = this.#renderer.canvasContext;
    system.setBlendMode('normal');
    if (begins) {
      const outer = system.activeContext as unknown as CanvasRenderingContext2D;
      const context = this.#layer(outer.canvas.width, outer.canvas.height);
      this.#layers.push({ outer, context });
      system.activeContext = context as unknown as typeof system.activeContext;
      return;
    }
    const { outer, context } = this.#layers.pop()!;
    const { texture } = sprite;
    system.setContextTransform(sprite.groupTransform, false);
    context.globalAlpha = sprite.alpha;
    context.globalCompositeOperation = inverse ? 'destination-out' : 'destination-in';
    context.drawImage(
      canvasUtils.getCanvasSource(texture) as CanvasImageSource,
      -sprite.anchor.x * texture.width,
      -sprite.anchor.y * texture.height,
      texture.width,
      texture.height,
    );
    context.globalCompositeOperation = 'source-over';
    system.activeContext = outer as unknown as typeof system.activeContext;
    outer.setTransform(1, 0, 0, 1, 0, 0);
    outer.globalAlpha = 1;
    outer.drawImage(context.canvas, 0, 0);
    this.#spare.push(context);
  }

  #layer(width: number, height: number): CanvasRenderingContext2D {
    const context = this.#spare.pop() ?? makeCanvas(width, height).context;
    const { canvas } = context;
    if (canvas.width !== width || canvas.height !== height) Object.assign(canvas, { width, height });
    context.setTransform(1, 0, 0, 1, 0, 0);
    context.clearRect(0, 0, width, height);
    return context;
  }

  destroy(): void {
    this.#spare = [];
  }
}
