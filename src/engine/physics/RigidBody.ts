import { type Body, type Fixture, Vec2 } from 'planck';
import { Component } from '../scene/Component.ts';
import type { Point } from '../scene/Node.ts';
import { Collider } from './Collider.ts';
import { ParentSpace } from './ParentSpace.ts';
import { physics } from './physics.ts';
import { UNITS_PER_METRE } from './scale.ts';

const DEGREES = 180 / Math.PI;

/**
 * Moves its node by physics. If code or a tween moves, turns or scales the node, the body follows. Changes by contact
 * listeners act after the step, but can be read at once.
 */
export class RigidBody extends Component {
  static override copied = ['type', 'velocity', 'angularVelocity', 'gravityScale', 'bullet', 'fixedRotation'];

  /** Emits contact events on the node. */
  listen = true;
  #type: 'static' | 'kinematic' | 'dynamic' = 'dynamic';
  #velocity: Point = { x: 0, y: 0 };
  #angularVelocity = 0;
  #gravityScale = 1;
  #bullet = false;
  #fixedRotation = false;
  #body: Body | null = null;
  #fixtures = new Map<Collider, Fixture[]>();
  /** The node's transform as last read. */
  #space: ParentSpace | null = null;
  #version = 0;
  #x = 0;
  #y = 0;
  #angle = 0;
  /** In the world; negative if mirrored. */
  #scaleX = 1;
  #scaleY = 1;
  #resting = false;

