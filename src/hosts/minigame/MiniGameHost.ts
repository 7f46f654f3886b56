import { makeCanvas, runtime, stage } from './globals.ts';
// runtimes forbid code that is made while the game runs
import 'pixi.js/unsafe-eval';
import { type Adapter, DOMAdapter, type ICanvas, ImageSource, type Renderer, type TextureSource } from 'pixi.js';
import { guarded, network, warn } from '#engine';
import type { Host, HostEvents, SoundOutput, Storage, TextInput } from '#engine/host/Host';
import { families } from '#engine/view/text/measure';
import { servers } from '#game/platform/servers';
import { LiveHost } from '../LiveHost.ts';
import { openRenderer } from '../openRenderer.ts';
import { playThrough } from '../webAudio.ts';

const SHARPEST = 2;
const LONG = 300;

DOMAdapter.set({
  createCanvas: makeCanvas,
  createImage: () => runtime.createImage(),
  getCanvasRenderingContext2D: () => makeCanvas().getContext('2d').constructor,
  getWebGLRenderingContext: () => (globalThis as any).WebGLRenderingContext,
  getNavigator: () => navigator,
  getBaseUrl: () => '',
  getFontFaceSet: () => null,
  fetch: () => Promise.reject(new Error('there is no page here')),
  parseXML: () => {
    throw new Error('there is no page here');
  },
} as unknown as Adapter);

interface Touch {
  identifier: number;
  clientX: number;
  clientY: number;
}

/** A mini-game runtime: one canvas, files of the game's package or of a server, and the host's own services. */
export class MiniGameHost extends LiveHost implements Host {
  readonly canvas: ICanvas = stage;
  readonly storage = hostStorage();
  readonly sound = hostSound();
  readonly textInput = hostKeyboard();
  readonly #ratio: number;
  #renderer: Renderer | null = null;

  constructor() {
    super();
    const { windowWidth, windowHeight, pixelRatio = 1 } = runtime.getSystemInfoSync();
    this.#ratio = Math.min(SHARPEST, pixelRatio);
    stage.width = Math.round(windowWidth * this.#ratio);
    stage.height = Math.round(windowHeight * this.#ratio);
  }

  async readJson(path: string): Promise<unknown> {
    const text = await (servers.assets ? fetched(`${servers.assets}/${path}`) : packed(`assets/${path}`));
    return text === null ? null : JSON.parse(text);
  }
  async loadImage(path: string): Promise<TextureSource | null> {
    const image = runtime.createImage();
    const address = /^https?:/.test(path) ? path : `${servers.assets || 'assets'}/${path}`;
    const isThere = await new Promise((resolve, reject) => {
      image.onload = () => resolve(true);
      // a file of the package comes at once or never
      image.onerror = () => (address.startsWith('assets/') ? resolve(false) : reject(new Error(`no "${address}" now`)));
      image.src = address;
    });
    if (!isThere) return null;
    const source = new ImageSource({ resource: image, alphaMode: 'premultiply-alpha-on-upload' });
    this.#renderer?.texture?.initSource(source);
    return source;
  }

  async createRenderer(): Promise<Renderer> {
    for (const family of ['latin', 'title', 'text'] as const) {
      const name = guarded(`font "${family}"`, () => runtime.loadFont?.(`assets/fonts/${family}.ttf`));
      if (name) families[family] = name;
    }
    this.#renderer = await openRenderer(this.canvas);
    return this.#renderer;
  }
  size(): { width: number; height: number; ratio: number } {
    return { width: stage.width, height: stage.height, ratio: this.#ratio };
  }

  listen(events: HostEvents): void {
    const hear = (name: string, tell: (pointer: { id: number; x: number; y: number }) => void) =>
      runtime[name](({ changedTouches }: { changedTouches: Touch[] }) => {
        for (const { identifier, clientX, clientY } of changedTouches)
          tell({ id: identifier, x: clientX * this.#ratio, y: clientY * this.#ratio });
      });
    hear('onTouchStart', (pointer) => events.down(pointer));
    hear('onTouchMove', (pointer) => events.move(pointer));
    hear('onTouchEnd', (pointer) => events.up(pointer));
    hear('onTouchCancel', (pointer) => events.cancel(pointer));
    runtime.onShow(() => events.show());
    runtime.onHide(() => events.hide());
    runtime.onNetworkStatusChange?.(network.tryAgain);
  }
  vibrate(ms: number): void {
    if (ms < LONG) runtime.vibrateShort?.({});
    else runtime.vibrateLong?.({});
  }
  reload(): void {
    if (runtime.restartMiniProgramSync) runtime.restartMiniProgramSync();
    else runtime.restartMiniProgram?.({});
  }
}

/** A file of the game's package; null when there is none. */
const packed = (filePath: string) =>
  new Promise<string | null>((resolve) => {
    const success = ({ data }: { data: string }) => resolve(data);
    runtime.getFileSystemManager().readFile({ filePath, encoding: 'utf8', success, fail: () => resolve(null) });
  });
const fetched = (url: string) =>
  new Promise<string | null>((resolve, reject) => {
    const success = ({ statusCode, data }: { statusCode: number; data: string }) => {
      if (statusCode === 404) resolve(null);
      else if (statusCode === 200) resolve(data);
      else reject(new Error(`the server answers ${statusCode}`));
    };
    const fail = ({ errMsg }: { errMsg?: string }) => reject(new Error(errMsg));
    runtime.request({ url, dataType: 'text', responseType: 'text', success, fail });
  });

function hostStorage(): Storage {
  return {
    get: (key) => {
      const text = guarded(`reading "${key}"`, () => runtime.getStorageSync(key));
      return typeof text === 'string' && text !== '' ? text : null;
    },
    set: (key, value) => runtime.setStorageSync(key, value),
    remove: (key) => runtime.removeStorageSync(key),
    clear: () => runtime.clearStorageSync(),
    keys: () => runtime.getStorageInfoSync().keys,
  };
}
function hostSound(): SoundOutput {
  const context = guarded('sound', () => runtime.createWebAudioContext?.()) as AudioContext | undefined;
  if (!context) warn('this host plays no sounds of our making');
  const wake = () => {
    if (context?.state === 'suspended') void context.resume();
  };
  runtime.onTouchStart(wake);
  runtime.onShow(wake);
  // no music from a pocket
  runtime.onHide(() => void context?.suspend?.());
  return {
    get unlocked() {
      // some hosts tell no state: theirs always runs
      return !!context && (context.state ?? 'running') === 'running';
    },
    silent: !context,
    play: playThrough(() => context!),
  };
}
/** The host's keyboard brings a line of its own to write in. */
function hostKeyboard(): TextInput {
  let end = () => {};
  return {
    open({ text, maxLength, multiline }, events) {
      end();
      let value = text;
      const typed = (told: { value: string }) => {
        value = told.value;
        events.changed(value);
      };
      end = () => {
        end = () => {};
        runtime.offKeyboardInput?.(typed);
        runtime.offKeyboardComplete?.(done);
        events.ended(value);
      };
      const done = () => end();
      runtime.onKeyboardInput(typed);
      runtime.onKeyboardComplete(done);
      const length = maxLength > 0 ? maxLength : 140;
      runtime.showKeyboard({ defaultValue: text, maxLength: length, multiple: multiline, confirmType: 'done' });
    },
    close() {
      runtime.hideKeyboard?.({});
      end();
    },
  };
}
