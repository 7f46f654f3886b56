// Not in index.ts, because physics is large and few screens need it.
export { Collider } from './physics/Collider.ts';
export * from './physics/colliders.ts';
export { physics } from './physics/physics.ts';
export { RigidBody } from './physics/RigidBody.ts';
export { Trigger, type TriggerShape } from './physics/Trigger.ts';
