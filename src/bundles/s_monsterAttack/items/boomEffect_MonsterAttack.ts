import { ClipPlayer, Component } from '#engine';
import { Trigger } from '#engine/physics';
import { gameNow } from './game.ts';

/** Hurts whatever it touches in its first moment. */
export class boomEffect_MonsterAttack extends Component {
  id = -1;

  override onLoad(): void {
    const { guns } = gameNow();
    this.node.on('collision-enter', (other: Trigger) => guns.boomMonster(other.tag));
    this.node.on('finished', () => guns.destroyEffect(this));
  }
  init(id: number): void {
    this.id = id;
    const touch = this.node.get(Trigger);
    touch.enabled = true;
    touch.shape = { radius: 50 };
    this.node.active = true;
    this.node.get(ClipPlayer).play();
    this.nextFrame(() => {
      touch.enabled = false;
    });
  }
}
