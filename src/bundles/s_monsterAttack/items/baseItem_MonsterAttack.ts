import { Component } from '#engine';
import { Trigger } from '#engine/physics';

/** A moving object that comes from a pool. */
export class baseItem_MonsterAttack extends Component {
  id = -1;
  isMove = true;
  type = -1;
  isStop = false;

  get ID(): number {
    return this.id;
  }
  get IsMove(): boolean {
    return this.isMove;
  }
  get touch(): Trigger {
    return this.node.get(Trigger);
  }
  stop(): unknown {
    return undefined;
  }
  resume(): void {}

  // ------------------------------------------------------------ no screen uses these at present

  get ItemType(): number {
    return this.type;
  }
}
