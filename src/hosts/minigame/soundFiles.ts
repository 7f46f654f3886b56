import { clamp } from '#engine';
import { once } from '../shipped.ts';
import { keep, kept } from './files.ts';

/** By their samples: a phone works long on the fingerprint of minutes of music. */
const soundNames = new WeakMap<Float32Array, string>();

/** Samples as a file that the host plays; null when it can't be kept. */
export async function keepSound(samples: Float32Array, rate: number): Promise<string | null> {
  const name = soundNames.get(samples) ?? `${fingerprint(samples)}.wav`;
  soundNames.set(samples, name);
  return kept(name) ?? once(name, () => keep(name, wav(samples, rate)));
}
/** Mono, 16 bits. */
function wav(samples: Float32Array, rate: number): ArrayBuffer {
  const file = new DataView(new ArrayBuffer(44 + 2 * samples.length));
  const letters = (at: number, text: string) => {
    for (let i = 0; i < text.length; i++) file.setUint8(at + i, text.charCodeAt(i));
  };
  const numbers = (at: number, ...values: [value: number, bytes: 2 | 4][]) => {
    for (const [value, bytes] of values) {
      if (bytes === 2) file.setUint16(at, value, true);
      else file.setUint32(at, value, true);
      at += bytes;
    }
  };
  letters(0, 'RIFF');
  numbers(4, [36 + 2 * samples.length, 4]);
  letters(8, 'WAVEfmt ');
  numbers(16, [16, 4], [1, 2], [1, 2], [rate, 4], [2 * rate, 4], [2, 2], [16, 2]);
  letters(36, 'data');
  numbers(40, [2 * samples.length, 4]);
  // minutes of music: a slower way would stop the picture
  const values = new Int16Array(file.buffer, 44);
  for (let i = 0; i < samples.length; i++) values[i] = clamp(samples[i], -1, 1) * 32767;
  return file.buffer;
}
/** Two sums over all samples. */
function fingerprint({ buffer, byteOffset, length }: Float32Array): string {
  const bits = new Int32Array(buffer, byteOffset, length);
  let a = length;
  let b = 5381;
  for (let i = 0; i < length; i++) {
    a = Math.imul(a ^ bits[i], 0x01000193);
    b = (Math.imul(b, 33) + bits[i]) | 0;
  }
  return [a, b].map((sum) => (sum >>> 0).toString(16).padStart(8, '0')).join('');
}
