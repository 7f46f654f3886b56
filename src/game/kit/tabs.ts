import { type Node, node, sprite, toggle } from '#engine';
import { playClick } from '../sound/clickSound.ts';
import { bright, type Children, heading } from './style.ts';

type ToggleOptions = Parameters<typeof toggle>[1];
const HEIGHT = 76;

/** A tab above a well, bright while it is selected. Put several of them under a `ToggleGroup`. */
export function tab(
  name: string,
  text: string,
  options: ToggleOptions & { textX?: number } = {},
  children: Children = [],
): Node {
  const { w = 270, textX: x = 0, ...rest } = options;
  const shrink = w - 40;
  const mark = sprite('mark', 'communal2/texture/tab/on', { w, h: HEIGHT }, [
    bright('text', text, 'yellow', { size: 34, shrink, x, y: 2 }),
  ]);
  const plain = sprite('plain', 'communal2/texture/tab/off', { w, h: HEIGHT - 8, y: -4 }, [
    heading('text', text, { size: 32, shrink, x, color: 0x8a5f33 }),
  ]);
  const made = toggle(name, { w, h: HEIGHT, press: 0.97, ...rest, mark, plain }, [plain, mark, ...children]);
  made.on('click', playClick);
  return made;
}

/** Tabs side by side from the left edge of `w`. */
export function tabRow(name: string, options: { y: number; w: number; gap?: number }, tabs: Node[]): Node {
  const { y, w, gap = 10 } = options;
  let x = -w / 2;
  for (const one of tabs) {
    one.x = x + one.width / 2;
    x += one.width + gap;
  }
  return node(name, { y }, tabs);
}
