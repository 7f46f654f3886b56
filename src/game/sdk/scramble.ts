const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';
const SHIFT = 32;

// Not every mini-game runtime has btoa and atob.
function encode(bytes: string): string {
  let text = '';
  for (let i = 0; i < bytes.length; i += 3) {
    const [a, b, c] = [0, 1, 2].map((n) => bytes.charCodeAt(i + n) || 0);
    const bits = (a << 16) | (b << 8) | c;
    const letters = [18, 12, 6, 0].map((place) => LETTERS[(bits >> place) & 63]);
    text += letters.slice(0, bytes.length - i + 1).join('');
  }
  return text.padEnd(Math.ceil(text.length / 4) * 4, '=');
}
function decode(text: string): string {
  let [bytes, bits, count] = ['', 0, 0];
  for (const letter of text) {
    const value = LETTERS.indexOf(letter);
    if (value < 0) continue;
    bits = ((bits << 6) | value) & 0xffff;
    count += 6;
    if (count < 8) continue;
    count -= 8;
    bytes += String.fromCharCode((bits >> count) & 255);
  }
  return bytes;
}
const shifted = (text: string, by: number) =>
  [...text].map((letter) => String.fromCharCode(letter.charCodeAt(0) + by)).join('');

/** The form in which saved games travel: unreadable at a glance, but no secret. */
export function scramble(value: unknown): string {
  const json = JSON.stringify(value).replace(
    /[\u0100-\uffff]/g,
    (letter) => `\\u${letter.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );
  return encode(shifted(encode(json), -SHIFT));
}
export function unscramble(text: string | null | undefined): unknown {
  return text == null ? undefined : JSON.parse(decode(shifted(decode(text), SHIFT)));
}
