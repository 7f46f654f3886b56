import { app, Component, type Node, type Point, stopTweens, tween } from '#engine';
import { random } from '../common/chance.ts';
import { fromPool, Pool } from '../common/Pool.ts';

const COIN = 'communal2/prefab/GlobalGold';
/** Event of `app.events`: a flying coin has reached the cash display. */
export const COIN_LANDED = 'coin-landed';

/** Coins that fly to a cash display. The promise of a flight always resolves, even if its screen closes. */
export class GlobalGold extends Component {
  numCoins = 7;
  random1 = -90;
  random2 = 90;
  createTime = 0.15;
  standingTime = 0.2;
  moveTime = 0.5;
  #flying = new Set<Node>();
  #arrived: (() => void) | null = null;

  /** When the game is hidden the coins arrive at once: the player may never come back. */
  override onLoad(): void {
    app.events.on('hide', this.#finish, this);
  }
  override onDestroy(): void {
    app.events.offTarget(this);
  }
  async goldCoinFlying(from: Point, to: Point, parent: Node = app.screen): Promise<void> {
    this.#finish();
    if (!this.running) return; // its screen is just being closed
    const burst = new Promise<void>((resolve) => (this.#arrived = resolve));
    const mine = this.#arrived;
    for (let i = 0; i < this.numCoins; i++) {
      const coin = await fromPool(COIN, this);
      if (mine !== this.#arrived || !coin) {
        if (coin) Pool.put(COIN, coin);
        if (mine === this.#arrived) this.#finish();
        break;
      }
      this.#fly(coin, from, to, parent);
    }
    return burst;
  }
  #fly(coin: Node, from: Point, to: Point, parent: Node): void {
    const away = (part: number) => Math.floor(random(this.random1, this.random2 + 1) / part);
    this.#flying.add(coin);
    parent.addChild(coin);
    coin.zIndex = 10000;
    coin.scale = 0.5;
    coin.opacity = 255;
    coin.position = parent.toLocal(from);
    const goal = parent.toLocal(to);
    tween(coin, { clock: 'game' })
      .by(this.createTime, { x: away(1), y: away(1.5) }, 'bounceOut')
      .delay(this.standingTime)
      .to(this.moveTime, { ...goal, scale: 0.6 }, 'sineIn')
      .call(() => {
        this.#remove(coin);
        app.events.emit(COIN_LANDED);
        if (!this.#flying.size) this.#finish();
      })
      .start();
  }
  #remove(coin: Node): void {
    stopTweens(coin);
    this.#flying.delete(coin);
    Pool.put(COIN, coin);
  }
  /** Takes away the coins that still fly and resolves the promise of their flight. */
  #finish(): void {
    for (const coin of [...this.#flying]) this.#remove(coin);
    const tell = this.#arrived;
    this.#arrived = null;
    tell?.();
  }
  override onDisable(): void {
    this.#finish();
  }
}
