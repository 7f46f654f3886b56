import type { SoundHandle } from '../host/Host.ts';
import { app } from '../scene/app.ts';
import { guarded } from '../scene/log.ts';
import { everyFrame } from '../scene/phases.ts';
import type { SoundClip } from './SoundClip.ts';

export type SoundState = 'playing' | 'paused' | 'stopped';

/** Seconds after which a sound ends by itself, because some hosts don't always report the end. */
const HOST_TIMEOUT = 3;
/** Used until the host plays the sound, and if it can't. */
const SILENT_HANDLE: SoundHandle = { stop: () => {}, pause: () => {}, resume: () => {}, volume: () => {} };

/**
 * A sound that is playing. It counts its own time, so that it also ends if nobody hears it: in a browser before the
 * first touch, or if the host fails.
 */
export class PlayingSound {
  state: SoundState = 'playing';
  /** The sound has played to its end. */
  ended = false;
  readonly begun = app.host.now();
  /** The host was told to play the sound. */
  isStarted = false;
  #handle = SILENT_HANDLE;
  #left: number;
  /** The host will report the end. */
  #hostReportsEnd = false;
  #endListeners: (() => void)[] = [];
  /** Sounds go on while the game is paused, but not while it is hidden. */
  readonly #stopCounting = everyFrame('afterUpdate', (dt) => this.#count(dt));

  constructor(
    readonly clip: SoundClip,
    readonly loop: boolean,
    private loudness: number,
  ) {
    this.#left = clip.seconds;
  }
  #count(seconds: number): void {
    if (this.loop || this.state !== 'playing') return;
    this.#left -= seconds;
    if (this.#left <= (this.#hostReportsEnd ? -HOST_TIMEOUT : 0)) this.#finish();
  }

  /** Lets the host play the sound. */
  start(samples: Float32Array, from = 0): void {
    if (this.state === 'stopped' || this.isStarted) return;
    this.isStarted = true;
    this.#left = this.clip.seconds;
    this.#hostReportsEnd = true;
    const options = { loop: this.loop, volume: this.loudness, from };
    const ended = (heard = true) => (heard ? this.#finish() : (this.#hostReportsEnd = false));
    this.#callHost(() => {
      this.#handle = app.host.sound.play(samples, this.clip.rate, options, ended);
    });
    if (this.state === 'paused') this.#callHost((handle) => handle.pause());
  }
  /** Calls the host, whose errors must not stop the caller. */
  #callHost(what: (handle: SoundHandle) => void): void {
    const isDone = guarded('sound', () => {
      what(this.#handle);
      return true;
    });
    if (!isDone) this.#hostReportsEnd = false;
  }

  /** Position in seconds. */
  get position(): number {
    return guarded('sound', () => this.#handle.position?.()) ?? 0;
  }
  set volume(value: number) {
    this.loudness = value;
    this.#callHost((handle) => handle.volume(value));
  }
  pause(): void {
    if (this.state !== 'playing') return;
    this.state = 'paused';
    this.#callHost((handle) => handle.pause());
  }
  resume(): void {
    if (this.state !== 'paused') return;
    this.state = 'playing';
    this.#callHost((handle) => handle.resume());
  }
  /** Ends the sound without calling listeners. */
  stop(): void {
    if (this.state === 'stopped') return;
    this.state = 'stopped';
    this.#stopCounting();
    this.#callHost((handle) => handle.stop());
    this.#endListeners = [];
  }
  /** Ends the sound, and calls the listeners. */
  #finish(): void {
    if (this.state === 'stopped') return;
    const listeners = this.#endListeners;
    this.stop();
    this.ended = true;
    for (const tell of listeners) guarded('end of a sound', tell);
  }
  onEnd(tell: () => void): void {
    if (this.ended) tell();
    else if (this.state !== 'stopped') this.#endListeners.push(tell);
  }
}
