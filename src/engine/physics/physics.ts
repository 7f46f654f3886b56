import { AABB, type Contact, type Fixture, Vec2, World } from 'planck';
import { guarded } from '../scene/log.ts';
import type { Box, Point } from '../scene/Node.ts';
import { everyFrame } from '../scene/phases.ts';
import type { Collider } from './Collider.ts';
import { Space } from './Space.ts';
import { METRE } from './scale.ts';
import { Touchable } from './Touchable.ts';

const STEP = 1 / 60;

/** What the world asks of its bodies. */
interface Mover {
  readonly listen: boolean;
  /** Takes over what code has done to the node. */
  follow(): void;
  /** Moves the node to where the solver has brought the body. */
  lead(): void;
}

class Physics {
  readonly world = new World({ gravity: new Vec2(0, -1000 / METRE) });
  readonly bodies = new Set<Mover>();
  #busy = false;
  #waiting: (() => void)[] = [];

  constructor() {
    this.world.on('begin-contact', (contact) => tellBoth('contact-begin', contact));
    this.world.on('pre-solve', (contact) => tellBoth('contact-before', contact));
    this.world.on('end-contact', (contact) => {
      // outside a step the solver is taking the contact out of its lists: listeners must wait until it has
      if (this.world.isLocked()) tellBoth('contact-end', contact);
      else {
        // by then an outline that was replaced belongs to no body any more
        const [one, other] = [colliderOf(contact.getFixtureA()), colliderOf(contact.getFixtureB())];
        const [a, b] = [moverOf(contact.getFixtureA()), moverOf(contact.getFixtureB())];
        this.#waiting.push(() => tellPair('contact-end', contact, one, other, a, b));
      }
    });
  }

  /** Design units per second squared. */
  get gravity(): Point {
    const { x, y } = this.world.getGravity();
    return { x: x * METRE, y: y * METRE };
  }
  set gravity({ x, y }: Point) {
    this.world.setGravity(new Vec2(x / METRE, y / METRE));
  }

  /** Colliders whose upright box overlaps the given one, in the world. */
  query({ x, y, width, height }: Box): Collider[] {
    if (!this.#busy) this.#follow();
    const area = new AABB(new Vec2(x / METRE, y / METRE), new Vec2((x + width) / METRE, (y + height) / METRE));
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
    Space.refresh();
    guarded('change of the physics world', run);
    this.#settle();
  }
  #settle(): void {
    // what waits may add more
    for (const run of this.#waiting) guarded('change of the physics world', run);
    this.#waiting = [];
    this.#busy = false;
  }
  #follow(): void {
    Space.refresh();
    for (const body of this.bodies) body.follow();
  }
  /** @internal */
  step(): void {
    if (!this.bodies.size) return;
    this.#follow();
    this.#busy = true;
    this.world.step(STEP, 4, 4);
    this.#settle();
    for (const body of this.bodies) body.lead();
  }
}

const colliderOf = (fixture: Fixture) => fixture.getUserData() as Collider;
const moverOf = (fixture: Fixture) => fixture.getBody().getUserData() as Mover;

function tellPair(event: string, contact: Contact, one: Collider, other: Collider, a: Mover, b: Mover): void {
  if (!one.node.has(event) && !other.node.has(event)) return;
  // an earlier listener of this step may have taken one of them away
  if (event !== 'contact-end' && !(one.running && other.running)) return;
  if (a.listen) one.node.emit(event, contact, one, other);
  if (b.listen) other.node.emit(event, contact, other, one);
}
function tellBoth(event: string, contact: Contact): void {
  const [a, b] = [contact.getFixtureA(), contact.getFixtureB()];
  tellPair(event, contact, colliderOf(a), colliderOf(b), moverOf(a), moverOf(b));
}

export const physics = new Physics();

let owed = 0;
everyFrame('physics', (dt) => {
  owed += dt;
  // rounded, so that a display which is a hair off 60 Hz still gets one step a frame
  const steps = Math.round(owed / STEP);
  owed -= steps * STEP;
  for (let i = 0; i < steps; i++) {
    physics.step();
    Touchable.test();
  }
  if (!steps) Touchable.test();
});
