import { app, button, Component, label, type Node, network, node, sprite } from '#engine';
import { NodeManager } from '../panels/NodeManager.ts';
import { UIManager } from '../panels/UIManager.ts';
import { Global } from './Global.ts';

/** Above the loading screens. */
const ON_TOP = 10001;
/** Seconds without network before the player is told. */
const PATIENCE = 1;

const isSomebodyWaiting = () =>
  !Global.isReady || NodeManager.Instance.isCovered || UIManager.Instance.requests.isWaiting;

/** Tells a waiting player that the network is down. A tap repeats all requests. */
class NetworkNotice extends Component {
  #notice: Node | null = null;
  #since = 0;
  override clock = 'always' as const;

  override update(): void {
    if (!network.isDown || !isSomebodyWaiting()) this.#since = app.host.now();
    const isDue = app.since(this.#since) >= PATIENCE;
    if (isDue) this.#notice ??= this.node.addChild(this.#make());
    if (this.#notice) this.#notice.active = isDue;
  }
  #make(): Node {
    const click = () => {
      this.#since = app.host.now();
      network.retryNow();
    };
    return button('tryAgain', { w: 520, h: 120, click }, [
      // part of the loading screen, so it is always loaded
      sprite('plate', 'resources/texture/loading/track', { w: 290, h: 44, scale: 1.8 }),
      label('text', '网络开小差了，点一下再试', { size: 34, font: 'title', stroke: 0x2b2b40 }),
    ]);
  }
}

export const networkNotice = () => node('NetworkNotice', { z: ON_TOP, use: [new NetworkNotice()] });
