import type { Label, RichText } from '#engine';

/** Text up to the next punctuation mark. */
const PHRASE = /.+?(?:[，。！？；：…]+[”’）]*|$)/gsu;
/** Created on first use, which takes a moment. */
let segmenter: Intl.Segmenter | null = null;
/** No line begins with these marks and particles, or ends with an opening mark. */
const NO_BREAK = /\n([，。！？；：、…～”’）的了着吗么呢吧啊呀啦])|([“‘（])\n/gu;

const splitAtPunctuation = (letters: string): string[] => letters.match(PHRASE) ?? [];
function splitIntoWords(letters: string): string[] {
  if (typeof Intl !== 'object' || !Intl.Segmenter) return [letters]; // a host without it
  segmenter ??= new Intl.Segmenter('zh', { granularity: 'word' });
  const parts = Array.from(segmenter.segment(letters), ({ segment }) => segment);
  return parts.join('\n').replace(NO_BREAK, '$1$2').split('\n');
}

/** Distributes the parts over at most `most` lines that are as short as possible; null if a part is too long. */
function distribute(parts: string[], most: number): string[] | null {
  const { length: all } = parts.join('');
  for (let longest = Math.ceil(all / most); longest < all; longest++) {
    const lines: string[] = [];
    for (const part of parts) {
      const last = lines.length - 1;
      if (last >= 0 && lines[last].length + part.length <= longest) lines[last] += part;
      else lines.push(part);
    }
    if (lines.length <= most && lines.every(({ length }) => length <= longest)) return lines;
  }
  return null;
}
/** Breaks the text between parts; false if they don't fit its width. */
function tryBreaks(text: Label | RichText, parts: string[], most: number): boolean {
  const wanted = distribute(parts, most);
  text.breaks = wanted?.map((_, i) => wanted.slice(0, i + 1).join('').length) ?? [];
  return !!wanted && String(text.lines) === String(wanted);
}

/**
 * Breaks a text after punctuation, or else between words, into lines of about the same length, so that no single word
 * is left over. To break after punctuation it may use up to `most` lines.
 */
export function balanceLines(text: Label | RichText, widest: number, most = 0): void {
  text.breaks = [];
  let wide = (text.wrap = widest);
  const { lines } = text;
  if (!wide || lines.length < 2) return;
  const letters = lines.join('');
  for (let count = lines.length; count <= Math.max(lines.length, most); count++)
    if (tryBreaks(text, splitAtPunctuation(letters), count)) return;
  if (tryBreaks(text, splitIntoWords(letters), lines.length)) return;
  text.breaks = [];
  for (let narrow = wide / 2; wide - narrow > 4; ) {
    text.wrap = (wide + narrow) / 2;
    if (text.lines.length > lines.length) narrow = text.wrap;
    else wide = text.wrap;
  }
  text.wrap = wide;
}
