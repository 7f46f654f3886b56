import { type Children, chosen, type NodeOptions, node } from '../scene/build.ts';
import type { Node } from '../scene/Node.ts';
import type { Run } from './text/layout.ts';
import { type Look, ROOM_LEFT, USUAL } from './text/look.ts';
import { TextView } from './text/TextView.ts';

/** Text in one look. Its colour is the node's. */
export class Label extends TextView {
  protected runs(text: string): Run[] {
    return [{ text }];
  }
}

export interface TextOptions extends NodeOptions, Partial<Look> {}

/** A node with text. Left, centred and right-aligned text grows from the node's place; with w or h given it lies inside that box. */
export function textNode(
  view: TextView,
  name: string,
  text: string | number,
  options: TextOptions,
  children: Children,
): Node {
  const look = chosen(USUAL, options);
  const { w, h, anchor = [ROOM_LEFT[look.align], 0.5], use = [] } = options;
  view.set({ text: text as string, look, keepWidth: w !== undefined, keepHeight: h !== undefined });
  const made = node(name, { ...options, anchor, use: [view, ...use] }, children);
  view.fitNode();
  return made;
}

export const label = (name: string, text: string | number, options: TextOptions = {}, children: Children = []): Node =>
  textNode(new Label(), name, text, options, children);
