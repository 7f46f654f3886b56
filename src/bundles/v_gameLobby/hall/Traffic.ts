import { Component, Sprite, tween } from '#engine';
import { oneOf, random } from '#game/common/chance';
import { BuildDataMgr } from '#game/data/BuildDataMgr';
import { BUNDLE } from '../constants.ts';

const TOWN = ['taxi', 'bus', 'delivery-truck', 'motor-scooter', 'minibus', 'sport-utility-vehicle'];
/** Who passes, by shop level: the last ones lie at a race track, an airfield and on the moon. */
const PASSERS = [TOWN, TOWN, TOWN, ['racing-car', 'motorcycle'], ['fire-engine', 'delivery-truck'], ['flying-saucer']];
const PAUSE = [1.5, 6] as const;
const SPEED = [90, 190] as const;

/** One lane of the road outside: now and then somebody drives by. */
export class Traffic extends Component {
  /** 1: to the right, -1: to the left. */
  direction = 1;
  reach = 200;

  override onLoad(): void {
    this.after(random(0, PAUSE[1]), this.#drive);
  }
  #drive = (): void => {
    const passer = this.node.child('passer');
    const kinds = PASSERS[BuildDataMgr.Instance.getRemakeUsingType()];
    passer.get(Sprite).picture = `${BUNDLE}/texture/street/${oneOf(kinds)}`;
    passer.active = true;
    passer.x = -this.direction * this.reach;
    tween(passer)
      .to((2 * this.reach) / random(...SPEED), { x: this.direction * this.reach }, 'linear')
      .call(() => {
        passer.active = false;
        this.after(random(...PAUSE), this.#drive);
      })
      .start();
  };
}
