import { guarded, warn } from '#engine';
import { toBase64 } from '#game/adapters/sdk/base64';
import { cached, packOf, partsOf } from '../builtFiles.ts';
import { profile, runtime } from './globals.ts';
import { SERVER } from './server.ts';

const PACKAGE_FOLDER = 'assets';
/** Folder for fetched files, in the 200 MB that the host gives each player. */
const CACHE_FOLDER = `${guarded('own folder', () => profile.folder(runtime))}/fetched`;
/** Bytes to delete when the folder is full. */
const BYTES_TO_FREE = 20e6;
/** Seconds. Some phones never answer, and the game goes on without the file. */
const TIMEOUT = 5;
const withTimeout = <T>(answer: Promise<T>) =>
  Promise.race([answer, new Promise<never>((_, fail) => setTimeout(fail, 1000 * TIMEOUT, new Error('no answer')))]);

/** Without a file system, pictures always come from the server. */
const fs = guarded('files', () => runtime.getFileSystemManager())!;
const cachedNames = new Set(readCachedNames());

function readCachedNames(): string[] {
  try {
    return fs.readdirSync(CACHE_FOLDER);
  } catch {
    try {
      fs.mkdirSync(CACHE_FOLDER, true);
    } catch (error) {
      warn('nothing can be kept here', error);
    }
    return [];
  }
}

const pathOf = (name: string) => `${CACHE_FOLDER}/${name}`;
/** Path of a cached file; null: it isn't cached. */
export const cachedPath = (name: string) => (cachedNames.has(name) ? pathOf(name) : null);

/** Forgets a damaged file. False: the path is not in the cache. */
export function forgetDamaged(path: string): boolean {
  const name = path.slice(CACHE_FOLDER.length + 1);
  if (path !== pathOf(name) || !cachedNames.delete(name)) return false;
  warn(`"${name}" is damaged and is fetched anew`);
  return true;
}

let isFull = false;
/** Writes a file into the cache and returns its path. Null, with one warning, if that fails. */
export async function store(name: string, data: string | ArrayBuffer): Promise<string | null> {
  if (cachedNames.has(name)) return pathOf(name);
  const write = () =>
    new Promise<void>((success, fail) => {
      const encoding = typeof data === 'string' ? 'utf8' : undefined;
      fs.writeFile({ filePath: pathOf(name), data, ...(encoding && { encoding }), success: () => success(), fail });
    });
  try {
    // all pictures of a pack fail together, but old files are deleted once
    await withTimeout(write().catch(() => cached('room', deleteOldest).then(write)));
    cachedNames.add(name);
  } catch (error) {
    if (!isFull) warn('the folder for what is fetched takes nothing more', error);
    isFull = true;
  }
  return cachedPath(name);
}
/** Deletes old files. */
async function deleteOldest(): Promise<void> {
  const files = [...cachedNames].flatMap((name) => {
    const stats = fs.statSync(pathOf(name));
    return Array.isArray(stats) ? [] : [{ name, time: stats.lastModifiedTime, size: stats.size }];
  });
  let freed = 0;
  for (const { name, size } of files.sort((a, b) => a.time - b.time)) {
    if (freed >= BYTES_TO_FREE) return;
    fs.unlinkSync(pathOf(name));
    cachedNames.delete(name);
    freed += size;
  }
}

function read<T extends string | ArrayBuffer>(filePath: string, encoding?: 'utf8'): Promise<T | null> {
  const answer = new Promise<T | null>((resolve) => {
    const success = ({ data }: { data: string | ArrayBuffer }) => resolve(data as T);
    fs.readFile({ filePath, ...(encoding && { encoding }), success, fail: () => resolve(null) });
  });
  return withTimeout(answer).catch(() => null);
}
/** Requests a file from the server. Null: there is none. */
function fetched<T extends string | ArrayBuffer>(
  file: string,
  responseType: 'text' | 'arraybuffer',
): Promise<T | null> {
  return new Promise((resolve, reject) => {
    runtime.request({
      url: `${SERVER}/${file}`,
      // or the host would parse JSON
      dataType: 'text',
      responseType,
      success: ({ statusCode, data }) => {
        // some hosts give a string
        const status = Number(statusCode);
        if (status === 404) resolve(null);
        else if (status === 200) resolve(data as T);
        else reject(new Error(`the server answers ${statusCode}`));
      },
      fail: ({ errMsg }) => reject(new Error(errMsg)),
    });
  });
}

/** Reads a file with picture lists: from the cache, the package or the server. */
export async function readLists(file: string): Promise<unknown> {
  const name = file.replace('/', '-');
  const path = cachedPath(name);
  const known =
    (path && (await read<string>(path, 'utf8'))) ?? (await read<string>(`${PACKAGE_FOLDER}/${file}`, 'utf8'));
  if (known)
    try {
      return JSON.parse(known);
    } catch {
      forgetDamaged(pathOf(name));
    }
  const text = await fetched<string>(file, 'text');
  if (text === null) return null;
  const lists = JSON.parse(text);
  await store(name, text);
  return lists;
}

/** Address from which the host loads a picture. Null: there is none. */
export async function pictureSource(image: string): Promise<string | null> {
  const pack = packOf(image);
  if (!pack) return image;
  const nameOf = (index: number) => `${pack.file.replace(/^packs\/|\.bin$/g, '')}-${index}.webp`;
  const name = nameOf(pack.index);
  const path = cachedPath(name);
  if (path) return path;
  const parts = await cached(pack.file, async () => {
    const { file } = pack;
    const bytes =
      (await read<ArrayBuffer>(`${PACKAGE_FOLDER}/${file}`)) ?? (await fetched<ArrayBuffer>(file, 'arraybuffer'));
    const parts = bytes && partsOf(bytes);
    // the host loads images from files only
    if (parts) await Promise.all(parts.map((part, i) => store(nameOf(i), part.slice().buffer)));
    return parts;
  });
  const part = parts?.[pack.index];
  return part ? (cachedPath(name) ?? `data:image/webp;base64,${toBase64(part)}`) : null;
}
