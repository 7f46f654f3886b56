import type { Label, RichText } from '#engine';

/** Breaks a text into lines of about the same length: the last one is never a lonely word. */
export function evenLines(text: Label | RichText, widest: number): void {
  let wide = (text.wrap = widest);
  const { height } = text.node;
  if (!wide || height < text.size * 2) return;
  for (let narrow = wide / 2; wide - narrow > 4; ) {
    text.wrap = (wide + narrow) / 2;
    if (text.node.height > height) narrow = text.wrap;
    else wide = text.wrap;
  }
  text.wrap = wide;
}
