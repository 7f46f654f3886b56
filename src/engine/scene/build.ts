// Functions to build node trees, for prefabs.
import { Component } from './Component.ts';
import { Node } from './Node.ts';

export interface NodeOptions {
  x?: number;
  y?: number;
  w?: number;
  h?: number;
  /** One number for both axes. */
  anchor?: number | [number, number];
  scale?: number | [number, number];
  angle?: number;
  opacity?: number;
  color?: number;
  z?: number;
  tag?: number;
  active?: boolean;
  /** Components in the order in which they load. */
  use?: Component[];
}
/** False and null are left out: `wet && puddle()`. */
export type Children = (Node | false | null | undefined)[];

export function node(name: string, options: NodeOptions = {}, children: Children = []): Node {
  const made = new Node(name);
  configure(made, options);
  for (const child of children) if (child) made.addChild(child);
  return made;
}

export function configure(made: Node, options: NodeOptions): void {
  const { x = made.x, y = made.y, w = made.width, h = made.height, anchor, scale } = options;
  made.setPosition(x, y);
  if (typeof anchor === 'number') made.setAnchor(anchor);
  else if (anchor) made.setAnchor(...anchor);
  if (w !== made.width || h !== made.height) made.setSize(w, h);
  if (typeof scale === 'number') made.scale = scale;
  else if (scale) [made.scaleX, made.scaleY] = scale;
  if (options.angle !== undefined) made.angle = options.angle;
  if (options.opacity !== undefined) made.opacity = options.opacity;
  if (options.color !== undefined) made.color = options.color;
  if (options.z !== undefined) made.zIndex = options.z;
  if (options.tag !== undefined) made.tag = options.tag;
  for (const component of options.use ?? []) made.add(component);
  if (options.active === false) made.active = false;
}

/** The defaults, replaced by given values. */
export function withDefaults<T extends object>(defaults: Readonly<T>, given: Partial<T>): T {
  const made: T = { ...defaults };
  for (const key of Object.keys(defaults) as (keyof T)[]) made[key] = given[key] ?? defaults[key];
  return made;
}

/** Builds a new node tree, with components on its root. */
export type Prefab = () => Node;

/** A method of a component, and a text for it. It is data, so that a clone's buttons call the clone. */
export interface Handler {
  target: Component;
  method: string;
  data: string;
}
type With<M extends string> = Component & Record<M, (event: never, data: never) => unknown>;
/** What a method takes as its text. If it took any, a misspelt one would leave a dead button. */
type Text<Method> = Method extends (event: never, data: infer Data extends string) => unknown
  ? string extends Data
    ? "The method has to name its texts: click(event: unknown, name: 'buy' | 'close')"
    : Data
  : never;

export function handler<M extends string>(target: Component & Record<M, (event: never) => unknown>, method: M): Handler;
export function handler<T extends With<M>, M extends string>(target: T, method: M, data: Text<T[M]>): Handler;
export function handler(target: Component, method: string, data = ''): Handler {
  return { target, method, data };
}
/** For several buttons: after `press = handlers(view, 'click')`, `press('buy')` is `handler(view, 'click', 'buy')`. */
export const handlers =
  <T extends With<M>, M extends string>(target: T, method: M) =>
  (data: Text<T[M]>): Handler => ({ target, method, data });

export function callHandler(wired: Handler, event: unknown): void {
  if (!wired.target.isValid) return;
  const method = (wired.target as unknown as Record<string, (event: unknown, data: string) => void>)[wired.method];
  method.call(wired.target, event, wired.data);
}

/** Has each component made this value for itself, like a bound function? Then a clone keeps its own. */
function isOwn(old: unknown, fresh: unknown): boolean {
  if (typeof old === 'function') return typeof fresh === 'function';
  if (!old || !fresh || typeof old !== 'object' || old instanceof Node || old instanceof Component) return false;
  const kind = old.constructor;
  return fresh.constructor === kind && ![Object, Array, Map, Set].some((plain) => plain === kind);
}

/**
 * Copies a node with its children, components and handlers. References inside the tree point to the copies. Listeners,
 * schedules and tweens aren't copied.
 */
export function clone(source: Node): Node {
  const twins = new Map<unknown, unknown>();
  const copyTree = (from: Node): Node => {
    const to = new Node(from.name);
    twins.set(from, to);
    to.position = from.position;
    to.setAnchor(from.anchorX, from.anchorY);
    to.setSize(from.width, from.height);
    to.scaleX = from.scaleX;
    to.scaleY = from.scaleY;
    to.angle = from.angle;
    to.opacity = from.opacity;
    to.color = from.color;
    to.zIndex = from.zIndex;
    to.tag = from.tag;
    for (const component of from.components) {
      const twin = new (component.constructor as new () => Component)();
      twins.set(component, twin);
      to.add(twin);
    }
    for (const child of from.children) to.addChild(copyTree(child));
    to.active = from.active;
    return to;
  };
  const copied = (value: unknown): unknown => {
    if (twins.has(value)) return twins.get(value);
    if (Array.isArray(value)) return value.map(copied);
    if (value instanceof Map) return new Map([...value].map(([key, entry]) => [copied(key), copied(entry)]));
    if (value instanceof Set) return new Set([...value].map(copied));
    if (value && typeof value === 'object' && Object.getPrototypeOf(value) === Object.prototype)
      return Object.fromEntries(Object.entries(value).map(([key, entry]) => [key, copied(entry)]));
    return value;
  };
  const root = copyTree(source);
  for (const [from, to] of twins) {
    if (!(from instanceof Component)) continue;
    const [old, fresh] = [from as unknown as Record<string, unknown>, to as Record<string, unknown>];
    for (const key of Object.keys(old))
      if (key !== 'node' && key !== 'state' && !isOwn(old[key], fresh[key])) fresh[key] = copied(old[key]);
    for (const key of (from.constructor as typeof Component).copied) fresh[key] = copied(old[key]);
    (to as Component).enabled = from.enabled;
  }
  return root;
}

/** A new tree from a prefab, or a copy of a node. */
export const instantiate = (source: Prefab | Node): Node => (source instanceof Node ? clone(source) : source());
