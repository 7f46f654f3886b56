import {
  type AlphaMaskInstruction,
  AlphaMaskPipe,
  type CanvasRenderer,
  canvasUtils,
  ExtensionType,
  extensions,
  type Renderer,
  type Sprite,
} from 'pixi.js';
import { makeCanvas } from '../../assets/canvas.ts';

interface Layer {
  outer: CanvasRenderingContext2D;
  context: CanvasRenderingContext2D;
}

/**
 * Picture masks for the canvas renderer, which has none. The masked node is drawn on a layer, cut out there with the
 * mask's picture, and drawn over the rest.
 */
class CanvasPictureMasks extends AlphaMaskPipe {
  #renderer: CanvasRenderer;
  #layers: Layer[] = [];
  #pool: CanvasRenderingContext2D[] = [];

  constructor(renderer: Renderer) {
    super(renderer);
    this.#renderer = renderer as unknown as CanvasRenderer;
  }

  override execute({ action, mask, inverse }: AlphaMaskInstruction): void {
    if (action === 'pushMaskEnd') return;
    const system = this.#renderer.canvasContext;
    system.setBlendMode('normal');
    if (action === 'pushMaskBegin') {
      const outer = system.activeContext as unknown as CanvasRenderingContext2D;
      const context = this.#layer(outer.canvas.width, outer.canvas.height);
      this.#layers.push({ outer, context });
      system.activeContext = context as unknown as typeof system.activeContext;
      return;
    }
    const { outer, context } = this.#layers.pop()!;
    const sprite = mask.mask as Sprite;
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
    this.#pool.push(context);
  }

  #layer(width: number, height: number): CanvasRenderingContext2D {
    const context = this.#pool.pop() ?? makeCanvas(width, height).context;
    const { canvas } = context;
    if (canvas.width !== width || canvas.height !== height) Object.assign(canvas, { width, height });
    context.setTransform(1, 0, 0, 1, 0, 0);
    context.clearRect(0, 0, width, height);
    return context;
  }

  override destroy(): void {
    super.destroy();
    this.#pool = [];
  }
}
const pipe = { type: ExtensionType.CanvasPipes, name: 'alphaMask' };
extensions.remove({ ...pipe, ref: AlphaMaskPipe });
extensions.add({ ...pipe, ref: CanvasPictureMasks });
