import { fromBase64, toBase64 } from './base64.ts';

const SHIFT = 32;
const encode = (text: string) => toBase64(Uint8Array.from(text, (letter) => letter.charCodeAt(0)));
const shifted = (text: string, by: number) =>
  [...text].map((letter) => String.fromCharCode(letter.charCodeAt(0) + by)).join('');

/** Encodes a save for the back end, which expects this form. It isn't encrypted. */
export function scramble(value: unknown): string {
  const json = JSON.stringify(value).replace(
    /[\u0100-\uffff]/g,
    (letter) => `\\u${letter.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );
  return encode(shifted(encode(json), -SHIFT));
}
export function unscramble(text: string | null | undefined): unknown {
  return text == null ? undefined : JSON.parse(fromBase64(shifted(fromBase64(text), SHIFT)));
}
