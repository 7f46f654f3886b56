import { guarded, warn } from '#engine';
import { toBase64 } from '#game/sdk/base64';
import { once, packOf, partsOf } from '../shipped.ts';
import { place, runtime } from './globals.ts';
import { SERVER } from './server.ts';

const PACKAGE = 'assets';
/** Fetched files stay in the folder of 200 MB that the host gives each player. */
const KEPT = `${guarded('own folder', () => place.folder(runtime))}/fetched`;
/** Bytes that are given back when it is full. */
const ROOM = 20e6;
/** Seconds: some phones never answer, and the game does without them. */
const PATIENCE = 5;
const soon = <T>(answer: Promise<T>) =>
  Promise.race([answer, new Promise<never>((_, fail) => setTimeout(fail, 1000 * PATIENCE, new Error('no answer')))]);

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

const pathOf = (name: string) => `${KEPT}/${name}`;
/** Where a file lies that was kept; null: it isn't there. */
export const kept = (name: string) => (names.has(name) ? pathOf(name) : null);

/** Deletes a damaged file. False if it isn't ours. */
export function forget(path: string): boolean {
  const name = path.slice(KEPT.length + 1);
  if (path !== pathOf(name) || !names.delete(name)) return false;
  warn(`"${name}" is damaged and is fetched anew`);
  return true;
}

let isFull = false;
/** Where it lies then. Null after one log line when it can't be kept; then it is used from memory. */
export async function keep(name: string, data: string | ArrayBuffer): Promise<string | null> {
  if (names.has(name)) return pathOf(name);
  const write = () =>
    new Promise<void>((success, fail) => {
      const encoding = typeof data === 'string' ? 'utf8' : undefined;
      fs.writeFile({ filePath: pathOf(name), data, ...(encoding && { encoding }), success: () => success(), fail });
    });
  try {
    // all pictures of a pack fail together
    await soon(write().catch(() => once('room', makeRoom).then(write)));
    names.add(name);
  } catch (error) {
    if (!isFull) warn('the folder for what is fetched takes nothing more', error);
    isFull = true;
  }
  return kept(name);
}
/** Deletes old files. */
async function makeRoom(): Promise<void> {
  const files = [...names].flatMap((name) => {
    const stats = fs.statSync(pathOf(name));
    return Array.isArray(stats) ? [] : [{ name, time: stats.lastModifiedTime, size: stats.size }];
  });
  let freed = 0;
  for (const { name, size } of files.sort((a, b) => a.time - b.time)) {
    if (freed >= ROOM) return;
    fs.unlinkSync(pathOf(name));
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
  const path = kept(name);
  const known = (path && (await read<string>(path, 'utf8'))) ?? (await read<string>(`${PACKAGE}/${file}`, 'utf8'));
  if (known)
    try {
      return JSON.parse(known);
    } catch {
      forget(pathOf(name));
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
  const path = kept(name);
  if (path) return path;
  const parts = await once(pack.file, async () => {
    const { file } = pack;
    const bytes = (await read<ArrayBuffer>(`${PACKAGE}/${file}`)) ?? (await fetched<ArrayBuffer>(file, 'arraybuffer'));
    const parts = bytes && partsOf(bytes);
    // hosts show pictures from files alone
    if (parts) await Promise.all(parts.map((part, i) => keep(nameOf(i), part.slice().buffer)));
    return parts;
  });
  const part = parts?.[pack.index];
  return part ? (kept(name) ?? `data:image/webp;base64,${toBase64(part)}`) : null;
}
