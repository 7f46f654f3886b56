// Mini-game hosts have no DOM. This defines what PixiJS needs of it. Import it first.
import { guarded } from '#engine/scene/log';
import type { HostId } from '#game/platform/PlatformConfig';
import { HOST_PROFILES, type HostProfile, type Runtime } from './hostProfiles.ts';

const globals = globalThis as any;
const nothing = () => {};

export const hostId = (Object.keys(HOST_PROFILES) as HostId[]).find((id) => globals[id])!;
/** The host's API: `tt`, `ks` or `wx`. */
export const runtime: Runtime = globals[hostId];
/** Differences of this host from the others. */
export const profile: HostProfile = HOST_PROFILES[hostId];
/** Listens to an event of the host. If the host lacks it, the game starts all the same. */
export function listen(event: Extract<keyof Runtime, `on${string}`>, told: () => void): void {
  guarded(`"${event}" of the host`, () => (runtime[event] as ((hears: typeof told) => void) | undefined)?.(told));
}

/** The first canvas is the screen, all others are off-screen. */
const screen: any = runtime.createCanvas();

/** Adds the DOM members that the renderer uses. */
function withElementMembers(canvas: any): any {
  canvas.addEventListener ??= nothing;
  canvas.removeEventListener ??= nothing;
  canvas.remove ??= nothing;
  canvas.style ??= {};
  return canvas;
}
export const screenCanvas = withElementMembers(screen);
export function makeHostCanvas(width = 1, height = 1): any {
  return Object.assign(withElementMembers(runtime.createCanvas()), {
    width: Math.max(1, width),
    height: Math.max(1, height),
  });
}

globals.self ??= globals;
globals.performance ??= { now: () => Date.now() };
globals.navigator ??= { userAgent: 'mini game', maxTouchPoints: 10 };
globals.addEventListener ??= nothing;
globals.removeEventListener ??= nothing;
globals.HTMLCanvasElement ??= screen.constructor;
// the renderer only tests for WebGL 1, and these hosts have no such class
globals.WebGLRenderingContext ??= class {
  static [Symbol.hasInstance](context: object): boolean {
    return !('texImage3D' in context);
  }
};
globals.document ??= {
  createElement: (kind: string) => (kind === 'canvas' ? makeHostCanvas() : { style: {}, remove: nothing }),
  body: { contains: () => false, appendChild: nothing },
  addEventListener: nothing,
  removeEventListener: nothing,
};
