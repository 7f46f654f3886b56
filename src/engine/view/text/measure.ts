import { makeCanvas } from '../../assets/images.ts';

export type FontName = 'title' | 'text';

let context: CanvasRenderingContext2D | null = null;
let font = '';
const widths = new Map<string, Map<string, number>>();

/** Under which names the device knows the fonts; some hosts choose the names. */
export const families = { latin: 'latin', title: 'title', text: 'text' };
/** Some hosts have each font in parts. */
const inParts = (name: FontName) => `"${families[name]}", "${name}-soon", "${name}-more"`;
/**
 * The title font has a box for a zero: its digits, letters and signs come from a font of their own. What all of them
 * lack, such as in a player's name, comes from the device.
 */
export const fontOf = (name: FontName, size: number) => {
  const title = name === 'title' ? `"${families.latin}", ${inParts('title')}, ` : '';
  return `${size}px ${title}${inParts('text')}, sans-serif`;
};

/** Width of one character at size 100; all sizes follow from it. */
function charWidth(name: FontName, char: string): number {
  let known = widths.get(name);
  if (!known) widths.set(name, (known = new Map()));
  let width = known.get(char);
  if (width === undefined) {
    context ??= makeCanvas(1, 1).context;
    const wanted = fontOf(name, 100);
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
