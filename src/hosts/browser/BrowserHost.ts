import {
  type ICanvas,
  ImageSource,
  type Renderer,
  type TextureSource,
  unsafeEvalSupported,
  type WebGLRenderer,
} from 'pixi.js';
import { DESIGN, network } from '#engine';
import type { Host, HostEvents } from '#engine/host/Host';
import { LiveHost } from '../LiveHost.ts';
import { openRenderer } from '../openRenderer.ts';
import { ASSETS, fetchCode, pictureFile, readJson } from './files.ts';
import { fingers } from './fingers.ts';
import { PageFonts } from './fonts.ts';
import { showHand } from './hand.ts';
import { speaker } from './speaker.ts';
import { pageStorage } from './storage.ts';
import { textField } from './textField.ts';

/** A finer picture would take four times the drawing, and phones show no difference. */
const SHARPEST = 2;
/** In a wider window the game stands in the middle, as large as on a phone. */
const WIDEST = 0.8;

/** Seconds to wait for a lost graphics card. */
const BLIND = 3;

/** Gigabytes; not every browser tells. */
const { deviceMemory = 0 } = navigator as { deviceMemory?: number };

/** A page of a browser, on a phone or a desk. */
export class BrowserHost extends LiveHost implements Host {
  readonly storage = pageStorage(() => this.#end());
  readonly sound = speaker();
  readonly fonts = new PageFonts(ASSETS.href);
  readonly textInput;
  readonly readJson = readJson;
  readonly fetchCode = fetchCode;
  readonly canvas: ICanvas;
  readonly #element: HTMLCanvasElement;
  #renderer: Renderer | null = null;
  #ratio = 1;
  /** The game goes on in another page. This one has stopped for good. */
  ended = false;
  onEnd = () => {};

  constructor(element: HTMLCanvasElement) {
    super();
    // with enough memory it keeps more pictures of other scenes
    if (deviceMemory >= 4) this.memory *= 2;
    this.#element = element;
    this.canvas = element as unknown as ICanvas;
    this.textInput = textField(element.parentElement ?? document.body);
    this.#measure();
  }

  #end(): void {
    if (this.ended) return;
    this.ended = true;
    this.sound.close();
    this.textInput.close();
    this.onEnd();
  }
  override setTimer(call: () => void, seconds: number): number {
    return super.setTimer(() => this.ended || call(), seconds);
  }
  override everyPicture(call: () => void): () => void {
    return super.everyPicture(() => this.ended || call());
  }

  async loadImage(path: string): Promise<TextureSource | null> {
    const file = await pictureFile(path);
    if (!file) return null;
    const resource = await createImageBitmap(file);
    return new ImageSource({ resource, alphaMode: 'premultiply-alpha-on-upload' });
  }

  async createRenderer(): Promise<Renderer> {
    // returning players soon need more characters
    if (this.storage.keys().length) void this.fonts.soon();
    if (!unsafeEvalSupported()) await import('./withoutEval.ts');
    const [renderer] = await Promise.all([openRenderer(this.canvas), this.fonts.first()]);
    this.#renderer = renderer;
    return renderer;
  }
  fontsFor(bundle: string): Promise<void> {
    return this.fonts.forBundle(bundle);
  }
  size(): { width: number; height: number; ratio: number } {
    return { width: this.#element.width, height: this.#element.height, ratio: this.#ratio };
  }
  margins(): { top: number; bottom: number } {
    const { paddingTop, paddingBottom } = getComputedStyle(document.querySelector('#splash')!);
    const pixels = (length: string) => (Number.parseFloat(length) || 0) * this.#ratio;
    return { top: pixels(paddingTop), bottom: pixels(paddingBottom) };
  }
  #measure(): void {
    const { innerWidth, innerHeight } = window;
    const isPhone = innerWidth / innerHeight <= WIDEST;
    const width = isPhone ? innerWidth : Math.round((innerHeight * DESIGN.width) / DESIGN.height);
    // a coarse screen gets the picture in its own size and scales it down: that is smoother
    this.#ratio = Math.min(SHARPEST, Math.max(window.devicePixelRatio || 1, DESIGN.height / innerHeight));
    this.#element.style.width = `${width}px`;
    this.#element.style.height = `${innerHeight}px`;
    const pixels = [Math.max(1, Math.round(width * this.#ratio)), Math.max(1, Math.round(innerHeight * this.#ratio))];
    if (this.#renderer) this.#renderer.resize(pixels[0], pixels[1]);
    else [this.#element.width, this.#element.height] = pixels;
  }

  listen(events: HostEvents): void {
    fingers(this.#element, events, () => this.#ratio);
    showHand(this.#element, () => this.#ratio);
    if (matchMedia('(pointer: coarse)').matches) window.addEventListener('pointerup', fillScreen, { once: true });
    window.addEventListener('resize', () => {
      this.#measure();
      events.resize();
    });
    document.addEventListener('visibilitychange', () => (document.hidden ? events.hide() : events.show()));
    this.#element.addEventListener('webglcontextlost', () => this.#awaitPicture());
    // the renderer would keep some lost pictures, which stay black
    this.#element.addEventListener('webglcontextrestored', () => this.#renderer?.resetState());
    window.addEventListener('online', network.tryAgain);
    window.addEventListener('pagehide', () => events.hide());
    // the browser's back button may revive a page
    window.addEventListener('pageshow', ({ persisted }) => persisted && events.show());
    for (const type of ['keydown', 'keyup'] as const)
      window.addEventListener(type, (event) => {
        const isTyping = event.target instanceof HTMLInputElement || event.target instanceof HTMLTextAreaElement;
        if (!event.repeat && !isTyping) events.key(event.code, type === 'keydown');
      });
  }
  /** Some phones never return a lost graphics card. A new page gets one, or draws without. */
  #awaitPicture(seconds = BLIND): void {
    setTimeout(() => {
      const { gl } = this.#renderer as WebGLRenderer;
      if (this.ended || !gl.isContextLost()) return;
      if (seconds > 1) this.#awaitPicture(document.hidden ? BLIND : seconds - 1);
      else this.reload();
    }, 1000);
  }
  vibrate(seconds: number): void {
    navigator.vibrate?.(1000 * seconds);
  }
  reload(): void {
    window.location.reload();
  }
}

/**
 * Takes the whole screen of a phone, and keeps it upright. Some browsers refuse one or both. Those of an iPad can't hold it
 * upright, and would lay a button of their own over the game's way back.
 */
async function fillScreen(): Promise<void> {
  const orientation = screen.orientation as unknown as { lock?(to: string): Promise<void> } | undefined;
  if (!orientation?.lock) return;
  try {
    await document.documentElement.requestFullscreen({ navigationUI: 'hide' });
    await orientation.lock('portrait');
  } catch {
    // refused: no change
  }
}
