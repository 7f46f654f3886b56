// Apart from the rest, because few screens need it and it is large: who imports it brings it along.
export { Collider } from './physics/Collider.ts';
export * from './physics/colliders.ts';
export { physics } from './physics/physics.ts';
export { RigidBody } from './physics/RigidBody.ts';
export { Touchable, type TouchShape } from './physics/Touchable.ts';
