import { Component, type Node, type Skeleton, tween } from '#engine';
import { BundleDef } from '#game/BundleDef';
import { AudioManager } from '#game/sound/AudioManager';

const sound = (name: string) => AudioManager.Instance.playSound(name, `bundle/${BundleDef.V_GamePrologue}/audio/`);

/** The kick that sends somebody through the clouds into space. */
export class PlotCom_Prologue_fly extends Component {
  boyNew!: Skeleton;
  emenyNew!: Skeleton;
  /** Backgrounds of the flight: sky and space. */
  bg2!: Node;
  bg3!: Node;

  fly(enemy: Node, done: () => void): void {
    this.boyNew.node.active = true;
    sound('集气');
    this.boyNew.play('go', false).on('attack', () => {
      sound('踢');
      sound('踢击光效');
      enemy.active = false;
      this.emenyNew.node.active = true;
      this.emenyNew.play('go1', false).complete(() => this.#throughTheSky(done));
    });
  }
  #throughTheSky(done: () => void): void {
    sound('踢飞');
    this.bg2.active = true;
    this.boyNew.node.active = false;
    this.emenyNew.play('go2', false).complete(() => {
      this.bg3.active = true;
      sound('飞出大气层');
      this.emenyNew.play('go3', false).complete(() => this.#comeBack(done));
    });
  }
  #comeBack(done: () => void): void {
    const land = () => {
      for (const node of [this.bg3, this.bg2, this.emenyNew.node]) node.active = false;
      this.boyNew.node.active = true;
      this.boyNew.play('idle', true);
      done();
    };
    tween(this.bg3).to(2, { color: 0x000000 }).call(land).start();
  }
}
