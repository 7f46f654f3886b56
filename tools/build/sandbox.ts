// Runs in a browser, and gives a packaged game only what the mini-game hosts document: the language, timers and the
// host's API. There is no DOM, storage or network but the host's.
import type { HostId } from '#game/platform/PlatformConfig';

export interface SandboxOptions {
  hostId: HostId;
  phone: { width: number; height: number; top: number; bottom: number; button: number };
  /** Stored texts by key, of somebody who has played before. */
  save: Record<string, string>;
  /** Files that an earlier start has left in the host's folder. */
  kept: Record<string, string | Uint8Array<ArrayBuffer>>;
  /** Names of the globals that the host allows. */
  language: string;
  /** The packaged game. */
  code: string;
}
/** Record of the game's calls, for the check. */
export interface SandboxLog {
  stored: Map<string, unknown>;
  files: Map<string, string | ArrayBuffer>;
  /** Addresses of the files that the game requested before it could be played. */
  fetched: string[];
  sounds: number;
  modals: string[];
  touches: number;
  game?: { hasBegun(): boolean; app: { time: number } };
}

const LANGUAGE =
  'Object Function Array Number parseFloat parseInt Infinity NaN Boolean String Symbol Date Promise RegExp Error ' +
  'AggregateError EvalError RangeError ReferenceError SyntaxError TypeError URIError JSON Math Intl ArrayBuffer Uint8Array ' +
  'Int8Array Uint16Array Int16Array Uint32Array Int32Array Float32Array Float64Array Uint8ClampedArray BigUint64Array ' +
  'BigInt64Array DataView Map BigInt Set WeakMap WeakSet WeakRef FinalizationRegistry Proxy Reflect decodeURI ' +
  'decodeURIComponent encodeURI encodeURIComponent escape unescape isNaN isFinite console';

