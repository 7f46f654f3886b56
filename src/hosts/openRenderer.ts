import 'pixi.js/filters';
import { CanvasRenderer, type ICanvas, type Renderer, WebGLRenderer } from 'pixi.js';
import { warn } from '#engine';

/** Milliseconds after which the graphics card gives back what is not drawn; drawing it again costs no more than a frame. */
const UNSEEN = { gcMaxUnusedTime: 20_000, gcFrequency: 5000 };

/** On the graphics card, or without one more slowly. */
export async function openRenderer(canvas: ICanvas): Promise<Renderer> {
  const { width, height } = canvas;
  // touches, keys and the like are the engine's own
  const options = { canvas, width, height, backgroundColor: 0x2b6f9e, skipExtensionImports: true, ...UNSEEN };
  try {
    const renderer = new WebGLRenderer();
    await renderer.init(options);
    return renderer;
  } catch (error) {
    warn('no WebGL here, the game draws more slowly', error);
    const renderer = new CanvasRenderer();
    await renderer.init(options);
    return renderer as unknown as Renderer;
  }
}
