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
  /** The game came to the front or left it. */
  show(): void;
  hide(): void;
}

/** Text keys and values, written at once. */
export interface Storage {
  get(key: string): string | null;
  set(key: string, value: string): void;
  remove(key: string): void;
  clear(): void;
  keys(): string[];
}

/** Plays samples; the sound module decides what and when. */
export interface SoundOutput {
  /** Starts samples (mono, -1 to 1); `ended` is told when they have played out, with `false` if they cannot be heard. */
  play(
    samples: Float32Array,
    rate: number,
    /** `from`: seconds after the beginning, where the host can do that. */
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
  /** Seconds after the beginning that are heard now. Hosts that cannot tell leave it out. */
  place?(): number;
}

/** Text input over the canvas, where the host has one. */
export interface TextInput {
  open(
    options: { text: string; maxLength: number; multiline: boolean },
    events: { changed(text: string): void; ended(text: string): void },
  ): void;
  close(): void;
}

/** All that the engine needs of the place it runs in. */
export interface Host {
  /** A moment in milliseconds, as `Date` counts them; never stands still. All else is in seconds. */
  now(): number;
  setTimer(call: () => void, seconds: number): number;
  clearTimer(id: number): void;
  random(): number;
  storage: Storage;
  sound: SoundOutput;
  textInput?: TextInput;
  /** Told about real work, like code being loaded, so that a simulated clock can wait for it. */
  loading?<T>(work: Promise<T>): Promise<T>;
  /** Files below the asset root. Null: there is no such file; what merely cannot be had now is rejected, and asked for again. */
  readJson(path: string): Promise<unknown>;
  loadImage(path: string): Promise<TextureSource | null>;
  /** Where a bundle's code has to be fetched in a way of its own; `source` is the plain one. */
  fetchCode?(bundle: string, source: () => Promise<BundleModule>, tries: number): Promise<BundleModule>;
  /** Bytes that pictures may take before those of closed screens are given back; absent: any. */
  readonly memory?: number;
  createRenderer(): Promise<Renderer>;
  /** Where fonts come in parts: what a bundle's texts need is there, or not to be had now. */
  fontsFor?(bundle: string): Promise<void>;
  /** Size of the canvas in pixels, and how many of them make one pixel of the host's own units. */
  size(): { width: number; height: number; ratio: number };
  /** Pixels of the canvas that a cut-out, the host's own button or the phone's bar may cover; absent: none. */
  margins?(): { top: number; bottom: number };
  canvas: ICanvas;
  /** Calls back before each picture of the display; returns a function that ends it. */
  everyPicture(call: () => void): () => void;
  listen(events: HostEvents): void;
  vibrate(seconds: number): void;
  reload(): void;
}
