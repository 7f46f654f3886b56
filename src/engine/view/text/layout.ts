import type { PictureFrame } from '../../assets/manifest.ts';
import { type Look, ROOM_LEFT } from './look.ts';
import { type FontName, textWidth } from './measure.ts';

/** A stretch of text in one look, or a picture between words. */
export interface Run {
  text: string;
  color?: number;
  size?: number;
  bold?: boolean;
  picture?: { path: string; frame: PictureFrame | null; w?: number; h?: number };
}
export interface Piece extends Run {
  /** From the left edge of its line. */
  x: number;
  width: number;
  size: number;
}
export interface Line {
  pieces: Piece[];
  /** Its upper left corner, seen from that of the whole text; y goes down. */
  x: number;
  y: number;
  width: number;
  height: number;
}
export interface Layout {
  lines: Line[];
  width: number;
  height: number;
}

/** Chinese breaks anywhere, but no line begins with a closing mark or ends with an opening one. */
const WORDS = /[“‘（《【「]*(?:[\w.,%:+\-/']+|.)[，。！？、；：”’）》】」…—,.!?%)]*/gsu;

/** Closing marks after a coloured word stay with it, if need be beyond the edge. */
const MARKS = /^[，。！？、；：”’）》】」…—,.!?%)]+$/u;

const sizeOf = (run: Run, size: number) => run.size ?? size;

function pictureSize({ picture }: Run, size: number): { w: number; h: number } {
  const { frame, w, h } = picture!;
  const ratio = frame ? frame.w / frame.h : 1;
  if (w && h) return { w, h };
  if (w) return { w, h: w / ratio };
  const height = h ?? size * 1.15;
  return { w: height * ratio, h: height };
}

/** `breaks`: wrapped lines end also after so many letters of the text. */
export function layout(runs: Run[], look: Look, breaks: readonly number[] = []): Layout {
  const { font, size, wrap, maxLines } = look;
  const line = look.line ?? size * 1.3;
  const lines: Line[] = [];
  let letters = 0;
  const begin = (): Line => ({ pieces: [], x: 0, y: 0, width: 0, height: line });
  let current = begin();
  const end = () => {
    lines.push(current);
    current = begin();
  };
  const put = (run: Run, text: string, width: number, height = sizeOf(run, size)) => {
    const last = current.pieces[current.pieces.length - 1];
    const own = sizeOf(run, size);
    current.height = Math.max(current.height, (line * height) / size);
    if (
      last &&
      !run.picture &&
      last.color === run.color &&
      last.size === own &&
      last.bold === run.bold &&
      !last.picture
    ) {
      last.text += text;
      last.width += width;
    } else current.pieces.push({ ...run, text, x: current.width, width, size: own });
    current.width += width;
  };
  const fits = (width: number) => !wrap || current.width + width <= wrap + 0.01;

  for (const run of runs) {
    const own = sizeOf(run, size);
    if (run.picture) {
      const { w, h } = pictureSize(run, own);
      if (!fits(w) && current.pieces.length) end();
      put(run, '', w, Math.max(own, h / 1.15));
      continue;
    }
    run.text.split('\n').forEach((part, i) => {
      if (i > 0) end();
      if (!wrap) {
        if (part) put(run, part, textWidth(font, own, part));
        return;
      }
      for (const word of part.match(WORDS) ?? []) {
        const width = textWidth(font, own, word);
        if (current.pieces.length && breaks.includes(letters)) end();
        letters += word.length;
        if (current.pieces.length && MARKS.test(word)) {
          put(run, word, width);
          continue;
        }
        if (!fits(width) && current.pieces.length) {
          end();
          if (word === ' ') continue;
        }
        if (fits(width)) put(run, word, width);
        else
          for (const char of word) {
            const one = textWidth(font, own, char);
            if (!fits(one) && current.pieces.length) end();
            put(run, char, one);
          }
      }
    });
  }
  end();
  if (maxLines > 0 && lines.length > maxLines) {
    lines.length = maxLines;
    shorten(lines[maxLines - 1], font, wrap);
  }
  const width = Math.max(...lines.map((entry) => entry.width));
  let height = 0;
  for (const entry of lines) {
    entry.x = (width - entry.width) * ROOM_LEFT[look.align];
    entry.y = height;
    height += entry.height;
  }
  return { lines, width, height };
}

function shorten(line: Line, font: FontName, wrap: number): void {
  const last = line.pieces[line.pieces.length - 1];
  if (!last || last.picture) return;
  const chars = [...last.text];
  const measure = () => textWidth(font, last.size, `${chars.join('')}…`);
  while (chars.length > 1 && wrap && last.x + measure() > wrap) chars.pop();
  last.text = `${chars.join('')}…`;
  last.width = textWidth(font, last.size, last.text);
  line.width = last.x + last.width;
}
