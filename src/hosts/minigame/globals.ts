// Mini-game runtimes have no page. What PixiJS reads of one while it loads stands here, so this comes first.
import { type HostWord, PLACES, type Runtime } from './places.ts';

const names = globalThis as any;
const nothing = () => {};

const word = (['tt', 'ks', 'wx'] as const).find((word: HostWord) => names[word])!;
/** The global object through which the runtime offers its services. */
export const runtime: Runtime = names[word];
/** What it calls in its own way. */
export const place = PLACES[word];

/** The first canvas is the screen, all others are for painting. */
const screen: any = runtime.createCanvas();

/** With the few members of an element that the renderer touches. */
function dressed(canvas: any): any {
  canvas.addEventListener ??= nothing;
  canvas.removeEventListener ??= nothing;
  canvas.remove ??= nothing;
  canvas.style ??= {};
  return canvas;
}
export const stage = dressed(screen);
export function makeCanvas(width = 1, height = 1): any {
  return Object.assign(dressed(runtime.createCanvas()), { width: Math.max(1, width), height: Math.max(1, height) });
}

names.self ??= names;
names.performance ??= { now: () => Date.now() };
names.navigator ??= { userAgent: 'mini game', maxTouchPoints: 10 };
names.addEventListener ??= nothing;
names.removeEventListener ??= nothing;
names.HTMLCanvasElement ??= screen.constructor;
// the renderer asks of its context only whether it is one of WebGL 1: these runtimes have no class to ask
names.WebGLRenderingContext ??= class {
  static [Symbol.hasInstance](context: object): boolean {
    return !('texImage3D' in context);
  }
};
names.document ??= {
  createElement: (kind: string) => (kind === 'canvas' ? makeCanvas() : { style: {}, remove: nothing }),
  body: { contains: () => false, appendChild: nothing },
  addEventListener: nothing,
  removeEventListener: nothing,
};
