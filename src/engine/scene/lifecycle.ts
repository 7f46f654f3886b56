// Calls the hooks of components.
import type { Component } from './Component.ts';
import { guarded } from './log.ts';
import type { Node } from './Node.ts';
import { everyFrame } from './phases.ts';

const unstarted = new Set<Component>();
const updating = new Set<Component>();
const lateUpdating = new Set<Component>();

function load(component: Component): void {
  if (component.state.loaded) return;
  component.state.loaded = true;
  guarded(`${component.constructor.name}.onLoad`, () => component.onLoad?.());
}

/** Calls `onLoad` if that is due, and `onEnable`. */
export function enable(component: Component): void {
  load(component);
  const { state } = component;
  if (state.on || !component.running) return;
  state.on = true;
  if (!state.started) unstarted.add(component);
  if (component.update) updating.add(component);
  if (component.lateUpdate) lateUpdating.add(component);
  guarded(`${component.constructor.name}.onEnable`, () => component.onEnable?.());
}

export function disable(component: Component): void {
  if (!component.state.on) return;
  component.state.on = false;
  for (const list of [unstarted, updating, lateUpdating]) list.delete(component);
  guarded(`${component.constructor.name}.onDisable`, () => component.onDisable?.());
}

/** Activates a node and what is active below it. All components load, parents first, before any is enabled. */
export function activate(node: Node): void {
  const joined: Node[] = [];
  const join = (one: Node) => {
    one.inTree = true;
    joined.push(one);
    // a hook may hide or destroy the node
    for (const component of [...one.components]) if (one.activeInHierarchy) load(component);
    for (const child of [...one.children])
      if (one.activeInHierarchy && child.active && !child.activeInHierarchy && child.parent === one) join(child);
  };
  join(node);
  for (const one of joined) for (const component of [...one.components]) if (one.activeInHierarchy) enable(component);
}

export function deactivate(node: Node): void {
  if (!node.activeInHierarchy) return;
  node.inTree = false;
  for (const component of [...node.components]) disable(component);
  for (const child of [...node.children]) deactivate(child);
}

function start(component: Component): void {
  if (!unstarted.delete(component)) return;
  component.state.started = true;
  guarded(`${component.constructor.name}.start`, () => component.start?.());
}
function update(component: Component, dt: number): void {
  if (component.state.on && component.state.started)
    guarded(`${component.constructor.name}.update`, () => component.update?.(dt));
}
everyFrame('start', () => {
  for (const component of [...unstarted]) start(component);
});
everyFrame('update', (dt) => {
  for (const component of [...updating]) update(component, dt);
});
everyFrame('afterUpdate', (dt, paused) => {
  if (!paused) return;
  for (const component of [...updating]) {
    if (component.clock !== 'always') continue;
    start(component);
    update(component, dt);
  }
});
everyFrame('lateUpdate', (dt) => {
  for (const component of [...lateUpdating])
    if (component.state.on && component.state.started)
      guarded(`${component.constructor.name}.lateUpdate`, () => component.lateUpdate?.(dt));
});

/** How many components take part in frames, for leak checks. */
export const runningCount = () => updating.size + lateUpdating.size + unstarted.size;
