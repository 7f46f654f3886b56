import type { SoundHandle } from '../host/Host.ts';
import { app } from '../scene/app.ts';
import { after } from '../scene/clock.ts';
import { guarded } from '../scene/log.ts';
import type { SoundClip } from './SoundClip.ts';

export type SoundState = 'playing' | 'paused' | 'stopped';

/** Seconds that a host may take to begin a sound and to tell its end. Some now and then never tell it. */
const PATIENCE = 3;
/** In place of music that the host cannot play. */
const MUTE: SoundHandle = { stop: () => {}, pause: () => {}, resume: () => {}, volume: () => {} };

/**
 * One sound on its way. Where nothing can be heard yet (a browser before the first touch) it runs silently for its
 * length and ends like any other, so that nobody waits for ever.
 */
export class Playing {
  state: SoundState = 'playing';
  /** Played out, not stopped. */
  ended = false;
  readonly begun = app.host.now();
  #handle: SoundHandle | null = null;
  #timer = 0;
  #since = 0;
  #left: number;
  #tellEnd: (() => void)[] = [];
  #stopWaiting = () => {};

  constructor(
    readonly clip: SoundClip,
    readonly loop: boolean,
    private loudness: number,
  ) {
    this.#left = clip.seconds * 1000;
    this.#runSilently();
  }

  get isHeard(): boolean {
    return !!this.#handle;
  }
  /** Lets the sound be heard, from its beginning unless told otherwise. */
  speak(samples: Float32Array, from = 0): void {
    if (this.state === 'stopped' || this.#handle) return;
    this.#haltTimer();
    const options = { loop: this.loop, volume: this.loudness, from };
    const begin = () => app.host.sound.play(samples, this.clip.rate, options, () => this.#finish());
    this.#handle = guarded('sound', begin) ?? (this.loop ? MUTE : null);
    if (this.state === 'paused') this.#tell((handle) => handle.pause());
    else if (!this.#handle) this.#runSilently();
    else this.#awaitEnd();
  }
  /** In game time, which stands still while the game is out of sight, as sounds do. */
  #awaitEnd(): void {
    if (!this.loop) this.#stopWaiting = after(this.clip.seconds + PATIENCE, () => this.#finish());
  }
  /** A host's sound may fail. Whoever asks for it has more important things to do, such as paying for a video. */
  #tell(what: (handle: SoundHandle) => void): void {
    const handle = this.#handle;
    if (handle) guarded('sound', () => what(handle));
  }

  #runSilently(): void {
    if (this.loop) return;
    this.#since = app.host.now();
    this.#timer = app.host.setTimer(() => this.#finish(), this.#left);
  }
  #haltTimer(): void {
    if (!this.#timer) return;
    app.host.clearTimer(this.#timer);
    this.#timer = 0;
    this.#left = Math.max(0, this.#left - app.since(this.#since));
  }

  /** Seconds after its beginning. */
  get place(): number {
    return guarded('sound', () => this.#handle?.place?.()) ?? 0;
  }
  set volume(value: number) {
    this.loudness = value;
    this.#tell((handle) => handle.volume(value));
  }
  pause(): void {
    if (this.state !== 'playing') return;
    this.state = 'paused';
    this.#haltTimer();
    this.#stopWaiting();
    this.#tell((handle) => handle.pause());
  }
  resume(): void {
    if (this.state !== 'paused') return;
    this.state = 'playing';
    const isHeard = guarded('sound', () => {
      this.#handle?.resume();
      return !!this.#handle;
    });
    if (isHeard) this.#awaitEnd();
    else this.#runSilently();
  }
  /** Ends without telling anybody. */
  stop(): void {
    if (this.state === 'stopped') return;
    this.state = 'stopped';
    this.#haltTimer();
    this.#stopWaiting();
    this.#tell((handle) => handle.stop());
    this.#tellEnd = [];
  }
  /** Ends as if it had played out. */
  #finish(): void {
    if (this.state === 'stopped') return;
    const listeners = this.#tellEnd;
    this.stop();
    this.ended = true;
    for (const tell of listeners) guarded('end of a sound', tell);
  }
  onEnd(tell: () => void): void {
    if (this.ended) tell();
    else if (this.state !== 'stopped') this.#tellEnd.push(tell);
  }
}
