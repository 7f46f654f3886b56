import type { Label, RichText } from '#engine';

/** What a voice says before it pauses. */
const PHRASE = /.+?(?:[，。！？；：…]+[”’）]*|$)/gsu;

/** Whole phrases on at most so many lines, of which none is longer than it must be; null: a phrase is too long. */
function byPhrases(letters: string, most: number): string[] | null {
  const phrases = letters.match(PHRASE) ?? [];
  for (let longest = Math.ceil(letters.length / most); longest < letters.length; longest++) {
    const lines: string[] = [];
    for (const phrase of phrases) {
      const last = lines.length - 1;
      if (last >= 0 && lines[last].length + phrase.length <= longest) lines[last] += phrase;
      else lines.push(phrase);
    }
    if (lines.length <= most && lines.every(({ length }) => length <= longest)) return lines;
  }
  return null;
}

/**
 * Breaks a text where a voice pauses, or else into lines of about the same length: the last one is never a lonely word.
 * For the sake of the pauses it may get up to `most` lines.
 */
export function evenLines(text: Label | RichText, widest: number, most = 0): void {
  text.breaks = [];
  let wide = (text.wrap = widest);
  const { lines } = text;
  if (!wide || lines.length < 2) return;
  for (let count = lines.length; count <= Math.max(lines.length, most); count++) {
    const wanted = byPhrases(lines.join(''), count);
    if (!wanted) continue;
    text.breaks = wanted.map((_, i) => wanted.slice(0, i + 1).join('').length);
    if (String(text.lines) === String(wanted)) return;
  }
  text.breaks = [];
  for (let narrow = wide / 2; wide - narrow > 4; ) {
    text.wrap = (wide + narrow) / 2;
    if (text.lines.length > lines.length) narrow = text.wrap;
    else wide = text.wrap;
  }
  text.wrap = wide;
}