export function runInSandbox({ hostId, phone, save, kept, language, code }: SandboxOptions): void {
  const window = globalThis as any;
  const seen: SandboxLog = {
    stored: new Map(Object.entries(save)),
    files: new Map(),
    fetched: [],
    sounds: 0,
    touches: 0,
    modals: [],
  };
  window.seen = seen;
  const { stored, files } = seen;
  for (const [path, data] of Object.entries(kept)) files.set(path, typeof data === 'string' ? data : data.buffer);

  const FOLDER = { tt: 'ttfile://user', ks: 'ksfile://usr', wx: 'wxfile://usr' }[hostId];
  type Options = Record<string, any>;
  const read = async (path: string, encoding?: string): Promise<string | ArrayBuffer> => {
    const own = files.get(path);
    if (own === undefined && path.startsWith(FOLDER)) throw { errMsg: 'readFile:fail no such file' };
    const answer = own === undefined ? await fetch(path) : new Response(own);
    if (!answer.ok) throw { errMsg: 'readFile:fail no such file' };
    return encoding ? answer.text() : answer.arrayBuffer();
  };
  const fileSystem = {
    readFile: ({ filePath, encoding, success, fail }: Options) =>
      void read(filePath, encoding).then((data) => success({ data }), fail),
    writeFile({ filePath, data, success, fail }: Options) {
      if (!filePath.startsWith(FOLDER)) return fail({ errMsg: 'writeFile:fail permission denied' });
      files.set(filePath, data);
      setTimeout(success, 0, {});
    },
    readdirSync(folder: string) {
      const names = [...files.keys()].filter((path) => path.startsWith(`${folder}/`));
      if (!names.length) throw new Error('readdirSync:fail no such directory');
      return names.map((path) => path.slice(folder.length + 1));
    },
    mkdirSync() {},
    statSync: (path: string) => ({ size: (files.get(path) as ArrayBuffer).byteLength ?? 0, lastModifiedTime: 0 }),
    unlinkSync: (path: string) => void files.delete(path),
  };

  /** An image that also loads the host's files. */
  const createImage = () => {
    const image = new Image();
    const { set } = Object.getOwnPropertyDescriptor(HTMLImageElement.prototype, 'src')!;
    return Object.defineProperty(image, 'src', {
      set(path: string) {
        const own = files.get(path);
        set!.call(image, own === undefined ? path : URL.createObjectURL(new Blob([own])));
      },
    });
  };
  let first = true;
  const createCanvas = () => {
    const canvas = document.createElement('canvas');
    if (first) document.body.append(canvas);
    if (first) canvas.style.cssText = `width:${phone.width}px;height:${phone.height}px;display:block`;
    first = false;
    return canvas;
  };
  const loadFont = (path: string) => {
    const name = path.replace(/\W/g, '_');
    void new FontFace(name, `url(${path})`).load().then((font) => document.fonts.add(font));
    return name;
  };
  const touch = (name: string) => (hear: (event: object) => void) =>
    addEventListener(name, (event) => {
      seen.touches++;
      const { touches, changedTouches } = event as TouchEvent;
      hear({ touches: [...touches], changedTouches: [...changedTouches] });
    });
  const openAudio = () => {
    seen.sounds++;
    return new AudioContext();
  };
  const button = { top: phone.button - 32, bottom: phone.button, left: phone.width - 97, right: phone.width - 10 };
  const { width, height, top, bottom } = phone;
  const screen = {
    windowWidth: width,
    windowHeight: height,
    screenWidth: width,
    screenHeight: height,
    pixelRatio: 2,
    statusBarHeight: top,
    safeArea: { left: 0, right: width, top, bottom: height - bottom },
  };
  const nothing = () => {};
  const host: Options = {
    ...(hostId !== 'tt' && { env: { USER_DATA_PATH: FOLDER } }),
    createCanvas,
    createImage,
    loadFont,
    getSystemInfoSync: () => ({ ...screen, platform: 'ios', appName: 'Douyin', version: '30.0.0', system: 'iOS 17' }),
    getFileSystemManager: () => fileSystem,
    getStorageSync: (key: string) => stored.get(key) ?? '',
    setStorageSync: (key: string, value: unknown) => void stored.set(key, value),
    removeStorageSync: (key: string) => void stored.delete(key),
    clearStorageSync: () => stored.clear(),
    getStorageInfoSync: () => ({ keys: [...stored.keys()] }),
    getLaunchOptionsSync: () => ({ query: {} }),
    onTouchStart: touch('touchstart'),
    onTouchMove: touch('touchmove'),
    onTouchEnd: touch('touchend'),
    onTouchCancel: touch('touchcancel'),
    onShow: nothing,
    onHide: nothing,
    onNetworkStatusChange: nothing,
    vibrateShort: nothing,
    vibrateLong: nothing,
    showModal: ({ title, content }: Options) => void seen.modals.push(`${title} ${content}`),
    async request({ url, responseType, success, fail }: Options) {
      if (!seen.game?.hasBegun()) seen.fetched.push(url);
      try {
        const answer = await fetch(url);
        const data = responseType === 'arraybuffer' ? await answer.arrayBuffer() : await answer.text();
        success({ statusCode: answer.status, data });
      } catch (error) {
        fail({ errMsg: `request:fail ${error}` });
      }
    },
    ...{
      tt: {
        getAudioContext: openAudio,
        getMenuButtonLayout: () => button,
        getEnvInfoSync: () => ({ microapp: { appId: 'tt000000000000000001' } }),
      },
      wx: {
        createWebAudioContext: openAudio,
        getMenuButtonBoundingClientRect: () => button,
        getAccountInfoSync: () => ({ miniProgram: { appId: 'wx0000000000000001' } }),
      },
      ks: {
        createInnerAudioContext: () => ({
          src: '',
          volume: 1,
          loop: false,
          currentTime: 0,
          onEnded: nothing,
          offEnded: nothing,
          onError: nothing,
          offError: nothing,
          stop: nothing,
          pause: nothing,
          seek: nothing,
          play() {
            if (files.has(this.src)) seen.sounds++;
          },
        }),
        getMenuButtonBoundingClientRect: () => button,
        getAccountInfoSync: () => ({ miniProgram: { appId: 'ks000000000000000001' } }),
      },
    }[hostId],
  };

  // removes newer functions, as on older phones
  const newerFunctions = { Array: ['at', 'findLast', 'findLastIndex'], String: ['at', 'replaceAll'] };
  for (const [kind, names] of Object.entries(newerFunctions))
    for (const name of names) delete window[kind].prototype[name];
  delete window.Object.hasOwn;

  const scope: Options = Object.create(null);
  for (const name of language.split(' ')) scope[name] = window[name];
  for (const name of ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'])
    scope[name] = window[name].bind(window);
  for (const name of ['requestAnimationFrame', 'cancelAnimationFrame']) scope[name] = window[name].bind(window);
  scope[hostId] = host;
  const sandbox: object = new Proxy(scope, {
    has: () => true,
    get: (target, key) => (key === Symbol.unscopables ? undefined : target[key as string]),
  });
  scope.globalThis = scope.GameGlobal = sandbox;
  Object.defineProperty(seen, 'game', { get: () => scope.game });
  new Function('sandbox', `with (sandbox) { (function () { ${code}\n }).call(undefined) }`)(sandbox);
}
export const language = LANGUAGE;
