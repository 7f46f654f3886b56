import { Component, type Node, type Point, sprite, stopTweens, tween } from '#engine';
import { random } from '#game/common/chance';

const SPARE = 10;

/** Water that flies and bursts, without effect on the fight. The oldest shot is reused. */
export class Spray extends Component {
  #jets: Node[] = [];
  #bursts: Node[] = [];

  shoot(from: Point, to: Point, seconds: number): void {
    const jet = this.#next(this.#jets, 'jet');
    jet.set({ ...from, scaleX: 0.25, scaleY: 0.8, opacity: 255 });
    tween(jet)
      .to(seconds, { ...to, scaleX: 1, scaleY: 1 }, 'linear')
      .call(() => {
        jet.active = false;
        this.burst(to);
      })
      .start();
  }
  burst({ x, y }: Point, size = 1): void {
    const drops = this.#next(this.#bursts, 'splash');
    const spread = () => random(-25, 25);
    drops.set({ x: x + spread(), y: y + spread(), angle: random(0, 360) });
    drops.set({ scale: 0.35 * size, opacity: 255 });
    tween(drops)
      .to(0.12, { scale: size }, 'quadOut')
      .to(0.16, { scale: 1.2 * size, opacity: 0 }, 'linear')
      .call(() => {
        drops.active = false;
      })
      .start();
  }
  #next(list: Node[], picture: string): Node {
    const one = list.length < SPARE ? this.node.addChild(sprite(picture, `v_fight/texture/${picture}`)) : list.shift()!;
    list.push(one);
    stopTweens(one);
    one.active = true;
    return one;
  }
}
