import { Component, type Node, tween } from '#engine';
import { BundleDef } from '#game/BundleDef';
import { AudioManager } from '#game/sound/AudioManager';

const sound = (name: string) => AudioManager.Instance.playSound(name, `bundle/${BundleDef.V_GamePrologue}/audio/`);

/** Three pages of a comic slide in, with a line for the first and the last. */
export class PlotCom_Prologue_hua extends Component {
  async show(done: () => void): Promise<void> {
    const bg = this.node.child('bg');
    bg.active = true;
    await this.#slideIn(bg.child('m1'), 0);
    sound('上面那句');
    await this.wait(1);
    await this.#slideIn(bg.child('m2'), 243);
    await this.#slideIn(bg.child('m3'), 0);
    sound('下面那句');
    await this.wait(1);
    sound('跑走');
    await this.wait(1);
    done();
  }
  #slideIn(page: Node, x: number): Promise<void> {
    page.active = true;
    sound('翻页');
    return tween(page).to(0.5, { x }, 'quadOut').start().done;
  }
}
