import type { Component } from '../scene/Component.ts';
import type { Point } from '../scene/Node.ts';

/** Design units in one of the solver's metres: it works best with things of some metres. */
export const METRE = 32;

/** Sizes that code gives to a live node are final: the scale which the node has at that moment doesn't count again. */
export const scaleToday = ({ state, node }: Component): Point =>
  state.loaded ? { x: node.scaleX || 1, y: node.scaleY || 1 } : { x: 1, y: 1 };
