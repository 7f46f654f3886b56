import { Component, type Node } from '#engine';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { place } from '../layout/place.ts';
import { GirlState } from './GirlState.ts';

/** x and y of the feet in the design, size. */
export type Stand = [x: number, y: number, scale: number];

/** For one lady, for two, up to five. More need a stage, or the second row is hidden. */
const FEW: Stand[][] = [
  [[210, 790, 0.98]],
  [
    [186, 790, 0.98],
    [566, 790, 0.98],
  ],
  [
    [186, 790, 0.98],
    [376, 742, 0.86],
    [566, 790, 0.98],
  ],
  [
    [160, 796, 0.96],
    [302, 748, 0.87],
    [592, 796, 0.96],
    [450, 748, 0.87],
  ],
  [
    [160, 796, 0.94],
    [268, 752, 0.88],
    [592, 796, 0.94],
    [484, 752, 0.88],
    [376, 740, 0.86],
  ],
];
/** The first four stand on the stage, where their rising amounts cover no faces. */
const MANY: Stand[] = [
  [214, 648, 0.8],
  [538, 648, 0.8],
  [322, 648, 0.8],
  [430, 648, 0.8],
  [160, 796, 0.94],
  [592, 796, 0.94],
  [376, 776, 0.9],
  [268, 784, 0.92],
  [484, 784, 0.92],
];
/** Places the ladies behind the car. */
export class Ladies extends Component {
  override onLoad(): void {
    // posted whenever a lady is hired or trained
    EventCenter.regisEvent(EventController.GAME_ACTIVATE_DRAG_STATE, this.arrange, this);
    this.arrange();
  }
  override onDestroy(): void {
    EventCenter.removeEvent(EventController.GAME_ACTIVATE_DRAG_STATE, this.arrange, this);
  }

  get #hired(): Node[] {
    return this.node.children.filter((girl) => girl.tryGet(GirlState)?.hired);
  }

  arrange(): void {
    const girls = this.#hired;
    this.node.child('stage').active = girls.length > FEW.length;
    const stands = FEW[girls.length - 1] ?? MANY;
    girls.forEach((girl, i) => {
      const state = girl.get(GirlState);
      const { mouth } = state;
      state.showState();
      const [x, y, scale] = stands[i];
      girl.position = place(x, y);
      girl.scale = scale;
      // ladies further back are drawn first; the stage lies under the second row
      girl.zIndex = y;
      // her words open towards the middle
      mouth.name = x > 375 ? 'bindingRight' : 'bindingLeft';
      mouth.x = x > 375 ? -40 : 40;
    });
  }
}
