import { app, Component, Sprite, tween } from '#engine';
import { BUNDLE } from '../constants.ts';

/** Kinds of vehicles that pass. */
export const PASSERS = 6;
const PAUSE = [1.5, 6];
const SPEED = [90, 190];

const between = ([from, to]: number[]) => from + (to - from) * app.host.random();

/** One lane of the road outside: now and then somebody drives by. */
export class Traffic extends Component {
  /** To the right or the left. */
  way = 1;
  reach = 200;

  override onLoad(): void {
    this.scheduleOnce(this.#drive, between([0, PAUSE[1]]));
  }
  #drive = (): void => {
    const passer = this.node.children[0];
    passer.get(Sprite)!.picture = `${BUNDLE}/texture/street/${1 + Math.floor(app.host.random() * PASSERS)}`;
    passer.active = true;
    passer.x = -this.way * this.reach;
    tween(passer)
      .to((2 * this.reach) / between(SPEED), { x: this.way * this.reach }, 'linear')
      .call(() => {
        passer.active = false;
        this.scheduleOnce(this.#drive, between(PAUSE));
      })
      .start();
  };
}
