import { clamp, guarded, warn } from '#engine';
import { toBase64 } from '#game/sdk/base64';
import { once, packOf, partsOf } from '../shipped.ts';
import { place, runtime } from './globals.ts';
import { SERVER } from './server.ts';

const PACKAGE = 'assets';
/** Fetched files stay in the folder of 200 MB that the host gives each player. */
const KEPT = `${guarded('own folder', () => place.folder(runtime))}/fetched`;
/** Bytes that are given back when it is full. */
const ROOM = 20e6;
/** Milliseconds: some phones never answer, and the game does without them. */
const PATIENCE = 5000;
const soon = <T>(answer: Promise<T>) =>
  Promise.race([answer, new Promise<never>((_, fail) => setTimeout(fail, PATIENCE, new Error('no answer')))]);

/** Without it pictures come from the server alone. */
const fs = guarded('files', () => runtime.getFileSystemManager())!;
const names = new Set(keptNames());

function keptNames(): string[] {
  try {
    return fs.readdirSync(KEPT);
  } catch {
    try {
      fs.mkdirSync(KEPT, true);
    } catch (error) {
      warn('nothing can be kept here', error);
    }
    return [];
  }
}

const keptPath = (name: string) => `${KEPT}/${name}`;

/** Deletes a damaged file. False if it isn't ours. */
export function forget(path: string): boolean {
  const name = path.slice(KEPT.length + 1);
  if (path !== keptPath(name) || !names.delete(name)) return false;
  warn(`"${name}" is damaged and is fetched anew`);
  return true;
}

let isFull = false;
/** False after one log line when it can't be kept; then it is used from memory. */
async function keep(name: string, data: string | ArrayBuffer): Promise<boolean> {
  if (names.has(name)) return true;
  const write = () =>
    new Promise<void>((success, fail) => {
      const encoding = typeof data === 'string' ? 'utf8' : undefined;
      fs.writeFile({ filePath: keptPath(name), data, ...(encoding && { encoding }), success: () => success(), fail });
    });
  try {
    // all pictures of a pack fail together
    await soon(write().catch(() => once('room', makeRoom).then(write)));
    names.add(name);
    return true;
  } catch (error) {
    if (!isFull) warn('the folder for what is fetched takes nothing more', error);
    isFull = true;
    return false;
  }
}
/** Deletes old files. */
async function makeRoom(): Promise<void> {
  const files = [...names].flatMap((name) => {
    const stats = fs.statSync(keptPath(name));
    return Array.isArray(stats) ? [] : [{ name, time: stats.lastModifiedTime, size: stats.size }];
  });
  let freed = 0;
  for (const { name, size } of files.sort((a, b) => a.time - b.time)) {
    if (freed >= ROOM) return;
    fs.unlinkSync(keptPath(name));
    names.delete(name);
    freed += size;
  }
}

function read<T extends string | ArrayBuffer>(filePath: string, encoding?: 'utf8'): Promise<T | null> {
  const answer = new Promise<T | null>((resolve) => {
    const success = ({ data }: { data: string | ArrayBuffer }) => resolve(data as T);
    fs.readFile({ filePath, ...(encoding && { encoding }), success, fail: () => resolve(null) });
  });
  return soon(answer).catch(() => null);
}
/** Null: the server has no such file. */
function fetched<T extends string | ArrayBuffer>(
  file: string,
  responseType: 'text' | 'arraybuffer',
): Promise<T | null> {
  return new Promise((resolve, reject) => {
    runtime.request({
      url: `${SERVER}/${file}`,
      // the host would read JSON by itself
      dataType: 'text',
      responseType,
      success: ({ statusCode, data }) => {
        // some hosts tell it as text
        const status = Number(statusCode);
        if (status === 404) resolve(null);
        else if (status === 200) resolve(data as T);
        else reject(new Error(`the server answers ${statusCode}`));
      },
      fail: ({ errMsg }) => reject(new Error(errMsg)),
    });
  });
}

/** Picture lists: from the package, kept, or from the server. */
export async function readLists(file: string): Promise<unknown> {
  const name = file.replace('/', '-');
  const kept = names.has(name) ? await read<string>(keptPath(name), 'utf8') : null;
  const known = kept ?? (await read<string>(`${PACKAGE}/${file}`, 'utf8'));
  if (known)
    try {
      return JSON.parse(known);
    } catch {
      forget(keptPath(name));
    }
  const text = await fetched<string>(file, 'text');
  if (text === null) return null;
  const lists = JSON.parse(text);
  await keep(name, text);
  return lists;
}

/** Where an image of the host finds a picture. Null: there is none. */
export async function pictureSource(image: string): Promise<string | null> {
  const pack = packOf(image);
  if (!pack) return image;
  const nameOf = (index: number) => `${pack.file.replace(/^packs\/|\.bin$/g, '')}-${index}.webp`;
  const name = nameOf(pack.index);
  if (names.has(name)) return keptPath(name);
  const parts = await once(pack.file, async () => {
    const { file } = pack;
    const bytes = (await read<ArrayBuffer>(`${PACKAGE}/${file}`)) ?? (await fetched<ArrayBuffer>(file, 'arraybuffer'));
    const parts = bytes && partsOf(bytes);
    // hosts show pictures from files alone
    if (parts) await Promise.all(parts.map((part, i) => keep(nameOf(i), part.slice().buffer)));
    return parts;
  });
  const part = parts?.[pack.index];
  if (!part || names.has(name)) return part ? keptPath(name) : null;
  return `data:image/webp;base64,${toBase64(part)}`;
}

/** By their samples: a phone works long on the fingerprint of minutes of music. */
const soundNames = new WeakMap<Float32Array, string>();

/** Samples as a file that the host plays; null when it can't be kept. */
export async function keepSound(samples: Float32Array, rate: number): Promise<string | null> {
  const name = soundNames.get(samples) ?? `${fingerprint(samples)}.wav`;
  soundNames.set(samples, name);
  if (!names.has(name)) await once(name, () => keep(name, wav(samples, rate)));
  return names.has(name) ? keptPath(name) : null;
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
