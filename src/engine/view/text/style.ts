import type { FontName } from './measure.ts';

/** Style of a text. In rich texts, tags can change it. */
export interface TextStyle {
  size: number;
  font: FontName;
  /** Colour of the outline; null: none. */
  stroke: number | null;
  /** Width beyond the letters; null: a tenth of the size. */
  strokeWidth: number | null;
  align: 'left' | 'center' | 'right';
  /** Longest line; 0: no wrapping. */
  wrap: number;
  /** Height of a line; null: 1.3 times the size. Larger letters make it higher. */
  line: number | null;
  /** A wider text is scaled down to this width; 0: never. */
  shrink: number;
  /** Further lines are cut, and the last one ends in an ellipsis; 0: no limit. */
  maxLines: number;
  grey: boolean;
}

export const DEFAULT_STYLE: Readonly<TextStyle> = {
  size: 32,
  font: 'text',
  stroke: null,
  strokeWidth: null,
  align: 'center',
  wrap: 0,
  line: null,
  shrink: 0,
  maxLines: 0,
  grey: false,
};

/** Share of the free space that lies left of a line. */
export const ALIGNMENT = { left: 0, center: 0.5, right: 1 };

/** Width of the stroke beyond the letters; 0 without one. */
export const strokeWidthOf = ({ stroke, strokeWidth, size }: TextStyle): number =>
  stroke === null ? 0 : (strokeWidth ?? size * 0.1);