  get type() {
    return this.#type;
  }
  /** A body that becomes static ends all its contacts. */
  set type(type: 'static' | 'kinematic' | 'dynamic') {
    if (type === this.#type) return;
    this.#type = type;
    if (type === 'static') {
      this.#velocity = { x: 0, y: 0 };
      this.#angularVelocity = 0;
    }
    this.#change((body) => body.setType(type));
  }
  /** Design units per second. */
  get velocity(): Point {
    if (!this.#body) return this.#velocity;
    const { x, y } = this.#body.getLinearVelocity();
    return { x: x * UNITS_PER_METRE, y: y * UNITS_PER_METRE };
  }
  set velocity({ x, y }: Point) {
    this.#velocity = { x, y };
    this.#changeNow((body) => body.setLinearVelocity(new Vec2(x / UNITS_PER_METRE, y / UNITS_PER_METRE)));
  }
  /** Degrees per second, counter-clockwise. */
  get angularVelocity(): number {
    return this.#body ? this.#body.getAngularVelocity() * DEGREES : this.#angularVelocity;
  }
  set angularVelocity(degrees: number) {
    this.#angularVelocity = degrees;
    this.#changeNow((body) => body.setAngularVelocity(degrees / DEGREES));
  }
  get gravityScale(): number {
    return this.#gravityScale;
  }
  set gravityScale(scale: number) {
    this.#gravityScale = scale;
    this.#change((body) => body.setGravityScale(scale));
  }
  /** For fast bodies, which would pass through others. */
  get bullet(): boolean {
    return this.#bullet;
  }
  set bullet(bullet: boolean) {
    this.#bullet = bullet;
    this.#change((body) => body.setBullet(bullet));
  }
  /** Collisions don't turn the body. */
  get fixedRotation(): boolean {
    return this.#fixedRotation;
  }
  set fixedRotation(fixed: boolean) {
    this.#fixedRotation = fixed;
    this.#change((body) => body.setFixedRotation(fixed));
  }

  override onLoad(): void {
    this.node.on('collider-changed', (collider: Collider) => this.#change(() => this.#updateFixtures(collider)), this);
  }
  override onEnable(): void {
    physics.change(() => {
      if (!this.running) return;
      if (this.#body) this.#body.setActive(true);
      else this.#create();
      physics.bodies.add(this);
    });
  }
  override onDisable(): void {
    physics.bodies.delete(this);
    this.#change((body) => void (this.running || body.setActive(false)));
  }
  override onDestroy(): void {
    this.#change((body) => {
      this.#body = null;
      physics.world.destroyBody(body);
    });
  }
  #change(run: (body: Body) => void): void {
    if (this.#body || physics.busy) physics.change(() => void (this.#body && run(this.#body)));
  }
  /** Applies a change now, and again after the current step, which would overwrite it. */
  #changeNow(run: (body: Body) => void): void {
    if (this.#body) run(this.#body);
    if (physics.busy) this.#change(run);
  }

  #create(): void {
    const { x, y } = this.#velocity;
    this.#body = physics.world.createBody({
      type: this.#type,
      linearVelocity: new Vec2(x / UNITS_PER_METRE, y / UNITS_PER_METRE),
      angularVelocity: this.#angularVelocity / DEGREES,
      gravityScale: this.#gravityScale,
      bullet: this.#bullet,
      fixedRotation: this.#fixedRotation,
      userData: this,
    });
    this.#moveToNode(this.#body);
    this.#updateAllFixtures();
  }
  #updateAllFixtures(): void {
    for (const collider of this.node.getAll(Collider)) this.#updateFixtures(collider);
  }
  #updateFixtures(collider: Collider): void {
    const body = this.#body!;
    for (const fixture of this.#fixtures.get(collider) ?? []) body.destroyFixture(fixture);
    this.#fixtures.delete(collider);
    if (!collider.state.on) return;
    const { density, friction, bounce: restitution, sensor: isSensor, sizedFor } = collider;
    const scale = { x: this.#scaleX / sizedFor.x, y: this.#scaleY / sizedFor.y };
    if (Math.abs(scale.x * scale.y) < 1e-4) return; // shrunk to nothing
    const look = { density, friction, restitution, isSensor, userData: collider };
    this.#fixtures.set(
      collider,
      collider.shapes(scale).map((shape) => body.createFixture(shape, look)),
    );
  }

  /** Moves the body to the node. */
  #moveToNode(body: Body): void {
    const { node } = this;
    const space = ParentSpace.of(node.parent!);
    this.#space = space;
    this.#version = space.version;
    this.#saveNode();
    this.#scaleX = node.scaleX * space.scaleX;
    this.#scaleY = node.scaleY * space.scaleY * space.mirror;
    const { x, y } = space.matrix.apply(node);
    const angle = space.angle + (space.mirror * this.#angle) / DEGREES;
    body.setTransform(new Vec2(x / UNITS_PER_METRE, y / UNITS_PER_METRE), angle);
  }
  #saveNode(): void {
    this.#x = this.node.x;
    this.#y = this.node.y;
    this.#angle = this.node.angle;
  }

  /** @internal */
  readNode(): void {
    const { node } = this;
    const body = this.#body!;
    const space = ParentSpace.of(node.parent!, this.#space);
    const sameScale =
      isSame(node.scaleX * space.scaleX, this.#scaleX) &&
      isSame(node.scaleY * space.scaleY * space.mirror, this.#scaleY);
    if (sameScale && space === this.#space && space.version === this.#version && !this.#hasNodeMoved()) return;
    wakeNeighbours(body);
    this.#moveToNode(body);
    if (!sameScale) this.#updateAllFixtures();
    if (this.#type === 'static') wakeNeighbours(body, true);
    this.#resting = false;
  }
  #hasNodeMoved(): boolean {
    const { node } = this;
    return node.x !== this.#x || node.y !== this.#y || node.angle !== this.#angle;
  }
  /** @internal */
  writeNode(): void {
    const body = this.#body!;
    const awake = body.isAwake();
    if (this.#type === 'static' || (this.#resting && !awake) || this.#hasNodeMoved()) return;
    this.#resting = !awake;
    const { node } = this;
    const space = this.#space!;
    const place = body.getPosition();
    const { x, y } = space.matrix.applyInverse({ x: place.x * UNITS_PER_METRE, y: place.y * UNITS_PER_METRE });
    if (!Number.isFinite(x + y)) return; // a parent shrunk to nothing
    node.setPosition(x, y);
    const angle = (body.getAngle() - space.angle) * space.mirror * DEGREES;
    if (Math.abs(angle - this.#angle) > 1e-6) node.angle = angle;
    this.#saveNode();
  }
}

/** Rounding changes the scale a little when a parent turns. */
const isSame = (one: number, other: number) => Math.abs(one - other) < 1e-6;

/** Wakes touching bodies, which must fall when this one moves or disappears. */
function wakeNeighbours(body: Body, near = false): void {
  for (let edge = body.getContactList(); edge; edge = edge.next) edge.other?.setAwake(true);
  if (!near) return;
  for (let fixture = body.getFixtureList(); fixture; fixture = fixture.getNext())
    for (let part = 0; part < fixture.getShape().getChildCount(); part++)
      physics.world.queryAABB(fixture.getAABB(part), (found) => {
        found.getBody().setAwake(true);
        return true;
      });
}
