// Mini-game runtimes have no page. This makes what PixiJS reads of one, so it comes first.
import { guarded } from '#engine/scene/log';
import type { HostId } from '#game/platform/PlatformConfig';
import { PLACES, type Place, type Runtime } from './places.ts';

const names = globalThis as any;
const nothing = () => {};

export const word = (Object.keys(PLACES) as HostId[]).find((word) => names[word])!;
/** The global object through which the runtime offers its services. */
export const runtime: Runtime = names[word];
/** Names and calls of this host. */
export const place: Place = PLACES[word];
/** Listens to what the runtime tells. Where it doesn't know an event, or refuses, the game starts all the same. */
export function hear(event: Extract<keyof Runtime, `on${string}`>, told: () => void): void {
  guarded(`"${event}" of the host`, () => (runtime[event] as ((hears: typeof told) => void) | undefined)?.(told));
}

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
// the renderer only asks whether the context is WebGL 1, and these runtimes have no such class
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
