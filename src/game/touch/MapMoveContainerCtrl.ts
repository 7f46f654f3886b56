import {
  app,
  clamp,
  DESIGN,
  input,
  layoutNow,
  type Node,
  nextFrame,
  type Point,
  type TouchEvent,
  type WheelEvent,
  Widget,
} from '#engine';
import { pinched, within } from './panZoom.ts';

export interface MapMoveParams {
  /** Pinch and wheel zoom. */
  canscale: boolean;
  canx?: boolean;
  cany?: boolean;
  maxScale: number;
  /** These fit the map's design size into the view. */
  widthShowAll: boolean;
  fixedHeight: boolean;
  fixedWidth: boolean;
  _width: number;
  _height: number;
}
const MOST_WHEELED = 4;

/** Pans and zooms a large node inside its parent, so that no gap ever shows. */
export class MapMoveContainerCtrl {
  readonly node: Node;
  readonly param: MapMoveParams;
  #minScale: number;
  #maxScale: number;
  #shift: Point = { x: 0, y: 0 };

  constructor(node: Node, params: Partial<MapMoveParams> = {}) {
    this.node = node;
    this.param = {
      canscale: false,
      maxScale: 1.2,
      widthShowAll: false,
      fixedHeight: false,
      fixedWidth: false,
      _width: node.width,
      _height: node.height,
      ...params,
    };
    // a view that is stretched to the screen has its real size only now
    if (this.#view.tryGet(Widget)) layoutNow(this.#view);
    const { maxScale, widthShowAll, fixedHeight, fixedWidth, _width, _height } = this.param;
    const { width, height } = this.#view;
    this.#minScale = DESIGN.width / node.width;
    this.#maxScale = Math.min(maxScale, node.width / DESIGN.width);
    if (widthShowAll) {
      this.#minScale = Math.min(height / _height, width / _width);
      this.#maxScale = 1;
      node.scale = width / _width;
      this.setResictPos();
    }
    if (fixedHeight) node.scale = height / _height;
    if (fixedWidth) node.scale = width / _width;
  }
  get #view(): Node {
    return this.node.parent!;
  }

  start(): this {
    this.node.on('touch-move', this.#moved, this);
    this.node.on('destroyed', this.stop, this);
    app.events.on('resize', this.#resized, this);
    if (!this.param.canscale) return this;
    this.node.on('wheel', this.#wheeled, this);
    input.allowMultiTouch(this.node);
    return this;
  }
  stop(): void {
    this.node.offTarget(this);
    app.events.offTarget(this);
  }

  /** Once the view has its new size. */
  #resized(): void {
    nextFrame(() => this.node.isValid && this.setResictPos());
  }
  #moved(event: TouchEvent): void {
    const [first, second] = event.touches;
    if (second) {
      const scale = this.param.canscale && pinched(this.node, first, second, 0.15);
      if (scale) this.#zoom(scale);
      return;
    }
    const { node, param } = this;
    const wide = node.width * node.scaleX > this.#view.width;
    const high = node.height * node.scaleY > this.#view.height;
    this.setResictPos(
      param.canx !== false && wide ? first.delta.x : 0,
      param.cany !== false && high ? first.delta.y : 0,
    );
  }
  #wheeled(event: WheelEvent): void {
    event.stop();
    this.#zoom(Math.min(MOST_WHEELED, this.node.scale + (event.amount > 0 ? 0.05 : -0.05)));
  }
  #zoom(scale: number): void {
    this.node.scale = clamp(scale, this.#minScale, this.#maxScale);
    this.setResictPos();
  }

  /** Moves the map as far as its edges allow, and returns by how much. */
  setResictPos(dx = 0, dy = 0): Point {
    const { node } = this;
    const { width, height } = this.#view;
    const x = within(node.x + dx, (node.width * node.scaleX - width) / 2);
    const y = within(node.y + dy, (node.height * node.scaleY - height) / 2);
    this.#shift.x = x - node.x;
    this.#shift.y = y - node.y;
    node.setPosition(x, y);
    return this.#shift;
  }
}
