import { Component, type Node } from '#engine';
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

export class LuckyBall extends Component {
  LuckyBallType = eLuckyBallState.UnReady;
  /** Seconds for which it has hardly moved. */
  still = 0;
  shine!: Node;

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
}
