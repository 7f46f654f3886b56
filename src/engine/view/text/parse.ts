import type { Run } from './layout.ts';

export interface RichRun extends Omit<Run, 'picture'> {
  picture?: { src: string; w?: number; h?: number };
}

const TAG = /<(?:(\/?)(color|c|size|b)(?:=["']?(#?\w+)["']?)?|(br)\s*\/?|(img)\s+([^>]*?)\/?)>/gi;
const ENTITIES: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', nbsp: '\u00a0' };
const plain = (text: string) => text.replace(/&(\w+);/g, (whole, name) => ENTITIES[name] ?? whole);

const attribute = (text: string, name: string) =>
  new RegExp(`\\b${name}\\s*=\\s*(?:"([^"]*)"|'([^']*)'|([^\\s/"'][^\\s"']*))`, 'i')
    .exec(text)
    ?.slice(1)
    .find((value) => value !== undefined);
const length = (text: string | undefined) => (text && Number(text) > 0 ? Number(text) : undefined);
const colorOf = (text = '') => (/^#[\da-f]{6}/i.test(text) ? Number.parseInt(text.slice(1, 7), 16) : undefined);
function pictureOf(attributes: string): RichRun['picture'] {
  const src = attribute(attributes, 'src');
  const [w, h] = ['width', 'height'].map((name) => length(attribute(attributes, name)));
  return src ? { src, w, h } : undefined;
}

/**
 * Reads colours (closed by </c> or </color>), sizes, bold, pictures and line breaks. Anything else, like "1 < 2", stays
 * text.
 */
export function parseRichText(text: string): RichRun[] {
  const runs: RichRun[] = [];
  const colors: (number | undefined)[] = [];
  const sizes: (number | undefined)[] = [];
  const bolds: true[] = [];
  let from = 0;
  const add = (words: string) => {
    if (words) runs.push({ text: plain(words), color: colors.at(-1), size: sizes.at(-1), bold: bolds.at(-1) });
  };
  for (const match of text.matchAll(TAG)) {
    const [whole, closing, kind = '', value, br, img, attributes] = match;
    add(text.slice(from, match.index));
    from = match.index + whole.length;
    const change = <T>(open: T[], said: T) => (closing ? open.pop() : open.push(said));
    const name = kind.toLowerCase();
    if (br) add('\n');
    else if (name === 'b') change(bolds, true);
    else if (name === 'size') change(sizes, length(value));
    else if (!img) change(colors, colorOf(value));
    else {
      const picture = pictureOf(attributes);
      if (picture) runs.push({ text: '', size: sizes.at(-1), picture });
    }
  }
  add(text.slice(from));
  return runs;
}
