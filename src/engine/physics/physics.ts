import { AABB, type Contact, type Fixture, Vec2, World } from 'planck';
import { guarded } from '../scene/log.ts';
import type { Box, Point } from '../scene/Node.ts';
import { onClose } from '../scene/perRun.ts';
import { everyFrame } from '../scene/phases.ts';
import type { Collider } from './Collider.ts';
import { ParentSpace } from './ParentSpace.ts';
import { UNITS_PER_METRE } from './scale.ts';
import { Trigger } from './Trigger.ts';

const STEP = 1 / 60;

/** A body whose node is kept in step with the solver. */
interface SyncedBody {
  readonly listen: boolean;
  /** Moves the body to its node, if code has moved that. */
  readNode(): void;
  /** Moves the node to its body. */
  writeNode(): void;
}

class Physics {
  readonly world = new World({ gravity: new Vec2(0, -1000 / UNITS_PER_METRE) });
  readonly bodies = new Set<SyncedBody>();
  #busy = false;
  #waiting: (() => void)[] = [];

  constructor() {
    this.world.on('begin-contact', (contact) => emitOnBoth('contact-begin', contact));
    this.world.on('pre-solve', (contact) => emitOnBoth('contact-before', contact));
    this.world.on('end-contact', (contact) => {
      // outside a step the solver is still removing the contact: listeners run afterwards
      if (this.world.isLocked()) emitOnBoth('contact-end', contact);
      else {
        // by then a replaced shape has lost its body
        const one = colliderOf(contact.getFixtureA());
        const other = colliderOf(contact.getFixtureB());
        const [a, b] = [bodyOf(contact.getFixtureA()), bodyOf(contact.getFixtureB())];
        this.#waiting.push(() => emitContact('contact-end', contact, one, other, a, b));
      }
    });
  }

  /** Design units per second squared. */
  get gravity(): Point {
    const { x, y } = this.world.getGravity();
    return { x: x * UNITS_PER_METRE, y: y * UNITS_PER_METRE };
  }
  set gravity({ x, y }: Point) {
    this.world.setGravity(new Vec2(x / UNITS_PER_METRE, y / UNITS_PER_METRE));
  }

  /** Colliders whose bounding box overlaps the given box of the world. */
  query({ x, y, width, height }: Box): Collider[] {
    if (!this.#busy) this.#readNodes();
    const area = new AABB(
      new Vec2(x / UNITS_PER_METRE, y / UNITS_PER_METRE),
      new Vec2((x + width) / UNITS_PER_METRE, (y + height) / UNITS_PER_METRE),
    );
    const found = new Set<Collider>();
    this.world.queryAABB(area, (fixture) => {
      const parts = fixture.getShape().getChildCount();
      for (let part = 0; part < parts; part++)
        if (AABB.testOverlap(area, fixture.getAABB(part))) found.add(fixture.getUserData() as Collider);
      return true;
    });
    return [...found];
  }

  /** @internal listeners of contacts run now, or changes are under way */
  get busy(): boolean {
    return this.#busy;
  }
  /** @internal changes the world now, or after the step that is under way */
  change(run: () => void): void {
    if (this.#busy) {
      this.#waiting.push(run);
      return;
    }
    this.#busy = true;
    ParentSpace.refresh();
    guarded('change of the physics world', run);
    this.#settle();
  }
  #settle(): void {
    // changes may queue more
    for (const run of this.#waiting) guarded('change of the physics world', run);
    this.#waiting = [];
    this.#busy = false;
  }
  #readNodes(): void {
    ParentSpace.refresh();
    for (const body of this.bodies) body.readNode();
  }
  /** @internal */
  step(): void {
    if (!this.bodies.size) return;
    this.#readNodes();
    this.#busy = true;
    this.world.step(STEP, 4, 4);
    this.#settle();
    for (const body of this.bodies) body.writeNode();
  }
}

const colliderOf = (fixture: Fixture) => fixture.getUserData() as Collider;
const bodyOf = (fixture: Fixture) => fixture.getBody().getUserData() as SyncedBody;

function emitContact(
  event: string,
  contact: Contact,
  one: Collider,
  other: Collider,
  a: SyncedBody,
  b: SyncedBody,
): void {
  if (!one.node.has(event) && !other.node.has(event)) return;
  // an earlier listener of this step may have taken one of them away
  if (event !== 'contact-end' && !(one.running && other.running)) return;
  if (a.listen) one.node.emit(event, contact, one, other);
  if (b.listen) other.node.emit(event, contact, other, one);
}
function emitOnBoth(event: string, contact: Contact): void {
  const [a, b] = [contact.getFixtureA(), contact.getFixtureB()];
  emitContact(event, contact, colliderOf(a), colliderOf(b), bodyOf(a), bodyOf(b));
}

export const physics = new Physics();

let accumulator = 0;
onClose(() => {
  accumulator = 0;
});
everyFrame('physics', (dt) => {
  accumulator += dt;
  // rounded, so that a display of nearly 60 Hz still gets one step a frame
  const steps = Math.round(accumulator / STEP);
  accumulator -= steps * STEP;
  for (let i = 0; i < steps; i++) {
    physics.step();
    Trigger.test();
  }
  if (!steps) Trigger.test();
});
