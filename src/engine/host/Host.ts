import type { ICanvas, Renderer, TextureSource } from 'pixi.js';
import type { BundleModule } from '../assets/bundle.ts';

export interface Pointer {
  id: number;
  /** Pixels of the canvas, from its upper left corner. */
  x: number;
  y: number;
}
export interface HostEvents {
  down(pointer: Pointer): void;
  move(pointer: Pointer): void;
  up(pointer: Pointer): void;
  cancel(pointer: Pointer): void;
  /** The amount in pixels of the canvas, positive when turned towards the player. */
  wheel(pointer: Pointer, amount: number): void;
  key(code: string, down: boolean): void;
  resize(): void;
  /** The game was shown or hidden. */
  show(): void;
  hide(): void;
}

/** Key-value storage for texts. Writes at once. */
export interface Storage {
  get(key: string): string | null;
  set(key: string, value: string): void;
  remove(key: string): void;
  clear(): void;
  keys(): string[];
  /** Why something isn't saved, in words for the player. Null or absent: all is. */
  problem?(): string | null;
}

export interface SoundOutput {
  /** Plays samples (mono, -1 to 1). Calls `ended` at the end, or with `false` if they can't be heard. */
  play(
    samples: Float32Array,
    rate: number,
    /** `from`: seconds to skip, where the host can do that. */
    options: { loop: boolean; volume: number; from?: number },
    ended: (heard?: false) => void,
  ): SoundHandle;
  /** False until the player's first gesture where the browser asks for one. */
  readonly unlocked: boolean;
  /** True where there is no sound at all. */
  readonly silent?: boolean;
}
export interface SoundHandle {
  stop(): void;
  pause(): void;
  resume(): void;
  volume(value: number): void;
  /** Position in seconds. Absent where the host can't tell. */
  position?(): number;
}

/** Text input over the canvas, where the host has one. */
export interface TextInput {
  open(
    options: { text: string; maxLength: number; multiline: boolean },
    events: { changed(text: string): void; ended(text: string): void },
  ): void;
  close(): void;
}

/** What the engine needs from its environment. */
export interface Host {
  /** The time in milliseconds, like `Date.now()`. All other times are seconds. */
  now(): number;
  setTimer(call: () => void, seconds: number): number;
  clearTimer(id: number): void;
  random(): number;
  storage: Storage;
  sound: SoundOutput;
  textInput?: TextInput;
  /** Lets a simulated clock wait for real work, such as loading code. */
  trackWork?<T>(work: Promise<T>): Promise<T>;
  /**
   * Reads a file below the asset root. Null: there is none. Rejects when it can't be had now, and is then called again.
   */
  readJson(path: string): Promise<unknown>;
  loadImage(path: string): Promise<TextureSource | null>;
  /**
   * Fetches a bundle's code and runs it; absent: the code is there. Rejects when it can't be had now, and is then called
   * again. Null: it was fetched, but throws, which the host has reported.
   */
  fetchCode?(bundle: string, source: () => Promise<BundleModule>, tries: number): Promise<BundleModule | null>;
  /** Bytes of images above which those of closed screens are freed; absent: no limit. */
  readonly imageMemory?: number;
  createRenderer(): Promise<Renderer>;
  /** Loads the part of the fonts that a bundle's texts need; absent: fonts are whole. */
  fontsFor?(bundle: string): Promise<void>;
  /** Size of the canvas in pixels. `ratio`: pixels in one CSS pixel. */
  size(): { width: number; height: number; ratio: number };
  /** Canvas pixels that a cut-out, the host's button or the phone's bar may cover; absent: none. */
  safeInsets?(): { top: number; bottom: number };
  canvas: ICanvas;
  /** Like `requestAnimationFrame` for every frame. Returns a function that stops it. */
  onAnimationFrame(call: () => void): () => void;
  listen(events: HostEvents): void;
  vibrate(seconds: number): void;
  reload(): void;
}
