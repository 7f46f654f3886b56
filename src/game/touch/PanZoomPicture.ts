import {
  Component,
  clamp,
  DESIGN,
  input,
  type Node,
  type Point,
  type TouchEvent,
  type Tween,
  tween,
  type WheelEvent,
} from '#engine';
import { pinched, within } from './panZoom.ts';

const LARGEST = 4;
const NOTCH = 0.1;

/** A picture that one finger moves and two fingers or the wheel zoom, inside its parent. Both are centred. */
export class PanZoomPicture extends Component {
  /** Scale at the start. */
  scale = 0;
  /** The smallest scale for the wheel; for fingers too, if `IsHadScaleMax` and `fitsWidth` are on. */
  sfbl = 0.5;
  IsHadScaleMax = false;
  /** Factors by which two fingers zoom and one finger moves the picture. */
  xishu = 0.25;
  xishu2 = 0.7;
  IsCanMove = true;
  IsCanMoveX = true;
  IsCanMoveY = true;
  IsCanSuoFang = true;
  /** The last scale of a pinch, before it was limited. */
  curr_Scale = 1;
  startpos: Point = { x: 0, y: 0 };
  /** How far the last finger was from its start when it left. */
  delta = 0;

  /** The smallest scale for two fingers. */
  protected smallest = 0.2;
  /** The smallest scale at which one finger moves the picture. */
  protected movableFrom = 0;
  /** Keeps the picture as wide as the design, and centred at that width. */
  protected fitsWidth = false;
  #return: Tween | null = null;

  /** Fits the width of the parent. Two fingers can still zoom in. */
  fill(): void {
    this.scale = this.sfbl = this.node.scale = this.node.parent!.width / this.node.width;
    this.IsHadScaleMax = true;
    this.IsCanMove = false;
  }
  override onEnable(): void {
    this.node.on('touch-start', this.touchstart, this);
    this.node.on('touch-move', this.move, this);
    this.node.on('touch-end', this.tchend, this);
    this.node.on('touch-cancel', this.tchend, this);
    this.node.on('wheel', this.mousewheel, this);
    input.allowMultiTouch(this.node, () => this.IsCanSuoFang);
  }
  override start(): void {
    this.scale = this.node.scale;
  }
  override onDisable(): void {
    this.node.offTarget(this);
  }

  get #view(): Node {
    return this.node.parent!;
  }
  /** Half of what the picture is larger than its parent; negative when it is smaller. */
  get #slack(): Point {
    const { node } = this;
    const { width, height } = this.#view;
    return { x: (node.width * node.scaleX - width) / 2, y: (node.height * node.scaleY - height) / 2 };
  }

  touchstart(event: TouchEvent): void {
    this.startpos = event.location;
  }
  move(event: TouchEvent): void {
    const [first, second] = event.touches;
    if (!second) this.#pan(first.delta);
    else if (this.IsCanSuoFang) {
      const scale = pinched(this.node, first, second, this.xishu);
      if (scale !== null) this.pinch(scale);
    }
  }
  protected pinch(scale: number): void {
    this.#return?.stop();
    this.curr_Scale = scale;
    this.node.scale = clamp(scale, this.smallest, LARGEST);
    if (!this.fitsWidth) return;
    this.changescale();
    if (this.IsHadScaleMax && this.node.scale < this.sfbl) this.node.scale = this.sfbl;
  }
  #pan({ x, y }: Point): void {
    const { node, xishu2 } = this;
    if (!this.IsCanMove || node.scale < this.movableFrom) return;
    if (this.fitsWidth) {
      const wider = node.scale > this.#narrowest;
      this.IsCanMoveX = wider;
      if (wider) this.IsCanMoveY = true;
      else node.x = 0;
    }
    this.setResictPos(this.IsCanMoveX ? x * xishu2 : 0, this.IsCanMoveY ? y * xishu2 : 0);
  }
  /** Moves the picture as far as its edges allow. */
  setResictPos(dx = 0, dy = 0): void {
    const { x, y } = this.#slack;
    this.node.setPosition(within(this.node.x + dx, x), within(this.node.y + dy, y));
  }
  tchend(event: TouchEvent): void {
    this.setResictPos();
    this.delta = Math.hypot(event.location.x - this.startpos.x, event.location.y - this.startpos.y);
    // a picture that can't be moved would hide the buttons at its edges
    if (this.IsHadScaleMax && !this.IsCanMove && this.node.scale > this.sfbl)
      this.#return = tween(this.node).to(0.25, { scale: this.sfbl }, 'quadOut').start();
  }
  mousewheel(event: WheelEvent): void {
    if (!this.IsCanSuoFang) return;
    const scale = this.node.scale + (event.amount > 0 ? NOTCH : -NOTCH);
    this.node.scale = clamp(scale, this.sfbl, LARGEST);
    if (this.fitsWidth) this.changescale();
  }

  get #narrowest(): number {
    return this.node.width > 0 ? DESIGN.width / this.node.width : 0;
  }
  /** Never narrower than the design. */
  changescale(): void {
    if (this.node.scale >= this.#narrowest) return;
    this.node.scale = this.#narrowest;
    this.node.x = 0;
  }
}
