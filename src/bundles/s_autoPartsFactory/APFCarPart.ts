import { Component, type Node, type Point, stopTweens } from '#engine';
import { type Collider, physics, RigidBody } from '#engine/physics';
import { random } from '#game/common/chance';
import { fromPool, Pool } from '#game/common/Pool';
import { GlobalData } from '#game/data/GlobalData';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { appear } from '#game/motion/appear';
import { CarPartPathNames, CarPartTypeNames, CarPartTypeScores, eCarPartPath, eCarPartType } from './carParts.ts';
import { eSynthesisEffectPath, flare, showScore } from './synthesisEffects.ts';

const SPIN = 300;
/** Degrees a second too slow to see. */
const STILL = 4;
const ROLL_DRAG = 4;
/** Side of the box that must be free where a new part comes. */
const ROOM = 20;

/** A car part in the bin or on the crane. Two equal ones that touch merge into one of the next tier. */
export class APFCarPart extends Component {
  curCarPart = eCarPartType.CarPart1;
  curCarPartPath = eCarPartPath.CarPart1Path;
  nextCarPartPath = eCarPartPath.CarPart2Path;
  curSyncEffect = eSynthesisEffectPath.SynthesisEffect1;

  override onLoad(): void {
    this.node.on('contact-before', this.onPreSolve, this);
    this.node.on('contact-begin', this.#land, this);
  }

  get #body(): RigidBody {
    return this.node.get(RigidBody);
  }
  get isHeld(): boolean {
    return this.#body.type === 'kinematic';
  }
  get isLast(): boolean {
    return this.curCarPart === eCarPartType.CarPart13;
  }

  /** Takes a part from the pool into the bin, or onto the crane, where it spins. */
  enter(bin: Node, { x, y }: Point, held = false): void {
    const { node } = this;
    const body = this.#body;
    body.type = held ? 'kinematic' : 'dynamic';
    body.velocity = { x: 0, y: 0 };
    body.angularVelocity = held ? SPIN : 0;
    body.bullet = true;
    node.setPosition(x, y);
    node.angle = 0;
    appear(node, { from: 0.7, seconds: 0.2 });
    bin.addChild(node);
  }
  /** Brakes the spin: round parts would roll for ever. */
  override update(dt: number): void {
    const body = this.#body;
    if (!this.isHeld && !body.bullet && Math.abs(body.angularVelocity) > STILL)
      body.angularVelocity *= 1 - ROLL_DRAG * dt;
  }
  /** Continuous collision detection is slow: only falling parts get it. */
  #land(): void {
    if (this.#body.bullet) this.#body.bullet = false;
  }
  fall(): void {
    this.#body.type = 'dynamic';
  }
  hop(speed: number): void {
    this.#body.velocity = { x: random(-speed / 2, speed / 2), y: speed };
  }
  /** Back into the pool. */
  recycle(): void {
    stopTweens(this.node);
    Pool.put(CarPartPathNames[this.curCarPartPath], this.node);
  }

  onPreSolve(_contact: unknown, _own: Collider, { node: touched }: Collider): void {
    if (GlobalData.SynthesisCarParting || touched.name !== CarPartTypeNames[this.curCarPart]) return;
    const twin = touched.get(APFCarPart);
    if (!this.isLast && !this.isHeld && !twin.isHeld) void this.merge(twin);
  }
  /** One merge at a time in the whole bin. */
  async merge(twin: APFCarPart): Promise<void> {
    GlobalData.SynthesisCarParting = true;
    try {
      const path = CarPartPathNames[this.nextCarPartPath];
      const bin = this.node.parent!;
      const made = await fromPool(path, bin);
      if (!made) return;
      // a tool has taken one of them
      if (this.node.parent !== bin || twin.node.parent !== bin) return Pool.put(path, made);
      const tier = this.curCarPart + 2;
      GlobalData.SynthesisHighestCarPart = Math.max(GlobalData.SynthesisHighestCarPart, tier);
      const over = flare(this.curSyncEffect, bin, this.node);
      made.get(APFCarPart).enter(bin, this.#freePlace());
      const score = CarPartTypeScores[this.curCarPart];
      showScore(bin, this.node, score);
      EventCenter.postEvent(EventController.GAME_APF_SCORE_ONTICE, score);
      this.recycle();
      twin.recycle();
      await over;
    } finally {
      GlobalData.SynthesisCarParting = false;
    }
  }
  /** The part's own place, or a free one near it. */
  #freePlace(): Point {
    const { x, y } = this.node;
    const beside = () => ({ x: x + random(0, 50), y: y + random(0, 50) });
    const isFree = (place: Point) => {
      const middle = this.node.parent!.toWorld(place);
      return !physics.query({ x: middle.x - ROOM / 2, y: middle.y - ROOM / 2, width: ROOM, height: ROOM }).length;
    };
    return [{ x, y }, beside(), beside(), beside(), beside()].find(isFree) ?? { x, y };
  }
}
