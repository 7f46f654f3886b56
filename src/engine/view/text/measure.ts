import { makeCanvas } from '../../assets/canvas.ts';

export type FontName = 'title' | 'text';

let context: CanvasRenderingContext2D | null = null;
let font = '';
const widths = new Map<string, Map<string, number>>();

/** Under which names the device knows the fonts; some hosts choose the names. */
export const families = { latin: 'latin', title: 'title', text: 'text' };
/** Some hosts have each font in parts. */
const inParts = (name: FontName) => `"${families[name]}", "${name}-soon", "${name}-more"`;
/** Quotation marks, dots and dashes that the latin font has, too, but small and low between Chinese characters. */
const CHINESE_MARKS = /([“”‘’…—]+)/;
/**
 * The title font has a box for a zero: its digits, letters and signs come from a font of their own. What all of them
 * lack, such as in a player's name, comes from the device.
 */
const fontOf = (name: FontName, size: number, text: string) => {
  const latin = CHINESE_MARKS.test(text) ? '' : `"${families.latin}", `;
  const title = name === 'title' ? `${latin}${inParts('title')}, ` : '';
  return `${size}px ${title}${inParts('text')}, sans-serif`;
};

/** Width of one character at size 100; all sizes follow from it. */
function charWidth(name: FontName, char: string): number {
  let known = widths.get(name);
  if (!known) widths.set(name, (known = new Map()));
  let width = known.get(char);
  if (width === undefined) {
    context ??= makeCanvas(1, 1).context;
    const wanted = fontOf(name, 100, char);
    if (font !== wanted) context.font = font = wanted;
    width = context.measureText(char).width;
    known.set(char, width);
  }
  return width;
}

export function textWidth(name: FontName, size: number, text: string): number {
  let width = 0;
  for (const char of text) width += charWidth(name, char);
  return (width * size) / 100;
}

/** Grows when a font has come: what was laid out before is out of date. */
export let fontsKnown = 0;
export function forgetWidths(): void {
  widths.clear();
  fontsKnown++;
}

/** The stretches of a text that one font writes, and where each begins. */
export function stretches(name: FontName, size: number, text: string): { text: string; x: number; font: string }[] {
  const parts = name === 'title' ? text.split(CHINESE_MARKS).filter(Boolean) : [text];
  let end = 0;
  return parts.map((part) => {
    const x = end;
    if (parts.length > 1) end += textWidth(name, size, part);
    return { text: part, x, font: fontOf(name, size, part) };
  });
}
