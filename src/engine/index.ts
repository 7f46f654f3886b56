export { app, DESIGN } from './scene/app.ts';
export * from './scene/build.ts';
export { Component, type ComponentClass, isNamed } from './scene/Component.ts';
export { after, every, gameTime, nextFrame } from './scene/clock.ts';
export { Emitter, type Listener } from './scene/Emitter.ts';
export { guarded, warn } from './scene/log.ts';
export { type Box, type BubblingEvent, Node, type Point } from './scene/Node.ts';
export { everyFrame } from './scene/phases.ts';
