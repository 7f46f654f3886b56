import { Component, type Node, stopTweens } from '#engine';
import { RigidBody } from '#engine/physics';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';

export enum eLuckyBallState {
  /** Resting or returning. */
  UnReady,
  /** The club's next strike launches it. */
  Ready,
  /** In a pocket. */
  CollWall,
  /** Out of the vortex. */
  CollVortex,
  /** Launched. */
  CollClub,
}

/** A slower ball may have got stuck. */
const SLOW = 12;
const STUCK_AFTER = 0.8;

export class LuckyBall extends Component {
  LuckyBallType = eLuckyBallState.UnReady;
  shine!: Node;
  /** Seconds for which the ball has hardly moved. */
  #still = 0;

  override onLoad(): void {
    EventCenter.regisEvent(EventController.GAME_LUCKY_BALL_READY, this.readyBallClub, this);
  }
  override onDestroy(): void {
    EventCenter.removeEventWithStarget(this);
  }
  /** The light doesn't turn with the ball. */
  override lateUpdate(): void {
    this.shine.angle = -this.node.angle;
  }
  readyBallClub(): void {
    if (this.LuckyBallType === eLuckyBallState.UnReady) this.LuckyBallType = eLuckyBallState.Ready;
  }

  get body(): RigidBody {
    return this.node.get(RigidBody);
  }
  /** On the board, from the club or out of the vortex. */
  get isInPlay(): boolean {
    return this.LuckyBallType === eLuckyBallState.CollClub || this.LuckyBallType === eLuckyBallState.CollVortex;
  }
  /** Call this in each frame. True once the ball has been stuck for too long. */
  isStuck(dt: number): boolean {
    const { x, y } = this.body.velocity;
    this.#still = Math.hypot(x, y) < SLOW ? this.#still + dt : 0;
    if (this.#still < STUCK_AFTER) return false;
    this.#still = 0;
    return true;
  }
  /** Ends the physics: from here on only tweens move the ball. */
  halt(): void {
    stopTweens(this.node);
    this.body.set({ velocity: { x: 0, y: 0 }, angularVelocity: 0, type: 'kinematic', enabled: false });
  }
}
