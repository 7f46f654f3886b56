import { app, Component } from '#engine';
import { WorldNodeMgr, WorldTargetName } from './WorldNodeMgr.ts';

/** Makes its node a target of flying coins, and updates the position when the window changes. */
export class SetWorldPos extends Component {
  targetName = WorldTargetName.HudGold;

  override onLoad(): void {
    app.events.on('resize', this.#updateSoon, this);
    this.#updateSoon();
  }
  override onDestroy(): void {
    app.events.offTarget(this);
  }
  #updateSoon(): void {
    this.endTimer(this.#update);
    // the layout has settled by then
    this.after(0.1, this.#update);
  }
  readonly #update = (): void => WorldNodeMgr.Instance.setWorldTargetPos(this.targetName, this.node.toWorld());
}
