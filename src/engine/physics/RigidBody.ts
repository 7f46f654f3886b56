import { type Body, type Fixture, Vec2 } from 'planck';
import { Component } from '../scene/Component.ts';
import type { Point } from '../scene/Node.ts';
import { Collider } from './Collider.ts';
import { physics } from './physics.ts';
import { Space } from './Space.ts';
import { METRE } from './scale.ts';

const DEGREES = 180 / Math.PI;

/**
 * Moves its node by the laws of nature. Where code or a tween moves, turns or scales the node, the body follows.
 * What contact listeners change acts after the step; their own reads see it at once.
 */
export class RigidBody extends Component {
  static override copied = ['type', 'velocity', 'spin', 'gravityScale', 'bullet', 'upright'];

  /** Contacts are told to the node. */
  listen = true;
  #type: 'static' | 'kinematic' | 'dynamic' = 'dynamic';
  #velocity: Point = { x: 0, y: 0 };
  #spin = 0;
  #gravityScale = 1;
  #bullet = false;
  #upright = false;
  #body: Body | null = null;
  #outlines = new Map<Collider, Fixture[]>();
  /** What the body last knew of its node. */
  #space: Space | null = null;
  #version = 0;
  #x = 0;
  #y = 0;
  #angle = 0;
  /** In the world; negative where things show mirrored. */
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
      this.#spin = 0;
    }
    this.#change((body) => body.setType(type));
  }
  /** Design units per second. */
  get velocity(): Point {
    if (!this.#body) return this.#velocity;
    const { x, y } = this.#body.getLinearVelocity();
    return { x: x * METRE, y: y * METRE };
  }
  set velocity({ x, y }: Point) {
    this.#velocity = { x, y };
    this.#insist((body) => body.setLinearVelocity(new Vec2(x / METRE, y / METRE)));
  }
  /** Degrees per second, counter-clockwise. */
  get spin(): number {
    return this.#body ? this.#body.getAngularVelocity() * DEGREES : this.#spin;
  }
  set spin(spin: number) {
    this.#spin = spin;
    this.#insist((body) => body.setAngularVelocity(spin / DEGREES));
  }
  get gravityScale(): number {
    return this.#gravityScale;
  }
  set gravityScale(scale: number) {
    this.#gravityScale = scale;
    this.#change((body) => body.setGravityScale(scale));
  }
  /** For fast ones, which must not pass through others. */
  get bullet(): boolean {
    return this.#bullet;
  }
  set bullet(bullet: boolean) {
    this.#bullet = bullet;
    this.#change((body) => body.setBullet(bullet));
  }
  /** Never turned by what it hits. */
  get upright(): boolean {
    return this.#upright;
  }
  set upright(upright: boolean) {
    this.#upright = upright;
    this.#change((body) => body.setFixedRotation(upright));
  }

  override onLoad(): void {
    this.node.on('collider-changed', (collider: Collider) => this.#change(() => this.#fit(collider)), this);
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
  /** At once, and again after the step that is under way, so that a bounce doesn't overwrite it. */
  #insist(run: (body: Body) => void): void {
    if (this.#body) run(this.#body);
    if (physics.busy) this.#change(run);
  }

  #create(): void {
    const { x, y } = this.#velocity;
    this.#body = physics.world.createBody({
      type: this.#type,
      linearVelocity: new Vec2(x / METRE, y / METRE),
      angularVelocity: this.#spin / DEGREES,
      gravityScale: this.#gravityScale,
      bullet: this.#bullet,
      fixedRotation: this.#upright,
      userData: this,
    });
    this.#place(this.#body);
    this.#fitAll();
  }
  #fitAll(): void {
    for (const collider of this.node.getAll(Collider)) this.#fit(collider);
  }
  #fit(collider: Collider): void {
    const body = this.#body!;
    for (const fixture of this.#outlines.get(collider) ?? []) body.destroyFixture(fixture);
    this.#outlines.delete(collider);
    if (!collider.state.on) return;
    const { density, friction, bounce: restitution, sensor: isSensor, sizedFor } = collider;
    const scale = { x: this.#scaleX / sizedFor.x, y: this.#scaleY / sizedFor.y };
    if (Math.abs(scale.x * scale.y) < 1e-4) return; // shrunk to nothing
    const look = { density, friction, restitution, isSensor, userData: collider };
    this.#outlines.set(
      collider,
      collider.shapes(scale).map((shape) => body.createFixture(shape, look)),
    );
  }

  /** Puts the body where the node is. */
  #place(body: Body): void {
    const { node } = this;
    const space = Space.below(node.parent!);
    this.#space = space;
    this.#version = space.version;
    this.#remember();
    this.#scaleX = node.scaleX * space.scaleX;
    this.#scaleY = node.scaleY * space.scaleY * space.side;
    const { x, y } = space.matrix.apply(node);
    const angle = space.angle + (space.side * this.#angle) / DEGREES;
    body.setTransform(new Vec2(x / METRE, y / METRE), angle);
  }
  #remember(): void {
    this.#x = this.node.x;
    this.#y = this.node.y;
    this.#angle = this.node.angle;
  }

  /** @internal */
  follow(): void {
    const { node } = this;
    const body = this.#body!;
    const space = Space.below(node.parent!, this.#space);
    const sameScale =
      isSame(node.scaleX * space.scaleX, this.#scaleX) && isSame(node.scaleY * space.scaleY * space.side, this.#scaleY);
    if (sameScale && space === this.#space && space.version === this.#version && !this.#moved()) return;
    wakeNeighbours(body);
    this.#place(body);
    if (!sameScale) this.#fitAll();
    if (this.#type === 'static') wakeNeighbours(body, true);
    this.#resting = false;
  }
  #moved(): boolean {
    const { node } = this;
    return node.x !== this.#x || node.y !== this.#y || node.angle !== this.#angle;
  }
  /** @internal */
  lead(): void {
    const body = this.#body!;
    const awake = body.isAwake();
    if (this.#type === 'static' || (this.#resting && !awake) || this.#moved()) return;
    this.#resting = !awake;
    const { node } = this;
    const space = this.#space!;
    const place = body.getPosition();
    const { x, y } = space.matrix.applyInverse({ x: place.x * METRE, y: place.y * METRE });
    if (!Number.isFinite(x + y)) return; // a parent shrunk to nothing
    node.setPosition(x, y);
    const angle = (body.getAngle() - space.angle) * space.side * DEGREES;
    if (Math.abs(angle - this.#angle) > 1e-6) node.angle = angle;
    this.#remember();
  }
}

/** A parent that turns changes the scale in its last digits. */
const isSame = (one: number, other: number) => Math.abs(one - other) < 1e-6;

/** What lies on a body that moves or goes must fall, also if it slept. */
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
