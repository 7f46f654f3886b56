import { beforeEach, expect, type MockInstance, test, vi } from 'vitest';
import { packOf } from '#pictures/pack';

/** A phone's folder with so much room, and a server that answers so. */
const files = new Map<string, { data: ArrayBuffer | string; time: number }>();
let room = Infinity;
let status = 200;
let requests = 0;
let time = 0;
const sizeOf = (data: ArrayBuffer | string) => (typeof data === 'string' ? data.length : data.byteLength);
const used = () => [...files.values()].reduce((sum, { data }) => sum + sizeOf(data), 0);
const pictures = [3000, 4000].map((size, i) => Buffer.alloc(size, i + 1));
const pack = packOf(pictures);

const fileSystem = {
  readdirSync: () => [...files.keys()].map((path) => path.slice('ttfile://user/fetched/'.length)),
  readFile({ filePath, success, fail }: any) {
    const file = files.get(filePath);
    if (file) success({ data: file.data });
    else fail({});
  },
  writeFile({ filePath, data, success, fail }: any) {
    if (used() + sizeOf(data) > room) return fail({ errMsg: 'the maximum size is exceeded' });
    files.set(filePath, { data, time: ++time });
    success({});
  },
  statSync: (path: string) => ({ size: sizeOf(files.get(path)!.data), lastModifiedTime: files.get(path)!.time }),
  unlinkSync: (path: string) => files.delete(path),
};
const tt = {
  createCanvas: () => ({}),
  getFileSystemManager: () => fileSystem,
  request({ responseType, success, fail }: any) {
    requests++;
    if (!status) return fail({ errMsg: 'no such address' });
    const data = new Uint8Array(pack).buffer;
    success({ statusCode: status, data: responseType === 'text' ? '{"a":1}' : data });
  },
};

let log: MockInstance;
/** As after a start of the game on the same phone. */
async function start() {
  vi.resetModules();
  requests = 0;
  log.mockClear();
  return import('./files.ts');
}
beforeEach(() => {
  log = vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.stubGlobal('tt', tt);
  files.clear();
  [room, status] = [Infinity, 200];
});

test('a pack is fetched once, and its pictures are cached for later starts', async () => {
  const first = await start();
  const sources = await Promise.all([0, 1].map((i) => first.pictureSource(`0123456789ab/${i}`)));
  expect(sources).toEqual(['ttfile://user/fetched/0123456789ab-0.webp', 'ttfile://user/fetched/0123456789ab-1.webp']);
  expect(requests).toBe(1);
  expect(Buffer.from(files.get(sources[1]!)!.data as ArrayBuffer).equals(pictures[1])).toBe(true);
  expect(await first.readLists('lists/a.json')).toEqual({ a: 1 });

  const second = await start();
  expect(await second.pictureSource('0123456789ab/1')).toBe(sources[1]);
  expect(await second.readLists('lists/a.json')).toEqual({ a: 1 });
  expect(requests).toBe(0);
});

test('a damaged file is fetched anew', async () => {
  const game = await start();
  const path = (await game.pictureSource('0123456789ab/0'))!;
  files.set('ttfile://user/fetched/lists-a.json', { data: '{"a', time: 1 });
  const next = await start();
  expect(next.forgetDamaged(path)).toBe(true);
  expect(next.forgetDamaged('https://elsewhere/face.png')).toBe(false);
  expect(await next.pictureSource('0123456789ab/0')).toBe(path);
  expect(requests).toBe(1);
  expect(await next.readLists('lists/a.json')).toEqual({ a: 1 });
  expect(requests).toBe(2);
  expect(log).toHaveBeenCalledTimes(2);
});

test('a full cache deletes its oldest files; without a cache pictures are shown from memory', async () => {
  const old = [0, 1, 2].map((age) => `ttfile://user/fetched/old${age}.webp`);
  for (const [time, path] of old.entries()) files.set(path, { data: new ArrayBuffer(25e6), time });
  room = used();
  const game = await start();
  expect(await game.pictureSource('0123456789ab/0')).toBe('ttfile://user/fetched/0123456789ab-0.webp');
  expect(old.map((path) => files.has(path))).toEqual([false, true, true]);

  room = 0;
  const full = await start();
  const source = await full.pictureSource('ba9876543210/1');
  expect(source).toBe(`data:image/webp;base64,${pictures[1].toString('base64')}`);
  expect(log).toHaveBeenCalledTimes(1);
});

test('the game goes on if the phone never answers a request for a file', async () => {
  vi.useFakeTimers();
  const silent = { ...fileSystem, readFile: () => {}, writeFile: () => {} };
  vi.stubGlobal('tt', { ...tt, getFileSystemManager: () => silent });
  const game = await start();
  const source = game.pictureSource('0123456789ab/1');
  await vi.advanceTimersByTimeAsync(12_000);
  vi.useRealTimers();
  expect(await source).toBe(`data:image/webp;base64,${pictures[1].toString('base64')}`);
});

test('a missing file gives null, and a failed request can be repeated', async () => {
  const game = await start();
  status = 404;
  expect(await game.pictureSource('0123456789ab/0')).toBeNull();
  for (status of [500, 0]) await expect(game.pictureSource('ba9876543210/0')).rejects.toThrow();
  status = 200;
  expect(await game.pictureSource('ba9876543210/0')).toBe('ttfile://user/fetched/ba9876543210-0.webp');
});
