import { gameClock, type RichText } from '#engine';

export class FontUtils {
  static #stop: () => void = () => {};

  /** Types a text with its colours, letter by letter. A new text ends the one before. */
  static typewriterOutput(text: string, label: RichText, intervalMs = 50): Promise<void> {
    FontUtils.#stop();
    const parts = text.split(/(<[^>]*>)/);
    const length = parts.reduce((sum, part) => sum + (part.startsWith('<') ? 0 : part.length), 0);
    let typed = 0;
    return new Promise((resolve) => {
      FontUtils.#stop = gameClock.every(intervalMs / 1000, () => {
        if (label.isValid && typed < length) label.text = beginning(parts, ++typed);
        if (label.isValid && typed < length) return;
        FontUtils.#stop();
        resolve();
      });
    });
  }
}

/** The first letters with all tags, so that every colour tag is closed. */
function beginning(parts: string[], letters: number): string {
  let left = letters;
  return parts
    .map((part) => {
      if (part.startsWith('<')) return part;
      const shown = part.slice(0, left);
      left -= shown.length;
      return shown;
    })
    .join('');
}
