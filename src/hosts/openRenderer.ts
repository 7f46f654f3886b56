import 'pixi.js/filters';
import { CanvasRenderer, type ICanvas, type Renderer, WebGLRenderer } from 'pixi.js';
import { warn } from '#engine';

/** Milliseconds after which unused textures leave the graphics card. Uploading them again takes less than a frame. */
const TEXTURE_CLEANUP = { gcMaxUnusedTime: 20_000, gcFrequency: 5000 };

/** Opens a WebGL renderer, or a slower canvas renderer. */
export async function openRenderer(canvas: ICanvas): Promise<Renderer> {
  const { width, height } = canvas;
  // without PixiJS's events and accessibility: the engine has its own
  const options = { canvas, width, height, backgroundColor: 0x2b6f9e, skipExtensionImports: true, ...TEXTURE_CLEANUP };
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
