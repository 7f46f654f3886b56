import { app, Component, type Node, type Particles, type Point, Skeleton } from '#engine';
import { oneOf, random } from '#game/common/chance';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { UIManager } from '#game/panels/UIManager';
import { GirlState } from './GirlState.ts';

const CHEER = 'idle3';
const GREETINGS = ['idle1', 'idle2', 'jump'];
const GREETING_PAUSE = [2, 5];
/** Seconds of joy about a new lady. */
export const WELCOME = 1.5;
/** Where a lady at scale 1 can be touched; the car hides what is lower. */
const BODY = { halfWidth: 74, lowest: 110, height: 370 };

/** The ladies of a room greet the player now and then, and react to clean cars, new ladies and touches. */
export class Moods extends Component {
  hearts!: Particles;
  #untilGreeting = GREETING_PAUSE[0];
  #cheering = 0;
  #known: Node[] = [];
  /** Hired while the room was hidden. */
  #new: Node[] = [];
  #welcomed = Number.NEGATIVE_INFINITY;

  /** A new lady is here whom the player hasn't seen yet. */
  get hasNewLady(): boolean {
    return this.#new.length > 0;
  }
  /** All ladies are cheering for a new one, or about to. */
  get isWelcoming(): boolean {
    return this.#seesNewLady || app.time - this.#welcomed < WELCOME;
  }
  /** The player can see a lady who hasn't been welcomed yet. */
  get #seesNewLady(): boolean {
    const x = this.#new[0]?.toWorld().x ?? -1;
    return x >= 0 && x <= app.visibleWidth && UIManager.Instance.viewIsFree;
  }

  override onLoad(): void {
    this.node.on('cheer', this.cheer, this);
    this.#known = this.#hired;
    EventCenter.regisEvent(EventController.GAME_LADY_UNLOCK_UPDATE, this.#findNew, this);
  }
  override onDestroy(): void {
    EventCenter.removeEvent(EventController.GAME_LADY_UNLOCK_UPDATE, this.#findNew, this);
  }
  get #hired(): Node[] {
    return this.node.children.filter((girl) => girl.tryGet(GirlState)?.hired);
  }
  #show(girl: Node | undefined, mood: string): void {
    const figure = girl?.tryGet(Skeleton);
    figure?.play(mood, false).complete(() => figure.play('idle'));
  }

  cheer(seconds: number): void {
    const already = this.#cheering > 0;
    this.#cheering = Math.max(this.#cheering, seconds);
    if (already) return;
    for (const girl of this.#hired) girl.get(Skeleton).play(CHEER);
  }
  #findNew(): void {
    const hired = this.#hired;
    this.#new.push(...hired.filter((girl) => !this.#known.includes(girl)));
    this.#known = hired;
  }
  #welcome(): void {
    if (!this.#seesNewLady) return;
    const girl = this.#new.shift()!;
    this.#welcomed = app.time;
    this.cheer(WELCOME);
    this.#showHearts(girl);
    this.#show(girl, 'jump');
  }
  #showHearts(girl: Node): void {
    // a greeting must not interrupt her joy
    this.#untilGreeting = Math.max(this.#untilGreeting, GREETING_PAUSE[0]);
    this.hearts.node.setPosition(girl.x, girl.y + BODY.height * girl.scaleX);
    this.hearts.restart();
  }
  /** A finger has touched the room at a place in the world. */
  touched(place: Point): void {
    const at = this.node.toLocal(place);
    const girl = this.#hired
      .sort((one, other) => other.zIndex - one.zIndex || one.y - other.y)
      .find(
        ({ x, y, scaleX }) =>
          Math.abs(at.x - x) < BODY.halfWidth * scaleX &&
          at.y > y + BODY.lowest * scaleX &&
          at.y < y + BODY.height * scaleX,
      );
    if (!girl) return;
    this.#showHearts(girl);
    if (this.#cheering <= 0) this.#show(girl, 'jump');
  }

  override update(dt: number): void {
    if (this.#new.length) this.#welcome();
    if (this.#cheering > 0) {
      this.#cheering -= dt;
      if (this.#cheering <= 0) for (const girl of this.#hired) girl.get(Skeleton).play('idle');
      return;
    }
    this.#untilGreeting -= dt;
    if (this.#untilGreeting > 0) return;
    this.#untilGreeting = random(GREETING_PAUSE[0], GREETING_PAUSE[0] + GREETING_PAUSE[1]);
    this.#show(oneOf(this.#hired), oneOf(GREETINGS));
  }
}
