// Colours and lettering of every screen. What a tone means: yellow = the main action, paid with cash; green = free
// gain, hire, confirm; purple = rewarded video; blue = go somewhere; coral = close, titles; grey = not possible now.
import { type Children, label, type Node, type NodeOptions } from '#engine';

export type Tone = 'yellow' | 'green' | 'purple' | 'blue' | 'coral' | 'plain' | 'grey';

/** Edge of the lettering on a surface of that tone. */
export const EDGE = {
  yellow: 0xa4580c,
  green: 0x17632a,
  purple: 0x40158f,
  coral: 0x8e1b20,
  blue: 0x154c8c,
  plain: null,
  grey: 0x696969,
} satisfies Record<Tone, number | null>;
export const COLOR = {
  brown: 0x6b3f1d,
  small: 0xa06a35,
  red: 0xe8453c,
  green: 0x1f9a3c,
  gold: 0xffc83d,
  cream: 0xfff6e3,
  dark: 0x3a2213,
  white: 0xffffff,
};
/** Ranks 0 to 3 of ladies, goods and rewards. */
export const RANK_TONES: Tone[] = ['green', 'blue', 'purple', 'yellow'];

/** Bars at a screen edge reach this far beyond it, because a phone's own bar pushes them inwards. */
export const BEYOND = 120;

export type TextOptions = NonNullable<Parameters<typeof label>[2]>;

/** White letters with a dark edge, for surfaces in colour. */
export const bright = (name: string, text: string, tone: Tone | number, options: TextOptions = {}): Node =>
  label(name, text, {
    font: 'title',
    color: COLOR.white,
    stroke: typeof tone === 'number' ? tone : EDGE[tone],
    ...options,
  });
/** Brown title letters on light panels. */
export const heading = (name: string, text: string, options: TextOptions = {}): Node =>
  label(name, text, { font: 'title', size: 32, color: COLOR.brown, ...options });
/** Explanations; never smaller than 22. */
export const small = (name: string, text: string, options: TextOptions = {}): Node =>
  label(name, text, { font: 'text', size: 24, color: COLOR.small, ...options });

export type { Children, NodeOptions };
