import { Component, clamp, input, type Node, stopTweens, type TouchEvent, tween } from '#engine';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { CLUB } from './board.ts';
import type { FuGuTanQiu } from './FuGuTanQiu.ts';

/** The club is the table's plunger: pulled down by a finger, it springs back and strikes the waiting ball. */
export class DragWithSpring extends Component {
  /** Carries the scene that gets the launch speed. */
  LuckyNode!: Node;
  isDragging = false;
  #grip = 0;

  override onLoad(): void {
    this.node.on('touch-start', input.hold, input);
    this.node.on('touch-start', this.#begin, this);
    this.node.on('touch-move', this.#pull, this);
    this.node.on('touch-end', this.#release, this);
    this.node.on('touch-cancel', this.#release, this);
  }

  #begin(event: TouchEvent): void {
    this.isDragging = true;
    stopTweens(this.node);
    this.#grip = this.node.y - event.location.y;
  }
  #pull(event: TouchEvent): void {
    this.node.y = clamp(this.#grip + event.location.y, CLUB.pulled, CLUB.highest);
  }
  #release({ interrupted }: TouchEvent): void {
    this.isDragging = false;
    if (interrupted) return this.#settle();
    const scene = this.LuckyNode.get<FuGuTanQiu>('FuGuTanQiu');
    const pull = (CLUB.highest - this.node.y) / (CLUB.highest - CLUB.pulled);
    scene.setVigorSpeed(Math.max(0, pull) * CLUB.power);
    EventCenter.postEvent(EventController.GAME_LUCKY_BALL_READY);
    void scene.playSound('弹簧音效');
    // two tweens, not two steps of one: there a slow frame could skip the moment in which the club meets the ball
    tween(this.node)
      .to(0.2, { y: CLUB.struck }, 'expoIn')
      .call(() => this.#settle())
      .start();
  }
  #settle(): void {
    tween(this.node).to(0.1, { y: CLUB.rest }, 'backOut').start();
  }
}
