import { app, Component } from '#engine';
import { WorldNodeMgr, WorldTargetName } from './WorldNodeMgr.ts';

/** Makes its node a place that coins fly to, also when the window changes. */
export class SetWorldPos extends Component {
  targetName = WorldTargetName.HudGold;

  override onLoad(): void {
    app.events.on('resize', this.#look, this);
    this.#look();
  }
  override onDestroy(): void {
    app.events.offTarget(this);
  }
  #look(): void {
    this.unschedule(this.#tell);
    // the layout has settled by then
    this.scheduleOnce(this.#tell, 0.1);
  }
  readonly #tell = (): void => WorldNodeMgr.Instance.setWorldTargetPos(this.targetName, this.node.toWorld());
}
