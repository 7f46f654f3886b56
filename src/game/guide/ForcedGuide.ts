import { app, Component, type Node, type Point } from '#engine';
import { beckon } from '../kit/PointingHand.ts';
import { PanelDef } from '../PanelDef.ts';
import { UIManager } from '../panels/UIManager.ts';
import { LayerType } from '../TypeManager.ts';
import { DUSK, HoleMask } from './HoleMask.ts';

export interface GuideRequest {
  /** Middle of the frame in the parent's coordinates. Read again when the window changes. */
  readonly pos: Point;
  width: number;
  height: number;
  /** Only what lies in the frame can be tapped. */
  forced: boolean;
  /** From the frame's middle to the finger. */
  offset?: Point;
  /** Angle of the finger, so that it doesn't hide a button at the screen's edge. */
  turn?: number;
  /** Seconds in which only the frame and the finger are seen, before all else darkens. */
  wait?: number;
}

/** A frame and a pointing finger that panels show over one of their controls. */
export class ForcedGuide extends Component {
  guideFrame!: Node;
  guideMask!: Node;
  guideFinger!: Node;
  #request: GuideRequest | null = null;

  override onLoad(): void {
    for (const side of this.guideMask.get(HoleMask).sides) side.on('touch-start', () => beckon(this.guideFinger));
  }

  override onEnable(): void {
    app.events.on('resize', () => this.nextFrame(this.#place), this);
  }

  showGameGuide(request: GuideRequest): void {
    const { width, height, forced, turn = 0, wait = 0 } = request;
    this.#request = request;
    this.guideFinger.opacity = 0;
    UIManager.Instance.isGuide = forced;
    this.nextFrame(() => {
      this.#place();
      this.guideMask.get(HoleMask).cut(width, height);
      this.guideMask.active = forced;
      this.guideMask.get(HoleMask).darken(wait);
      this.endTimer(this.#dusk);
      if (forced && wait) this.after(wait, this.#dusk);
      else this.#darken(forced);
      this.guideFinger.angle = turn;
      this.guideFinger.opacity = 255;
    });
  }
  readonly #place = (): void => {
    if (!this.#request) return;
    const { pos, offset = { x: 0, y: 0 } } = this.#request;
    this.guideFrame.position = pos;
    this.guideFinger.setPosition(pos.x + offset.x, pos.y + offset.y);
  };
  readonly #dusk = (): void => this.#darken(true);
  /** Darkens the head bar, too, which lies above the view and its mask. */
  #darken(forced: boolean): void {
    const { Instance: panels } = UIManager;
    const head = panels.getUIByName(PanelDef.H_HudHead)?.node;
    if (head) head.light = forced && this.node.isIn(panels.layerNodeList[LayerType.View]) ? DUSK : 0xffffff;
  }
  override onDisable(): void {
    app.events.offTarget(this);
    UIManager.Instance.isGuide = false;
    this.guideMask.active = false;
    this.endTimer(this.#dusk);
    this.#darken(false);
  }
}
