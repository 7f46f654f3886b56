import { clamp } from '#engine';
import { cached } from '../builtFiles.ts';
import { cachedPath, store } from './files.ts';

/** File names by samples, since hashing minutes of music takes long on a phone. */
const soundNames = new WeakMap<Float32Array, string>();

/** Stores samples as a WAV file; null if that fails. */
export async function storeSound(samples: Float32Array, rate: number): Promise<string | null> {
  const name = soundNames.get(samples) ?? `${fingerprint(samples)}.wav`;
  soundNames.set(samples, name);
  return cachedPath(name) ?? cached(name, () => store(name, wav(samples, rate)));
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
  // a typed array, as a slower way would stop the frames
  const values = new Int16Array(file.buffer, 44);
  for (let i = 0; i < samples.length; i++) values[i] = clamp(samples[i], -1, 1) * 32767;
  return file.buffer;
}
/** A hash of all samples. */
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
