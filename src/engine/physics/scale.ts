import type { Component } from '../scene/Component.ts';
import type { Point } from '../scene/Node.ts';

/** Design units in one metre of the solver, which works best with things of some metres. */
export const UNITS_PER_METRE = 32;

/** The node's scale when code sets a size. Later only changes of the scale count. */
export const currentScale = ({ state, node }: Component): Point =>
  state.loaded ? { x: node.scaleX || 1, y: node.scaleY || 1 } : { x: 1, y: 1 };
