/** For speech bubbles: a sentence longer than `line` breaks at the pause next to its middle. */
export function inTwo(text: string, line = 17): string {
  if (text.length <= line) return text;
  const pauses = [...text.matchAll(/[，。！？]/g)].map(({ index }) => index + 1).filter((end) => end < text.length);
  const off = (end: number) => Math.abs(end - text.length / 2);
  const end = pauses.sort((a, b) => off(a) - off(b))[0];
  return end ? `${text.slice(0, end)}\n${text.slice(end)}` : text;
}
