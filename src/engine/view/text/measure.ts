import { makeCanvas } from '../../assets/canvas.ts';

export type FontName = 'title' | 'text';

let context: CanvasRenderingContext2D | null = null;
let font = '';
const widths = new Map<string, Map<string, number>>();

/** Names of the fonts on the device; some hosts choose their own. */
export const families = { latin: 'latin', title: 'title', text: 'text' };
/** Font families in the browser, which loads each font in parts. */
const inParts = (name: FontName) => `"${families[name]}", "${name}-soon", "${name}-more"`;
/** Marks that the latin font also has, but too small and low between Chinese characters. */
const CHINESE_MARKS = /([“”‘’…—]+)/;
/**
 * The title font's digits, letters and signs come from the latin font, since it draws boxes for some. Characters that
 * all lack, such as in a player's name, come from the device.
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

/** Changes when a font was loaded: older layouts are outdated. */
export let fontsKnown = 0;
export function forgetWidths(): void {
  widths.clear();
  fontsKnown++;
}

/** The parts of a text that one font can draw, and where each begins. */
export function stretches(name: FontName, size: number, text: string): { text: string; x: number; font: string }[] {
  const parts = name === 'title' ? text.split(CHINESE_MARKS).filter(Boolean) : [text];
  let end = 0;
  return parts.map((part) => {
    const x = end;
    if (parts.length > 1) end += textWidth(name, size, part);
    return { text: part, x, font: fontOf(name, size, part) };
  });
}
