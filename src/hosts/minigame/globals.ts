// Mini-game runtimes have no page. What PixiJS reads of one while it loads stands here, so this comes first.
const names = globalThis as any;
const nothing = () => {};

/** The global object through which the runtime offers its services. */
export const runtime: any = names.tt ?? names.ks ?? names.wx;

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
names.document ??= {
  createElement: (kind: string) => (kind === 'canvas' ? makeCanvas() : { style: {}, remove: nothing }),
  body: { contains: () => false, appendChild: nothing },
  addEventListener: nothing,
  removeEventListener: nothing,
};
