import { button, Component, everyFrame, label, type Node, network, node, sprite } from '#engine';
import { Global } from '../Global.ts';
import { NodeManager } from './NodeManager.ts';
import { UIManager } from './UIManager.ts';

/** Over the loading pictures. */
const ON_TOP = 10001;
/** Seconds: a hiccup is nothing to speak of. */
const PATIENCE = 1;

const isSomebodyWaiting = () =>
  !Global.Instance?.allManager.length || NodeManager.Instance.isCovered || UIManager.Instance.isWaiting;

/** Tells a player who waits that it is the network's fault; at a tap everything is asked for again. */
class NetworkNotice extends Component {
  #notice: Node | null = null;
  #waited = 0;
  #stop = () => {};

  // also while the game is paused
  override onEnable(): void {
    this.#stop = everyFrame('afterUpdate', (dt) => this.#look(dt));
  }
  override onDisable(): void {
    this.#stop();
  }
  #look(dt: number): void {
    this.#waited = network.isDown && isSomebodyWaiting() ? this.#waited + dt : 0;
    const isDue = this.#waited >= PATIENCE;
    if (isDue) this.#notice ??= this.node.addChild(this.#make());
    if (this.#notice) this.#notice.active = isDue;
  }
  #make(): Node {
    const click = () => {
      this.#waited = 0;
      network.tryAgain();
    };
    return button('tryAgain', { w: 600, h: 120, click }, [
      sprite('plate', 'communal2/texture/toast', { w: 600, h: 100 }),
      label('text', '网络开小差了，点一下再试', { size: 34, font: 'title', edge: 0x2b2b40 }),
    ]);
  }
}

export const networkNotice = () => node('NetworkNotice', { z: ON_TOP, use: [new NetworkNotice()] });
