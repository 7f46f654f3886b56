import { app, Component, type Node, network, node, sprite } from '#engine';
import { NodeManager } from '../panels/NodeManager.ts';
import { UIManager } from '../panels/UIManager.ts';
import { Global } from './Global.ts';

/** Above all panels. */
const ON_TOP = 9999;
/** Seconds of waiting before the bubbles appear. */
const SOON = 0.6;
const HIGH = 18;

/** Not for scenes, which have a loading screen, nor without a network: then `NetworkNotice` is shown. */
const isSomebodyWaiting = () =>
  Global.isReady && !network.isDown && !NodeManager.Instance.isCovered && UIManager.Instance.requests.isPopupWaiting;

/** Jumping bubbles while the player waits for a popup. */
class WaitingBubbles extends Component {
  #since = 0;
  override clock = 'always' as const;

  constructor(
    readonly sign: Node,
    readonly bubbles: Node[],
  ) {
    super();
  }
  override update(): void {
    if (!isSomebodyWaiting()) this.#since = app.host.now();
    const late = app.since(this.#since) - SOON;
    this.sign.active = late > 0;
    if (!this.sign.active) return;
    this.sign.opacity = 1000 * late;
    for (const [i, bubble] of this.bubbles.entries()) bubble.y = HIGH * Math.max(0, Math.sin(late / 0.11 - i));
  }
}

export function waitingBubbles(): Node {
  const part = (name: string) => `resources/texture/loading/${name}`;
  const bubbles = [-48, 0, 48].map((x) => sprite('bubble', part('bubble'), { x, scale: 0.55 }));
  const plate = sprite('plate', part('track'), { w: 120, h: 44, scale: 1.6 });
  const sign = node('sign', { active: false }, [plate, ...bubbles]);
  return node('WaitingBubbles', { z: ON_TOP, use: [new WaitingBubbles(sign, bubbles)] }, [sign]);
}
