import { Bounds, Container, DEG_TO_RAD, Matrix, type RenderGroup } from 'pixi.js';
import { type Component, type ComponentClass, isNamed } from './Component.ts';
import { clamp } from './clamp.ts';
import { Emitter, type Listener } from './Emitter.ts';
import { activate, deactivate, disable, enable } from './lifecycle.ts';
import { guarded, warn } from './log.ts';
import { everyFrame } from './phases.ts';

export interface Point {
  x: number;
  y: number;
}
export interface Box {
  x: number;
  y: number;
  width: number;
  height: number;
}
/** An event that bubbles from a node to the root. Capturing listeners above get it first. */
export interface BubblingEvent {
  type: string;
  bubbles?: boolean;
  target?: Node | null;
  currentTarget?: Node | null;
  stopped?: boolean;
}

const unordered = new Set<Node>();
everyFrame('draw', () => {
  for (const node of unordered) node.sortViews();
  unordered.clear();
});

const nameOf = (type: ComponentClass<Component> | string) => (typeof type === 'string' ? type : type.name);

/**
 * A node of the scene: position, size, children, components, events. y points up, angles are degrees counter-clockwise,
 * a child's (0, 0) is its parent's anchor point.
 */
export class Node {
  name: string;
  /** Any number, for game code. */
  tag = 0;
  /** The PixiJS container. Only the node and its visual components change its children. */
  readonly view = new Container();

  #parent: Node | null = null;
  #children: Node[] = [];
  #components: Component[] = [];
  #active = true;
  #inTree = false;
  #valid = true;
  #ending = false;
  #angle = 0;
  #anchorX = 0.5;
  #anchorY = 0.5;
  #width = 0;
  #height = 0;
  #opacity = 255;
  #zIndex = 0;
  #color = 0xffffff;
  #events = new Emitter();
  #capture = new Emitter();

  constructor(name = '') {
    this.name = name;
    this.view.sortableChildren = true;
  }

  /** Several fields at once. */
  set<T extends Node>(this: T, fields: Partial<T>): T {
    return Object.assign(this, fields);
  }

  // ------------------------------------------------------------ place and look

  get x(): number {
    return this.view.position.x;
  }
  set x(value: number) {
    this.view.position.x = value;
  }
  get y(): number {
    return this.view.position.y;
  }
  set y(value: number) {
    this.view.position.y = value;
  }
  get position(): Point {
    return { x: this.x, y: this.y };
  }
  set position(point: Point) {
    this.view.position.set(point.x, point.y);
  }
  setPosition(x: number, y: number): void {
    this.view.position.set(x, y);
  }

  get scaleX(): number {
    return this.view.scale.x;
  }
  set scaleX(value: number) {
    this.view.scale.x = value;
  }
  get scaleY(): number {
    return this.view.scale.y;
  }
  set scaleY(value: number) {
    this.view.scale.y = value;
  }
  /** Scale of both axes. Reads the horizontal one. */
  get scale(): number {
    return this.view.scale.x;
  }
  set scale(value: number) {
    this.view.scale.set(value, value);
  }

  get angle(): number {
    return this.#angle;
  }
  set angle(value: number) {
    this.#angle = value;
    this.view.rotation = value * DEG_TO_RAD;
  }

