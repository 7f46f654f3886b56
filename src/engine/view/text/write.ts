import type { TextLayout } from './layout.ts';
import { stretches } from './measure.ts';
import { strokeWidthOf, type TextStyle } from './style.ts';

const css = (color: number) => `#${(color & 0xffffff).toString(16).padStart(6, '0')}`;
const greyOf = (color: number) => {
  const value = Math.round(0.3 * (color >> 16) + 0.59 * ((color >> 8) & 255) + 0.11 * (color & 255));
  return (value << 16) | (value << 8) | value;
};

/** Draws a text with its upper left corner at (0, 0); `color`: where a run has none. */
export function write(context: CanvasRenderingContext2D, { lines }: TextLayout, style: TextStyle, color: number): void {
  const paintOf = (wanted: number) => css(style.grey ? greyOf(wanted) : wanted);
  const parts = lines.flatMap((line) =>
    line.runs.flatMap((run) =>
      stretches(style.font, run.size, run.text).map(({ text, font, x }) => ({
        text,
        font,
        run,
        x: line.x + run.x + x,
        y: line.y + line.height / 2 + run.size * 0.36,
      })),
    ),
  );
  context.lineJoin = 'round';
  context.textBaseline = 'alphabetic';
  // all strokes first, so that none covers a letter
  if (style.stroke !== null) {
    context.strokeStyle = paintOf(style.stroke);
    context.lineWidth = strokeWidthOf(style) * 2;
    for (const { text, font, x, y } of parts) {
      context.font = font;
      context.strokeText(text, x, y);
    }
  }
  for (const { text, font, run, x, y } of parts) {
    context.font = font;
    context.fillStyle = paintOf(run.color ?? color);
    context.fillText(text, x, y);
    if (!run.bold) continue;
    context.strokeStyle = context.fillStyle;
    context.lineWidth = run.size * 0.03;
    context.strokeText(text, x, y);
  }
}
