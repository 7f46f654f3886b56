// A host without a browser: simulated time, seeded random numbers, the screen as PNG. For tests and the headless
// player.
import './nodeGlobals.ts';

import { existsSync, readFileSync } from 'node:fs';
import type { Canvas } from '@napi-rs/canvas';
import {
  CanvasRenderer,
  type Container,
  type ICanvas,
  type Renderer,
  type RenderOptions,
  type TextureSource,
} from 'pixi.js';
import type { Host, HostEvents, SoundOutput, Storage, TextInput } from './Host.ts';
import { lazyImage } from './lazyImage.ts';
import { ASSET_ROOT, makeNodeCanvas, registerFonts } from './nodeCanvas.ts';
import { SimulatedClock } from './simulatedClock.ts';

export interface HeadlessOptions {
  width?: number;
  height?: number;
  /** The same seed gives the same game. */
  seed?: number;
  /** Milliseconds since 1970 at which the game starts. */
  now?: number;
  /** Stored texts by key, as `saved` gives them. */
  save?: Record<string, string>;
  assets?: string;
  /** Pixels above and below that the phone may cover. */
  safeInsets?: { top: number; bottom: number };
}

/** Nine in the morning of a working day, wherever the machine stands. */
const START_TIME = new Date(2024, 4, 8, 9).getTime();
/** One frame in so many is drawn, so that the renderer frees destroyed nodes. */
const DRAW_EVERY = 3600;

export class HeadlessHost implements Host {
  readonly clock: SimulatedClock;
  readonly canvas: Canvas & ICanvas;
  readonly storage: Storage;
  readonly saved: Record<string, string>;
  /** No sound. Sounds only take their time, as in a browser before the first touch. */
  readonly sound: SoundOutput = {
    unlocked: false,
    silent: true,
    play: () => {
      throw new Error('there is no sound here');
    },
  };
  readonly textInput: TextInput;
  /** The game's input, which the headless player calls. */
  events: HostEvents | null = null;
  /** Seconds of each vibration. */
  readonly vibrations: number[] = [];
  reloads = 0;
  /** Simulates a lost network. */
  offline = false;
  imageMemory?: number;
  fontsFor?: Host['fontsFor'];
  fetchCode?: Host['fetchCode'];
  /** Types into the field that is open; false when none is. */
  typeText: (text: string) => boolean = () => false;

  #renderer: Renderer | null = null;
  #draw: (options: RenderOptions | Container) => void = () => {};
  #scene: RenderOptions | Container | null = null;
  #frames = 0;
  #assets: string;
  readonly #safeInsets: { top: number; bottom: number };
  #seed: number;

  constructor(options: HeadlessOptions = {}) {
    this.clock = new SimulatedClock(options.now ?? START_TIME);
    this.canvas = makeNodeCanvas(options.width ?? 750, options.height ?? 1334);
    this.saved = { ...options.save };
    this.storage = memoryStorage(this.saved);

    this.textInput = {
      open: ({ maxLength }, events) => {
        this.typeText = (text) => {
          const typed = text.slice(0, maxLength > 0 ? maxLength : undefined);
          events.changed(typed);
          events.ended(typed);
          return true;
        };
      },
      close: () => {
        this.typeText = () => false;
      },
    };
    this.#safeInsets = options.safeInsets ?? { top: 0, bottom: 0 };
    this.#assets = options.assets ?? ASSET_ROOT;
    this.#seed = (options.seed ?? 1) >>> 0;
  }

  now(): number {
    return this.clock.now;
  }
  setTimer(call: () => void, seconds: number): number {
    return this.clock.setTimer(call, seconds);
  }
  clearTimer(id: number): void {
    this.clock.clearTimer(id);
  }
  onAnimationFrame(call: () => void): () => void {
    return this.clock.onAnimationFrame(call);
  }
  trackWork<T>(work: Promise<T>): Promise<T> {
    return this.clock.trackWork(work);
  }
  random(): number {
    this.#seed = (this.#seed + 0x6d2b79f5) | 0;
    let mixed = Math.imul(this.#seed ^ (this.#seed >>> 15), 1 | this.#seed);
    mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 4294967296;
  }

  async readJson(path: string): Promise<unknown> {
    const file = this.#read(path);
    return file && JSON.parse(file.toString());
  }
  async loadImage(path: string): Promise<TextureSource | null> {
    const file = this.#read(path);
    return file && lazyImage(file);
  }
  #read(path: string): Buffer | null {
    if (this.offline) throw new Error('no network');
    const file = `${this.#assets}/${path}`;
    return existsSync(file) ? readFileSync(file) : null;
  }

  async createRenderer(): Promise<Renderer> {
    registerFonts();
    const renderer = new CanvasRenderer();
    const { width, height } = this.canvas;
    await renderer.init({ canvas: this.canvas, width, height, backgroundColor: 0x000000, skipExtensionImports: true });
    // drawing is slow, and only `draw` needs it
    this.#draw = renderer.render.bind(renderer);
    renderer.render = (options: RenderOptions | Container) => {
      const scene = !('target' in options && options.target);
      if (scene) this.#scene = options;
      if (scene && ++this.#frames % DRAW_EVERY) return;
      this.#draw(options);
    };
    this.#renderer = renderer as unknown as Renderer;
    return this.#renderer;
  }
  size(): { width: number; height: number; ratio: number } {
    return { width: this.canvas.width, height: this.canvas.height, ratio: 1 };
  }
  safeInsets(): { top: number; bottom: number } {
    return this.#safeInsets;
  }
  resize(width: number, height: number): void {
    this.#renderer?.resize(width, height);
    this.events?.resize();
  }
  /** Draws on the canvas what is on the screen after the last frame. */
  draw(): void {
    if (this.#scene) this.#draw(this.#scene);
  }
  /** The same as PNG. */
  picture(): Buffer {
    this.draw();
    return this.canvas.toBuffer('image/png');
  }

  listen(events: HostEvents): void {
    this.events = events;
  }
  vibrate(seconds: number): void {
    this.vibrations.push(seconds);
  }
  reload(): void {
    this.reloads++;
  }
}

/** Keeps texts in a plain object, which is the saved game. */
function memoryStorage(saved: Record<string, string>): Storage {
  return {
    get: (key) => (Object.hasOwn(saved, key) ? saved[key] : null),
    set: (key, value) => void (saved[key] = String(value)),
    remove: (key) => void delete saved[key],
    clear: () => {
      for (const key of Object.keys(saved)) delete saved[key];
    },
    keys: () => Object.keys(saved),
  };
}