  get anchorX(): number {
    return this.#anchorX;
  }
  get anchorY(): number {
    return this.#anchorY;
  }
  setAnchor(x: number, y = x): void {
    if (x === this.#anchorX && y === this.#anchorY) return;
    this.#anchorX = x;
    this.#anchorY = y;
    this.#events.emit('size-changed');
  }

  get width(): number {
    return this.#width;
  }
  set width(value: number) {
    this.setSize(value, this.#height);
  }
  get height(): number {
    return this.#height;
  }
  set height(value: number) {
    this.setSize(this.#width, value);
  }
  setSize(width: number, height: number): void {
    if (width === this.#width && height === this.#height) return;
    this.#width = width;
    this.#height = height;
    this.#events.emit('size-changed');
  }

  /** 0 to 255, also for everything below. A node with 0 still takes touches. */
  get opacity(): number {
    return this.#opacity;
  }
  set opacity(value: number) {
    this.#opacity = clamp(value, 0, 255);
    this.view.alpha = this.#opacity / 255;
  }
  /** Tint of this node's picture alone, 0xRRGGBB. */
  get color(): number {
    return this.#color;
  }
  set color(value: number) {
    if (value === this.#color) return;
    this.#color = value;
    this.#events.emit('color-changed');
  }
  /** Tint of this node and all below it, 0xRRGGBB. */
  get light(): number {
    return this.view.tint;
  }
  set light(value: number) {
    this.view.tint = value;
  }
  /** False: not drawn, but still active. */
  get drawn(): boolean {
    return this.view.renderable;
  }
  set drawn(value: boolean) {
    this.view.renderable = value;
  }
  /** Drawing order among siblings. Equal ones are drawn in the order of `children`, which doesn't change. */
  get zIndex(): number {
    return this.#zIndex;
  }
  set zIndex(value: number) {
    if (value === this.#zIndex) return;
    this.#zIndex = value;
    this.#parent?.childrenChanged();
  }

  // ------------------------------------------------------------ tree

  get parent(): Node | null {
    return this.#parent;
  }
  get children(): readonly Node[] {
    return this.#children;
  }
  /** Children as they are drawn, back to front. */
  get drawOrder(): Node[] {
    return [...this.#children].sort((a, b) => a.zIndex - b.zIndex);
  }

  addChild<T extends Node>(child: T, index = this.#children.length): T {
    if (!this.#valid || !child.isValid) {
      warn(`"${child.name}" not added: ${this.#valid ? 'it' : `"${this.name}"`} is destroyed`);
      return child;
    }
    if (child.#parent === this) {
      child.siblingIndex = index;
      return child;
    }
    child.removeFromParent();
    if (child.#parent || !child.isValid) return child; // a hook moved or ended it meanwhile
    child.#parent = this;
    this.#children.splice(index, 0, child);
    this.view.addChild(child.view);
    this.childrenChanged();
    if (this.#inTree && child.#active) activate(child);
    return child;
  }
  /** Removes the node from its parent. It can be added again elsewhere. */
  removeFromParent(): void {
    const parent = this.#parent;
    if (!parent) return;
    if (this.#inTree) deactivate(this);
    if (this.#parent !== parent) return; // a hook moved it meanwhile
    parent.#children.splice(parent.#children.indexOf(this), 1);
    parent.view.removeChild(this.view);
    this.#parent = null;
    if (parent.isValid) parent.childrenChanged();
  }
  /** Moves the node under another parent without moving it on the screen. */
  moveTo(parent: Node): void {
    const place = this.toWorld();
    const [from, to] = [this.worldMatrix(), parent.worldMatrix()];
    const relative = to.invert().append(from);
    parent.addChild(this);
    this.position = parent.toLocal(place);
    if (!Number.isFinite(relative.a + relative.d)) return;
    const [width, height] = [Math.hypot(relative.a, relative.b), Math.hypot(relative.c, relative.d)];
    const mirrored = relative.a * relative.d - relative.b * relative.c < 0;
    this.scaleX = width;
    this.scaleY = mirrored ? -height : height;
    this.angle = Math.atan2(relative.b, relative.a) / DEG_TO_RAD;
  }

  get siblingIndex(): number {
    return this.#parent ? this.#parent.#children.indexOf(this) : 0;
  }
  set siblingIndex(index: number) {
    const parent = this.#parent;
    if (!parent) return;
    parent.#children.splice(this.siblingIndex, 1);
    parent.#children.splice(index < 0 ? parent.#children.length + 1 + index : index, 0, this);
    parent.childrenChanged();
  }
  /** Makes the node the last sibling, drawn over the others of its zIndex. */
  raise(): void {
    this.siblingIndex = -1;
  }
  /** @internal Order, number or activity of children has changed. */
  childrenChanged(): void {
    unordered.add(this);
    this.#events.emit('children-changed');
  }
  /** @internal Sets the renderer's drawing order. A node's own pictures are negative, and lie behind its children. */
  sortViews(): void {
    if (this.#valid) this.drawOrder.forEach((child, rank) => void (child.view.zIndex = rank));
  }

  /** A child by name or path "a/b/c"; the first match counts. */
  child(path: string): Node {
    return this.find(path) ?? this.#lacks(`child "${path}"`);
  }
  /** The same for what may be missing. */
  find(path: string): Node | null {
    let node: Node | undefined = this;
    for (const name of path.split('/')) node = node?.children.find((child) => child.name === name);
    return node ?? null;
  }
  #lacks(what: string): never {
    throw new Error(`"${this.name}" has no ${what}`);
  }
  /** First node of that name below this one, depth first. */
  childDeep(name: string): Node {
    return this.findDeep(name) ?? this.#lacks(`node "${name}" below it`);
  }
  /** The same for what may be missing. */
  findDeep(name: string): Node | null {
    for (const child of this.#children) {
      const found = child.name === name ? child : child.findDeep(name);
      if (found) return found;
    }
    return null;
  }
  /** This node and everything below it, parents first. */
  *walk(): Generator<Node> {
    yield this;
    for (const child of [...this.#children]) yield* child.walk();
  }

  get active(): boolean {
    return this.#active;
  }
  set active(value: boolean) {
    if (value === this.#active || !this.#valid) return;
    this.#active = value;
    this.view.visible = value;
    this.#parent?.childrenChanged();
    if (!this.#parent?.activeInHierarchy) return;
    if (value) activate(this);
    else deactivate(this);
  }
  /** Is this node the given one, or below it? */
  isIn(node: Node): boolean {
    for (let one: Node | null = this; one; one = one.#parent) if (one === node) return true;
    return false;
  }
  get activeInHierarchy(): boolean {
    return this.#inTree;
  }
  /** @internal Set by the life cycle, and for the root of the scene. */
  set inTree(value: boolean) {
    this.#inTree = value;
  }
  get isValid(): boolean {
    return this.#valid;
  }

  /** Destroys the node now, with everything below it. */
  destroy(): void {
    if (!this.#valid || this.#ending) return;
    this.#ending = true;
    if (this.#inTree) deactivate(this);
    this.#valid = false;
    const parent = this.#parent;
    if (parent) {
      parent.#children.splice(parent.#children.indexOf(this), 1);
      parent.view.removeChild(this.view);
      this.#parent = null;
    }
    for (const child of [...this.#children]) child.destroy();
    for (const component of [...this.#components]) this.#end(component);
    this.#components = [];
    this.#forgetDrawing();
    this.#events.emit('destroyed');
    this.#events.offAll();
    this.#capture.offAll();
    if (parent?.isValid) parent.childrenChanged();
  }
  /** The renderer makes buffers for a node that a snapshot has drawn, and would keep them for ever. */
  #forgetDrawing(): void {
    const view = this.view as { renderGroup: RenderGroup | null };
    view.renderGroup?.destroy();
    view.renderGroup = null;
  }
  destroyChildren(): void {
    for (const child of [...this.#children]) child.destroy();
  }

  // ------------------------------------------------------------ components

  get components(): readonly Component[] {
    return this.#components;
  }
  add<T extends Component>(component: T): T {
    if (!this.#valid) {
      warn(`component for destroyed node "${this.name}"`);
      return component;
    }
    component.node = this;
    this.#components.push(component);
    if (this.#inTree) enable(component);
    return component;
  }
  get<T extends Component>(type: ComponentClass<T> | string): T {
    return this.tryGet<T>(type) ?? this.#lacks(nameOf(type));
  }
  /** The same for what may be missing. */
  tryGet<T extends Component>(type: ComponentClass<T> | string): T | null {
    return this.getAll<T>(type)[0] ?? null;
  }
  getAll<T extends Component>(type: ComponentClass<T> | string): T[] {
    const fits = (c: Component) => (typeof type === 'string' ? isNamed(c, type) : c instanceof type);
    return this.#components.filter(fits) as T[];
  }
  /** First component on this node or below it. */
  getBelow<T extends Component>(type: ComponentClass<T> | string): T {
    return this.tryGetBelow<T>(type) ?? this.#lacks(`${nameOf(type)} on it or below`);
  }
  /** The same for what may be missing. */
  tryGetBelow<T extends Component>(type: ComponentClass<T> | string): T | null {
    for (const node of this.walk()) {
      const found = node.tryGet<T>(type);
      if (found) return found;
    }
    return null;
  }
  getAllBelow<T extends Component>(type: ComponentClass<T> | string): T[] {
    return [...this.walk()].flatMap((node) => node.getAll<T>(type));
  }
  removeComponent(component: Component): void {
    const index = this.#components.indexOf(component);
    if (index < 0) return;
    this.#components.splice(index, 1);
    disable(component);
    this.#end(component);
  }
  /** @internal */
  componentSwitched(component: Component): void {
    if (!this.#inTree) return;
    if (component.enabled) enable(component);
    else disable(component);
  }
  #end(component: Component): void {
    if (component.state.destroyed) return;
    component.state.destroyed = true;
    if (component.state.loaded) guarded(`${component.constructor.name}.onDestroy`, () => component.onDestroy?.());
  }

  // ------------------------------------------------------------ events

  on(name: string, call: Listener, target?: unknown): void {
    this.#events.on(name, call, target);
  }
  once(name: string, call: Listener, target?: unknown): void {
    this.#events.once(name, call, target);
  }
  off(name: string, call?: Listener, target?: unknown): void {
    this.#events.off(name, call, target);
    this.#capture.off(name, call, target);
  }
  offTarget(target: unknown): void {
    this.#events.offTarget(target);
    this.#capture.offTarget(target);
  }
  /** Listens to bubbling events before the nodes below do. */
  onCapture(name: string, call: Listener, target?: unknown): void {
    this.#capture.on(name, call, target);
  }
  /** Emits to the listeners of this node alone. */
  emit(name: string, ...args: unknown[]): void {
    this.#events.emit(name, ...args);
  }
  has(name: string): boolean {
    return this.#events.has(name);
  }
  /** Lets an event bubble from this node. The object can be used again. */
  dispatch(event: BubblingEvent): void {
    event.target = this;
    event.stopped = false;
    const line: Node[] = [];
    for (let node: Node | null = this; node; node = node.#parent) line.push(node);
    for (const node of line.slice(1).reverse()) {
      event.currentTarget = node;
      node.#capture.emit(event.type, event);
      if (event.stopped) return;
    }
    for (const node of event.bubbles === false ? [this] : line) {
      event.currentTarget = node;
      node.#events.emit(event.type, event);
      if (event.stopped) return;
    }
  }

  // ------------------------------------------------------------ spaces

  /**
   * Matrix from this node's space to the world, never outdated. The world's (0, 0) is the screen's lower left corner.
   */
  worldMatrix(): Matrix {
    const matrix = new Matrix();
    for (let node: Node | null = this; node; node = node.#parent) {
      node.view.updateLocalTransform();
      matrix.prepend(node.view.localTransform);
    }
    return matrix;
  }
  /** Converts a point of this node's space to the world. */
  toWorld(point: Point = { x: 0, y: 0 }): Point {
    const { x, y } = this.worldMatrix().apply(point);
    return { x, y };
  }
  toLocal(worldPoint: Point): Point {
    const { x, y } = this.worldMatrix().applyInverse(worldPoint);
    // at scale 0 there is no result, and NaN would spread to other nodes
    return { x: Number.isFinite(x) ? x : 0, y: Number.isFinite(y) ? y : 0 };
  }
  /** This node's position as seen from another parent. */
  placeUnder(parent: Node): Point {
    return parent.toLocal(this.toWorld());
  }
  /** Own rectangle, relative to the anchor point. */
  get localBox(): Box {
    const { width, height } = this;
    return { x: -width * this.#anchorX, y: -height * this.#anchorY, width, height };
  }
  /** Top left, top right, bottom right, bottom left in the world. */
  worldCorners(): Point[] {
    const { x, y, width, height } = this.localBox;
    const matrix = this.worldMatrix();
    return [
      { x, y: y + height },
      { x: x + width, y: y + height },
      { x: x + width, y },
      { x, y },
    ].map((corner) => {
      const point = matrix.apply(corner);
      return { x: point.x, y: point.y };
    });
  }
  /** Bounding box in the world of this node, or of another rectangle in its space. */
  worldBox({ x, y, width, height } = this.localBox): Box {
    const box = new Bounds(x, y, x + width, y + height);
    box.applyMatrix(this.worldMatrix());
    return { x: box.x, y: box.y, width: box.width, height: box.height };
  }
  /** Is a point of the world inside this node's rectangle? */
  contains(worldPoint: Point): boolean {
    const point = this.toLocal(worldPoint);
    const { x, y, width, height } = this.localBox;
    return point.x >= x && point.x <= x + width && point.y >= y && point.y <= y + height;
  }
}
