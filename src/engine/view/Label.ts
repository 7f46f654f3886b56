import { type Children, type NodeOptions, node, withDefaults } from '../scene/build.ts';
import type { Node } from '../scene/Node.ts';
import type { Run } from './text/layout.ts';
import { ALIGNMENT, DEFAULT_STYLE, type TextStyle } from './text/style.ts';
import { TextView } from './text/TextView.ts';

/** Text in one style. Its colour is the node's. */
export class Label extends TextView {
  protected runs(text: string): Run[] {
    return [{ text }];
  }
}

export interface TextOptions extends NodeOptions, Partial<TextStyle> {}

/**
 * A node with text. It grows from its position, to the right, both sides or the left as aligned; with w or h given the
 * text lies inside that box.
 */
export function textNode(
  view: TextView,
  name: string,
  text: string | number,
  options: TextOptions,
  children: Children,
): Node {
  const style = withDefaults(DEFAULT_STYLE, options);
  const { w, h, anchor = [ALIGNMENT[style.align], 0.5], use = [] } = options;
  view.set({ text: text as string, style, keepWidth: w !== undefined, keepHeight: h !== undefined });
  const made = node(name, { ...options, anchor, use: [view, ...use] }, children);
  view.fitNode();
  return made;
}

export const label = (name: string, text: string | number, options: TextOptions = {}, children: Children = []): Node =>
  textNode(new Label(), name, text, options, children);
