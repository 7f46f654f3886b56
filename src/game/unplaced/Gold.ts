import { Component, type Node, type Point, type Prefab, tween } from '#engine';
import { random } from '../common/chance.ts';

/** A burst of coins that flies to a node. */
export class Gold extends Component {
  coinPrefab!: Prefab;
  targetNode!: Node;
  numCoins = 10;
  random1 = -120;
  random2 = 120;
  createTime = 0.15;
  standingTime = 0.2;
  moveTime = 0.5;

  async spawnCoins(start: Point, parent: Node = this.node.parent!, callback?: () => void): Promise<void> {
    const goal = parent.toLocal(this.targetNode.toWorld());
    const from = parent.toLocal(start);
    await Promise.all(Array.from({ length: this.numCoins }, () => this.#fly(from, goal, parent)));
    callback?.();
  }
  #fly(from: Point, goal: Point, parent: Node): Promise<void> {
    const away = (part: number) => Math.floor(random(this.random1, this.random2 + 1) / part);
    const coin = parent.addChild(this.coinPrefab());
    coin.position = from;
    return new Promise((resolve) => {
      tween(coin)
        .by(this.createTime, { x: away(1), y: away(1.5) })
        .delay(this.standingTime)
        .to(this.moveTime, goal, 'sineIn')
        .call(() => {
          coin.destroy();
          resolve();
        })
        .start();
    });
  }
}
