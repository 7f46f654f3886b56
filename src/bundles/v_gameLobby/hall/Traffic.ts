import { app, Component, Sprite, tween } from '#engine';
import { BuildDataMgr } from '#game/data/BuildDataMgr';
import { BUNDLE } from '../constants.ts';

const TOWN = ['taxi', 'bus', 'delivery-truck', 'motor-scooter', 'minibus', 'sport-utility-vehicle'];
/** Who passes, by shop level: the last ones lie at a race track, an airfield and on the moon. */
const PASSERS = [TOWN, TOWN, TOWN, ['racing-car', 'motorcycle'], ['fire-engine', 'delivery-truck'], ['flying-saucer']];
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
    const kinds = PASSERS[BuildDataMgr.Instance.getRemakeUsingType()] ?? TOWN;
    passer.get(Sprite)!.picture = `${BUNDLE}/texture/street/${kinds[Math.floor(app.host.random() * kinds.length)]}`;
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
