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

/**
 * Colours (closed by </c> or </color>), sizes, bold, pictures and line breaks. What is no tag of these stays text, so
 * "1 < 2" and a half-typed tag do no harm.
 */
export function parseRichText(text: string): RichRun[] {
  const runs: RichRun[] = [];
  const colors: (number | undefined)[] = [];
  const sizes: (number | undefined)[] = [];
  let bold = 0;
  let from = 0;
  const add = (words: string) => {
    if (!words) return;
    const run: RichRun = { text: plain(words) };
    if (colors.length) run.color = colors[colors.length - 1];
    if (sizes.length) run.size = sizes[sizes.length - 1];
    if (bold > 0) run.bold = true;
    runs.push(run);
  };
  for (const match of text.matchAll(TAG)) {
    const [whole, closing, kind = '', value, br, img, attributes] = match;
    add(text.slice(from, match.index));
    from = match.index + whole.length;
    const name = kind.toLowerCase();
    if (br) add('\n');
    else if (img) {
      const src = attribute(attributes, 'src');
      const size = sizes[sizes.length - 1];
      const picture = {
        src: src ?? '',
        w: length(attribute(attributes, 'width')),
        h: length(attribute(attributes, 'height')),
      };
      if (src) runs.push({ text: '', ...(size && { size }), picture });
    } else if (name === 'b') bold += closing ? -1 : 1;
    else if (name === 'size') closing ? sizes.pop() : sizes.push(length(value));
    else if (closing) colors.pop();
    else colors.push(/^#[\da-f]{6}/i.test(value ?? '') ? Number.parseInt(value.slice(1, 7), 16) : undefined);
  }
  add(text.slice(from));
  return runs;
}
