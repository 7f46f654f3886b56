import type { FontName } from './measure.ts';

/** How a text is written. In a rich one the tags may say otherwise. */
export interface Look {
  size: number;
  font: FontName;
  /** Colour of the outline; null: none. */
  edge: number | null;
  /** How far the outline reaches beyond the letters; null: as it suits their size. */
  edgeWidth: number | null;
  align: 'left' | 'center' | 'right';
  /** Longest line; 0: lines break only where the text says so. */
  wrap: number;
  /** Height of a line; null: as it suits the letters. Lines with larger letters grow. */
  line: number | null;
  /** A text that is wider gets smaller letters; 0: never. */
  shrink: number;
  /** Lines after these are left out, the last one ends in an ellipsis; 0: all are shown. */
  maxLines: number;
  grey: boolean;
}

export const USUAL: Readonly<Look> = {
  size: 32,
  font: 'text',
  edge: null,
  edgeWidth: null,
  align: 'center',
  wrap: 0,
  line: null,
  shrink: 0,
  maxLines: 0,
  grey: false,
};

/** Which part of the free room lies left of a line. */
export const ROOM_LEFT = { left: 0, center: 0.5, right: 1 };

/** How far the outline reaches beyond the letters; 0 without one. */
export const edgeOf = ({ edge, edgeWidth, size }: Look): number => (edge === null ? 0 : (edgeWidth ?? size * 0.1));
