import { type Children, configure, type NodeOptions } from '../scene/build.ts';
import { Node } from '../scene/Node.ts';
import type { Run } from './text/layout.ts';
import type { FontName } from './text/measure.ts';
import { TextView } from './text/TextView.ts';

/** Text in one look. Its colour is the node's. */
export class Label extends TextView {
  protected runs(text: string): Run[] {
    return [{ text }];
  }
}

export interface TextOptions extends NodeOptions {
  size?: number;
  font?: FontName;
  edge?: number | null;
  edgeWidth?: number;
  align?: 'left' | 'center' | 'right';
  wrap?: number;
  line?: number;
  shrink?: number;
  maxLines?: number;
  grey?: boolean;
}

/** A node with text. Left, centred and right-aligned text grows from the node's place; with w or h given it lies inside that box. */
export function textNode(
  view: TextView,
  name: string,
  text: string | number,
  options: TextOptions,
  children: Children,
): Node {
  const made = new Node(name);
  const { size, font, edge, edgeWidth, align, wrap, line, shrink, maxLines, grey, use = [], ...rest } = options;
  const look = { size, font, edge, edgeWidth, align, wrap, line, shrink, maxLines, grey };
  for (const [key, value] of Object.entries(look)) if (value !== undefined) view.set({ [key]: value });
  view.keepWidth = rest.w !== undefined;
  view.keepHeight = rest.h !== undefined;
  view.text = text as string;
  rest.anchor ??= [{ left: 0, center: 0.5, right: 1 }[view.align], 0.5];
  configure(made, { ...rest, use: [view, ...use] });
  view.fitNode();
  for (const child of children) if (child) made.addChild(child);
  return made;
}

export const label = (name: string, text: string | number, options: TextOptions = {}, children: Children = []): Node =>
  textNode(new Label(), name, text, options, children);
