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
import { HostBase } from '../HostBase.ts';
import { openRenderer } from '../openRenderer.ts';
import { showCursor } from './cursor.ts';
import { ASSETS, fetchCode, pictureFile, readJson } from './files.ts';
import { PageFonts } from './fonts.ts';
import { listenToPointers } from './pointers.ts';
import { pageSound } from './sound.ts';
import { pageStorage } from './storage.ts';
import { textField } from './textField.ts';

/** More pixels would take four times as long to draw, and phones show no difference. */
const MAX_PIXEL_RATIO = 2;
/** In a wider window the canvas stands in the middle, as large as on a phone. */
const MAX_ASPECT_RATIO = 0.8;

/** Seconds to wait for a lost WebGL context. */
const CONTEXT_TIMEOUT = 3;

/** Gigabytes; some browsers don't tell. */
const { deviceMemory = 0 } = navigator as { deviceMemory?: number };

/** A browser, on a phone or a computer. */
export class BrowserHost extends HostBase implements Host {
  readonly storage = pageStorage(() => this.end());
  readonly sound = pageSound();
  readonly fonts = new PageFonts(ASSETS.href);
  readonly textInput;
  readonly readJson = readJson;
  readonly fetchCode = fetchCode;
  readonly canvas: ICanvas;
  readonly #element: HTMLCanvasElement;
  #renderer: Renderer | null = null;
  #ratio = 1;
  /** The game has stopped here for good: it was opened in another page, or could not start. */
  ended = false;
  onEnd = () => {};

  constructor(element: HTMLCanvasElement) {
    super();
    // with enough memory it keeps more images of closed screens
    if (deviceMemory >= 4) this.imageMemory *= 2;
    this.#element = element;
    this.canvas = element as unknown as ICanvas;
    this.textInput = textField(element.parentElement ?? document.body);
    this.#measure();
  }

  end(): void {
    if (this.ended) return;
    this.ended = true;
    this.sound.close();
    this.textInput.close();
    this.onEnd();
  }
  override setTimer(call: () => void, seconds: number): number {
    return super.setTimer(() => this.ended || call(), seconds);
  }
  override onAnimationFrame(call: () => void): () => void {
    return super.onAnimationFrame(() => this.ended || call());
  }

  async loadImage(path: string): Promise<TextureSource | null> {
    const file = await pictureFile(path);
    if (!file) return null;
    const resource = await createImageBitmap(file);
    return new ImageSource({ resource, alphaMode: 'premultiply-alpha-on-upload' });
  }

  async createRenderer(): Promise<Renderer> {
    // returning players need more characters soon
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
  safeInsets(): { top: number; bottom: number } {
    const { paddingTop, paddingBottom } = getComputedStyle(document.querySelector('#splash')!);
    const pixels = (length: string) => (Number.parseFloat(length) || 0) * this.#ratio;
    return { top: pixels(paddingTop), bottom: pixels(paddingBottom) };
  }
  #measure(): void {
    const { innerWidth, innerHeight } = window;
    const isPhone = innerWidth / innerHeight <= MAX_ASPECT_RATIO;
    const width = isPhone ? innerWidth : Math.round((innerHeight * DESIGN.width) / DESIGN.height);
    // on a coarse screen the canvas has more pixels and is scaled down, which looks smoother
    this.#ratio = Math.min(MAX_PIXEL_RATIO, Math.max(window.devicePixelRatio || 1, DESIGN.height / innerHeight));
    this.#element.style.width = `${width}px`;
    this.#element.style.height = `${innerHeight}px`;
    const pixels = [Math.max(1, Math.round(width * this.#ratio)), Math.max(1, Math.round(innerHeight * this.#ratio))];
    if (this.#renderer) this.#renderer.resize(pixels[0], pixels[1]);
    else [this.#element.width, this.#element.height] = pixels;
  }

  listen(events: HostEvents): void {
    listenToPointers(this.#element, events, () => this.#ratio);
    showCursor(this.#element, () => this.#ratio);
    if (matchMedia('(pointer: coarse)').matches) window.addEventListener('pointerup', enterFullScreen, { once: true });
    window.addEventListener('resize', () => {
      this.#measure();
      events.resize();
    });
    document.addEventListener('visibilitychange', () => (document.hidden ? events.hide() : events.show()));
    this.#element.addEventListener('webglcontextlost', () => this.#awaitContext());
    // otherwise the renderer keeps some lost textures, which stay black
    this.#element.addEventListener('webglcontextrestored', () => this.#renderer?.resetState());
    window.addEventListener('online', network.retryNow);
    window.addEventListener('pagehide', () => events.hide());
    // the browser's back button may revive a page
    window.addEventListener('pageshow', ({ persisted }) => persisted && events.show());
    for (const type of ['keydown', 'keyup'] as const)
      window.addEventListener(type, (event) => {
        const isTyping = event.target instanceof HTMLInputElement || event.target instanceof HTMLTextAreaElement;
        if (!event.repeat && !isTyping) events.key(event.code, type === 'keydown');
      });
  }
  /** Reloads the page if the WebGL context stays lost, as on some phones. A new page gets one, or draws without. */
  #awaitContext(seconds = CONTEXT_TIMEOUT): void {
    setTimeout(() => {
      const { gl } = this.#renderer as WebGLRenderer;
      if (this.ended || !gl.isContextLost()) return;
      if (seconds > 1) this.#awaitContext(document.hidden ? CONTEXT_TIMEOUT : seconds - 1);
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
 * Enters full screen on a phone, upright. Some browsers refuse one or both. iPads can't lock the orientation, and would
 * lay a button of their own over the game's back button.
 */
async function enterFullScreen(): Promise<void> {
  const orientation = screen.orientation as unknown as { lock?(to: string): Promise<void> } | undefined;
  if (!orientation?.lock) return;
  try {
    await document.documentElement.requestFullscreen({ navigationUI: 'hide' });
    await orientation.lock('portrait');
  } catch {
    // refused: no change
  }
}
