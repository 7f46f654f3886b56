// Small components of the clearing that no prefab carries at the moment.
import { Component, Skeleton } from '#engine';
import { ToolCd } from './ToolCd.ts';

/** A cooldown for 虎虎, who works without one. */
export class HuHuDaiKanCd extends ToolCd {}

export enum eKanShuGirlSpineType {
  idle = 'idle',
  idle1 = 'idle1',
  idle2 = 'idle2',
  talk = 'talk',
  talk2 = 'talk2',
}
/** Somebody who watches and comments. */
export class KanShuGirlState extends Component {
  play(state: eKanShuGirlSpineType): void {
    this.node.tryGet(Skeleton)?.play(state);
  }
}
