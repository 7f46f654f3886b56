import { listen, makeHostCanvas, profile, runtime, screenCanvas } from './globals.ts';
// mini-game hosts forbid eval
import 'pixi.js/unsafe-eval';
import { type Adapter, DOMAdapter, type ICanvas, ImageSource, type Renderer, type TextureSource } from 'pixi.js';
import { guarded, network } from '#engine';
import type { Host, HostEvents, Pointer, TextInput } from '#engine/host/Host';
import { families } from '#engine/view/text/measure';
import { readList } from '../builtFiles.ts';
import { HostBase } from '../HostBase.ts';
import { openRenderer } from '../openRenderer.ts';
import { forgetDamaged, pictureSource, readLists } from './files.ts';
import { hostSound } from './sounds.ts';
import { runtimeStorage } from './storage.ts';

const MAX_PIXEL_RATIO = 2;
const LONG_VIBRATION = 0.3;
/** In points. A taller status bar lies beside a cut-out, where the game must not draw. */
const STATUS_BAR = 26;
const CORNER_HEIGHT = 64;

/** At first the screen's canvas has the size of the screen, in points. */
const { width: WIDTH, height: HEIGHT } = screenCanvas;
/** Some phones leave fields out, mostly at the start. */
const phone = (): Partial<WechatMinigame.SystemInfo> => guarded('phone', () => runtime.getSystemInfoSync()) ?? {};

DOMAdapter.set({
  createCanvas: makeHostCanvas,
  createImage: () => runtime.createImage(),
  getCanvasRenderingContext2D: () => makeHostCanvas().getContext('2d').constructor,
  getWebGLRenderingContext: () => WebGLRenderingContext,
  getNavigator: () => navigator,
  getBaseUrl: () => '',
  getFontFaceSet: () => null,
  fetch: () => Promise.reject(new Error('there is no page here')),
  parseXML: () => {
    throw new Error('there is no page here');
  },
} as unknown as Adapter);

/** A mini-game host: one canvas, files of the package or a server, and the host's API. */
export class MiniGameHost extends HostBase implements Host {
  readonly canvas: ICanvas = screenCanvas;
  readonly storage = runtimeStorage();
  readonly sound = hostSound();
  readonly textInput = hostKeyboard();
  #ratio = 1;
  #renderer: Renderer | null = null;

  constructor() {
    super();
    this.#measure();
  }
  #measure(): void {
    const { windowWidth, windowHeight, pixelRatio } = phone();
    this.#ratio = Math.min(MAX_PIXEL_RATIO, pixelRatio || 1);
    const [width, height] = [windowWidth || WIDTH, windowHeight || HEIGHT].map((one) => Math.round(one * this.#ratio));
    if (this.#renderer) this.#renderer.resize(width, height);
    else Object.assign(screenCanvas, { width, height });
  }

  readJson(path: string): Promise<unknown> {
    return readList(path, readLists);
  }
  async loadImage(path: string): Promise<TextureSource | null> {
    const address = await pictureSource(path);
    if (!address) return null;
    const image = await loadedImage(address);
    if (!image && forgetDamaged(address)) return this.loadImage(path);
    if (!image) throw new Error(`no "${address}" now`);
    return new ImageSource({ resource: image, alphaMode: 'premultiply-alpha-on-upload' });
  }

  async createRenderer(): Promise<Renderer> {
    for (const family of ['latin', 'title', 'text'] as const) {
      const name = guarded(`font "${family}"`, () => runtime.loadFont(`assets/fonts/${family}.ttf`));
      if (name) families[family] = name;
    }
    this.#renderer = await openRenderer(this.canvas);
    return this.#renderer;
  }
  size(): { width: number; height: number; ratio: number } {
    return { width: screenCanvas.width, height: screenCanvas.height, ratio: this.#ratio };
  }

  safeInsets(): { top: number; bottom: number } {
    const { safeArea, screenHeight = 0, statusBarHeight = 0 } = phone();
    const cutOut = statusBarHeight > STATUS_BAR ? (safeArea?.top ?? statusBarHeight) : 0;
    // the game keeps this corner free for the host's button
    const button = guarded('place of the host button', () => profile.buttonBottom(runtime)) ?? 0;
    const top = Math.max(cutOut, button - CORNER_HEIGHT, 0);
    const bottom = Math.max(0, screenHeight - (safeArea?.bottom ?? screenHeight));
    return { top: top * this.#ratio, bottom: bottom * this.#ratio };
  }

  listen(events: HostEvents): void {
    const each = (tell: (pointer: Pointer) => void) => (event: { changedTouches: WechatMinigame.Touch[] }) => {
      for (const { identifier, clientX, clientY } of event.changedTouches)
        tell({ id: identifier, x: clientX * this.#ratio, y: clientY * this.#ratio });
    };
    // not guarded: without touches the player must be told to start again
    runtime.onTouchStart(each((pointer) => events.down(pointer)));
    runtime.onTouchMove(each((pointer) => events.move(pointer)));
    runtime.onTouchEnd(each((pointer) => events.up(pointer)));
    runtime.onTouchCancel(each((pointer) => events.cancel(pointer)));
    listen('onShow', () => events.show());
    listen('onHide', () => events.hide());
    // for foldable phones, and windows on a computer
    listen('onWindowResize', () => {
      this.#measure();
      events.resize();
    });
    listen('onNetworkStatusChange', network.retryNow);
  }
  vibrate(seconds: number): void {
    if (seconds < LONG_VIBRATION) runtime.vibrateShort?.({ type: 'medium' });
    else runtime.vibrateLong?.({});
  }
  reload(): void {
    guarded('restart', () => profile.restart(runtime));
  }
}

const loadedImage = (address: string) =>
  new Promise<HTMLImageElement | null>((resolve) => {
    const image = runtime.createImage();
    image.onload = () => resolve(image as unknown as HTMLImageElement);
    image.onerror = () => resolve(null);
    image.src = address;
  });

/** The host's keyboard, which has a text field of its own. */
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
        runtime.offKeyboardInput(typed);
        runtime.offKeyboardComplete(done);
        events.ended(value);
      };
      const done = () => end();
      runtime.onKeyboardInput(typed);
      runtime.onKeyboardComplete(done);
      const length = maxLength > 0 ? maxLength : 140;
      runtime.showKeyboard({
        defaultValue: text,
        maxLength: length,
        multiple: multiline,
        confirmType: 'done',
        confirmHold: false,
        keyboardType: 'text',
      });
    },
    close() {
      runtime.hideKeyboard({});
      end();
    },
  };
}
