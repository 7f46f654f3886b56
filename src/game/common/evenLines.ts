import type { Label, RichText } from '#engine';

/** So much wider than it must be a text may get for a better break. */
const ROOM = 1.25;

/** Breaks a text into lines of about the same length, where a voice pauses if it can: the last one is never a lonely word. */
export function evenLines(text: Label | RichText, widest: number): void {
  let wide = (text.wrap = widest);
  const { height } = text.node;
  if (!wide || height < text.size * 2) return;
  for (let narrow = wide / 2; wide - narrow > 4; ) {
    text.wrap = (wide + narrow) / 2;
    if (text.node.height > height) narrow = text.wrap;
    else wide = text.wrap;
  }
  let best = { wrap: wide, pauses: 0 };
  for (let wrap = wide; wrap <= Math.min(widest, wide * ROOM); wrap += text.size / 2) {
    text.wrap = wrap;
    if (text.pauses > best.pauses) best = { wrap, pauses: text.pauses };
  }
  text.wrap = best.wrap;
}
