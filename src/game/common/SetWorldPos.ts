import { Component } from '#engine';
import { WorldNodeMgr, WorldTargetName } from './WorldNodeMgr.ts';

/** Makes its node a place that coins fly to. */
export class SetWorldPos extends Component {
  targetName = WorldTargetName.HudGold;

  override onLoad(): void {
    // the layout has settled by then
    this.scheduleOnce(() => WorldNodeMgr.Instance.setWorldTargetPos(this.targetName, this.node.toWorld()), 0.1);
  }
}
