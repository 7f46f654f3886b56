// Globals that PixiJS reads while it loads. In Node, import this file first.
const names = globalThis as unknown as Record<string, unknown>;
names.self ??= globalThis;
names.navigator ??= { userAgent: 'node', maxTouchPoints: 0 };
// frames come from the simulated clock
names.requestAnimationFrame ??= () => 0;
names.cancelAnimationFrame ??= () => {};
names.addEventListener ??= () => {};
names.removeEventListener ??= () => {};
