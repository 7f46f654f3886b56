import { Component, type Node, Sprite, tween } from '#engine';

const TIME = 0.5;

/** The player steps forward into the light, and what he gets slides in over him. */
export class UpgradeShow extends Component {
  light!: Node;
  upWeapon!: Node;

  begin(player: Node, look: number): void {
    this.light.active = false;
    this.upWeapon.child('weapon').get(Sprite).picture = `v_fight/texture/weapon/${look}`;
    this.upWeapon.x = -1000;
    tween(this.upWeapon).to(TIME, { x: 0 }, 'backOut').start();
    player.zIndex = this.node.zIndex + 1;
    tween(player)
      .to(TIME, { x: 0, y: -300 }, 'sineInOut')
      .call(() => {
        this.light.active = true;
      })
      .start();
  }
}
