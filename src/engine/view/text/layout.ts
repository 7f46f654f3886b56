import type { PictureFrame } from '../../assets/manifest.ts';
import { type FontName, textWidth } from './measure.ts';
import { ALIGNMENT, type TextStyle } from './style.ts';

/** A piece of text in one style, or a picture between words. */
export interface Run {
  text: string;
  color?: number;
  size?: number;
  bold?: boolean;
  picture?: { path: string; frame: PictureFrame | null; w?: number; h?: number };
}
export interface PlacedRun extends Run {
  /** From the left edge of its line. */
  x: number;
  width: number;
  size: number;
}
export interface Line {
  runs: PlacedRun[];
  /** Upper left corner in the text; y goes down. */
  x: number;
  y: number;
  width: number;
  height: number;
}
export interface TextLayout {
  lines: Line[];
  width: number;
  height: number;
}

/** Words to wrap. Chinese breaks anywhere, but no line begins with a closing mark or ends with an opening one. */
const WORDS = /[“‘（《【「]*(?:[\w.,%:+\-/']+|.)[，。！？、；：”’）》】」…—,.!?%)]*/gsu;

/** Closing marks stay on the line of a coloured word, even beyond its width. */
const MARKS = /^[，。！？、；：”’）》】」…—,.!?%)]+$/u;

function pictureSize({ picture }: Run, size: number): { w: number; h: number } {
  const { frame, w, h } = picture!;
  const ratio = frame ? frame.w / frame.h : 1;
  if (w && h) return { w, h };
  if (w) return { w, h: w / ratio };
  const height = h ?? size * 1.15;
  return { w: height * ratio, h: height };
}

/** Fills one line after the other. Wrapped lines also end after the numbers of letters in `breaks`. */
class Lines {
  readonly ended: Line[] = [];
  readonly #style: TextStyle;
  readonly #height: number;
  readonly #breaks: readonly number[];
  #letters = 0;
  #current: Line;

  constructor(style: TextStyle, breaks: readonly number[]) {
    this.#style = style;
    this.#height = style.line ?? style.size * 1.3;
    this.#breaks = breaks;
    this.#current = this.#begin();
  }
  #begin(): Line {
    return { runs: [], x: 0, y: 0, width: 0, height: this.#height };
  }
  end(): void {
    this.ended.push(this.#current);
    this.#current = this.#begin();
  }
  get #isBegun(): boolean {
    return this.#current.runs.length > 0;
  }
  #fits(width: number): boolean {
    const { wrap } = this.#style;
    return !wrap || this.#current.width + width <= wrap + 0.01;
  }

  addPicture(run: Run): void {
    const size = run.size ?? this.#style.size;
    const { w, h } = pictureSize(run, size);
    this.#flow(run, '', w, Math.max(size, h / 1.15));
  }
  addText(run: Run): void {
    for (const [i, text] of run.text.split('\n').entries()) {
      if (i > 0) this.end();
      if (this.#style.wrap) for (const word of text.match(WORDS) ?? []) this.#addWord(run, word);
      else if (text) this.#put(run, text, this.#widthOf(run, text));
    }
  }
  #addWord(run: Run, word: string): void {
    if (this.#isBegun && this.#breaks.includes(this.#letters)) this.end();
    this.#letters += word.length;
    const width = this.#widthOf(run, word);
    if (this.#isBegun && !this.#fits(width) && !MARKS.test(word)) {
      this.end();
      if (word === ' ') return;
    }
    if (this.#isBegun || this.#fits(width)) this.#put(run, word, width);
    else for (const char of word) this.#flow(run, char, this.#widthOf(run, char));
  }
  #widthOf(run: Run, text: string): number {
    return textWidth(this.#style.font, run.size ?? this.#style.size, text);
  }
  /** Adds a run to this line, or to the next one if there is no room. */
  #flow(run: Run, text: string, width: number, height?: number): void {
    if (this.#isBegun && !this.#fits(width)) this.end();
    this.#put(run, text, width, height);
  }
  #put(run: Run, text: string, width: number, height?: number): void {
    const line = this.#current;
    const last = line.runs[line.runs.length - 1];
    const size = run.size ?? this.#style.size;
    const isAlike = last?.size === size && last.color === run.color && last.bold === run.bold;
    if (isAlike && !last.picture && !run.picture) {
      last.text += text;
      last.width += width;
    } else line.runs.push({ ...run, text, x: line.width, width, size });
    line.width += width;
    line.height = Math.max(line.height, (this.#height * (height ?? size)) / this.#style.size);
  }
}

export function layout(runs: Run[], style: TextStyle, breaks: readonly number[] = []): TextLayout {
  const { font, wrap, maxLines } = style;
  const filled = new Lines(style, breaks);
  for (const run of runs) {
    if (run.picture) filled.addPicture(run);
    else filled.addText(run);
  }
  filled.end();
  const lines = filled.ended;
  if (maxLines > 0 && lines.length > maxLines) {
    lines.length = maxLines;
    shorten(lines[maxLines - 1], font, wrap);
  }
  const width = Math.max(...lines.map((entry) => entry.width));
  let height = 0;
  for (const entry of lines) {
    entry.x = (width - entry.width) * ALIGNMENT[style.align];
    entry.y = height;
    height += entry.height;
  }
  return { lines, width, height };
}

function shorten(line: Line, font: FontName, wrap: number): void {
  const last = line.runs[line.runs.length - 1];
  if (!last || last.picture) return;
  const chars = [...last.text];
  const measure = () => textWidth(font, last.size, `${chars.join('')}…`);
  while (chars.length > 1 && wrap && last.x + measure() > wrap) chars.pop();
  last.text = `${chars.join('')}…`;
  last.width = textWidth(font, last.size, last.text);
  line.width = last.x + last.width;
}
