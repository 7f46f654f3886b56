const TAG = /<[^>]*>/;

/**
 * What a text with tags looks like while it is typed: one entry for each letter, none with a tag left open. Tags come in
 * pairs.
 */
export function typedFrames(text: string): string[] {
  const pieces = text.split(TAG);
  const tags = text.match(new RegExp(TAG, 'g')) ?? [];
  const plain = pieces.join('');
  let place = 0;
  const places = pieces.map((piece) => (place += piece.length));
  const spans = tags.flatMap((open, i) =>
    i % 2 ? [] : [{ open, close: tags[i + 1] ?? '', from: places[i], to: places[i + 1] ?? plain.length }],
  );
  return Array.from({ length: plain.length }, (_, i) => {
    const count = i + 1;
    return spans.reduceRight(
      (line, { open, close, from, to }) => {
        if (from >= count) return line;
        const end = Math.min(to, count);
        return line.slice(0, from) + open + line.slice(from, end) + close + line.slice(end);
      },
      plain.slice(0, count),
    );
  });
}
