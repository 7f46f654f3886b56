import type { SoundHandle } from '../host/Host.ts';
import { app } from '../scene/app.ts';
import { guarded } from '../scene/log.ts';
import { everyFrame } from '../scene/phases.ts';
import type { SoundClip } from './SoundClip.ts';

export type SoundState = 'playing' | 'paused' | 'stopped';

/** Seconds that a host may take to begin a sound and to tell its end. Some now and then never tell it. */
const PATIENCE = 3;
/** Before the host plays a sound, and in place of one that it cannot play. */
const MUTE: SoundHandle = { stop: () => {}, pause: () => {}, resume: () => {}, volume: () => {} };

/**
 * One sound on its way. It counts its own time: what nobody hears (in a browser before the first touch, or where the host
 * fails) ends like any other, so that nobody waits for ever.
 */
export class Playing {
  state: SoundState = 'playing';
  /** Played out, not stopped. */
  ended = false;
  readonly begun = app.host.now();
  /** The host has been asked to play it. */
  isHeard = false;
  #handle = MUTE;
  #left: number;
  /** The host plays it, and is to tell its end. */
  #hostTells = false;
  #tellEnd: (() => void)[] = [];
  /** Frames also come while the game is paused. Out of sight there are none, and sounds rest there, too. */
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
    if (this.#left <= (this.#hostTells ? -PATIENCE : 0)) this.#finish();
  }

  /** Lets the sound be heard, from its beginning unless told otherwise. */
  speak(samples: Float32Array, from = 0): void {
    if (this.state === 'stopped' || this.isHeard) return;
    this.isHeard = true;
    this.#left = this.clip.seconds;
    this.#hostTells = true;
    const options = { loop: this.loop, volume: this.loudness, from };
    const ended = (heard = true) => (heard ? this.#finish() : (this.#hostTells = false));
    this.#tell(() => {
      this.#handle = app.host.sound.play(samples, this.clip.rate, options, ended);
    });
    if (this.state === 'paused') this.#tell((handle) => handle.pause());
  }
  /** A host's sound may fail. Whoever asks for it has more important things to do, such as paying for a video. */
  #tell(what: (handle: SoundHandle) => void): void {
    const isDone = guarded('sound', () => {
      what(this.#handle);
      return true;
    });
    if (!isDone) this.#hostTells = false;
  }

  /** Seconds after its beginning. */
  get place(): number {
    return guarded('sound', () => this.#handle.place?.()) ?? 0;
  }
  set volume(value: number) {
    this.loudness = value;
    this.#tell((handle) => handle.volume(value));
  }
  pause(): void {
    if (this.state !== 'playing') return;
    this.state = 'paused';
    this.#tell((handle) => handle.pause());
  }
  resume(): void {
    if (this.state !== 'paused') return;
    this.state = 'playing';
    this.#tell((handle) => handle.resume());
  }
  /** Ends without telling anybody. */
  stop(): void {
    if (this.state === 'stopped') return;
    this.state = 'stopped';
    this.#stopCounting();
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
