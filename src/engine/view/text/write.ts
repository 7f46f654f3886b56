import type { Layout } from './layout.ts';
import { edgeOf, type Look } from './look.ts';
import { stretches } from './measure.ts';

const css = (color: number) => `#${(color & 0xffffff).toString(16).padStart(6, '0')}`;
const greyOf = (color: number) => {
  const value = Math.round(0.3 * (color >> 16) + 0.59 * ((color >> 8) & 255) + 0.11 * (color & 255));
  return (value << 16) | (value << 8) | value;
};

/** Writes a text whose upper left corner is (0, 0), in this colour where it names no other. */
export function write(context: CanvasRenderingContext2D, { lines }: Layout, look: Look, color: number): void {
  const paintOf = (wanted: number) => css(look.grey ? greyOf(wanted) : wanted);
  const parts = lines.flatMap((line) =>
    line.pieces.flatMap((piece) =>
      stretches(look.font, piece.size, piece.text).map(({ text, font, x }) => ({
        text,
        font,
        piece,
        x: line.x + piece.x + x,
        y: line.y + line.height / 2 + piece.size * 0.36,
      })),
    ),
  );
  context.lineJoin = 'round';
  context.textBaseline = 'alphabetic';
  // all edges lie under all letters
  if (look.edge !== null) {
    context.strokeStyle = paintOf(look.edge);
    context.lineWidth = edgeOf(look) * 2;
    for (const { text, font, x, y } of parts) {
      context.font = font;
      context.strokeText(text, x, y);
    }
  }
  for (const { text, font, piece, x, y } of parts) {
    context.font = font;
    context.fillStyle = paintOf(piece.color ?? color);
    context.fillText(text, x, y);
    if (!piece.bold) continue;
    context.strokeStyle = context.fillStyle;
    context.lineWidth = piece.size * 0.03;
    context.strokeText(text, x, y);
  }
}
