import { hear, makeCanvas, place, runtime, stage } from './globals.ts';
// runtimes forbid code that is made while the game runs
import 'pixi.js/unsafe-eval';
import { type Adapter, DOMAdapter, type ICanvas, ImageSource, type Renderer, type TextureSource } from 'pixi.js';
import { guarded, network } from '#engine';
import type { Host, HostEvents, Pointer, TextInput } from '#engine/host/Host';
import { families } from '#engine/view/text/measure';
import { LiveHost } from '../LiveHost.ts';
import { openRenderer } from '../openRenderer.ts';
import { readList } from '../shipped.ts';
import { forget, pictureSource, readLists } from './files.ts';
import { hostSound } from './sounds.ts';
import { runtimeStorage } from './storage.ts';

const SHARPEST = 2;
const LONG = 0.3;
/** Points: a taller one lies beside a cut-out, which the game can't draw over as it does over the bar of other phones. */
const STATUS_BAR = 26;
const CORNER = 64;

/** The screen's canvas comes in the size of the screen, in points. */
const { width: WIDTH, height: HEIGHT } = stage;
/** Some phones leave members out, most of all at the start. */
const phone = (): Partial<WechatMinigame.SystemInfo> => guarded('phone', () => runtime.getSystemInfoSync()) ?? {};

DOMAdapter.set({
  createCanvas: makeCanvas,
  createImage: () => runtime.createImage(),
  getCanvasRenderingContext2D: () => makeCanvas().getContext('2d').constructor,
  getWebGLRenderingContext: () => WebGLRenderingContext,
  getNavigator: () => navigator,
  getBaseUrl: () => '',
  getFontFaceSet: () => null,
  fetch: () => Promise.reject(new Error('there is no page here')),
  parseXML: () => {
    throw new Error('there is no page here');
  },
} as unknown as Adapter);

/** A mini-game runtime: one canvas, files of the game's package or of a server, and the host's own services. */
export class MiniGameHost extends LiveHost implements Host {
  readonly canvas: ICanvas = stage;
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
    this.#ratio = Math.min(SHARPEST, pixelRatio || 1);
    const [width, height] = [windowWidth || WIDTH, windowHeight || HEIGHT].map((one) => Math.round(one * this.#ratio));
    if (this.#renderer) this.#renderer.resize(width, height);
    else Object.assign(stage, { width, height });
  }

  readJson(path: string): Promise<unknown> {
    return readList(path, readLists);
  }
  async loadImage(path: string): Promise<TextureSource | null> {
    const address = await pictureSource(path);
    if (!address) return null;
    const image = await shown(address);
    if (!image && forget(address)) return this.loadImage(path);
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
    return { width: stage.width, height: stage.height, ratio: this.#ratio };
  }

  margins(): { top: number; bottom: number } {
    const { safeArea, screenHeight = 0, statusBarHeight = 0 } = phone();
    const cutOut = statusBarHeight > STATUS_BAR ? (safeArea?.top ?? statusBarHeight) : 0;
    // the corner above the side buttons is kept free for the host's own button
    const button = guarded('place of the host button', () => place.button(runtime)) ?? 0;
    const top = Math.max(cutOut, button - CORNER, 0);
    const bottom = Math.max(0, screenHeight - (safeArea?.bottom ?? screenHeight));
    return { top: top * this.#ratio, bottom: bottom * this.#ratio };
  }

  listen(events: HostEvents): void {
    const each = (tell: (pointer: Pointer) => void) => (event: { changedTouches: WechatMinigame.Touch[] }) => {
      for (const { identifier, clientX, clientY } of event.changedTouches)
        tell({ id: identifier, x: clientX * this.#ratio, y: clientY * this.#ratio });
    };
    // without touches there is no game: who has none is told to start it again
    runtime.onTouchStart(each((pointer) => events.down(pointer)));
    runtime.onTouchMove(each((pointer) => events.move(pointer)));
    runtime.onTouchEnd(each((pointer) => events.up(pointer)));
    runtime.onTouchCancel(each((pointer) => events.cancel(pointer)));
    hear('onShow', () => events.show());
    hear('onHide', () => events.hide());
    // phones unfold, and on a desk the game has a window
    hear('onWindowResize', () => {
      this.#measure();
      events.resize();
    });
    hear('onNetworkStatusChange', network.tryAgain);
  }
  vibrate(seconds: number): void {
    if (seconds < LONG) runtime.vibrateShort?.({ type: 'medium' });
    else runtime.vibrateLong?.({});
  }
  reload(): void {
    guarded('restart', () => place.restart(runtime));
  }
}

const shown = (address: string) =>
  new Promise<HTMLImageElement | null>((resolve) => {
    const image = runtime.createImage();
    image.onload = () => resolve(image as unknown as HTMLImageElement);
    image.onerror = () => resolve(null);
    image.src = address;
  });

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
