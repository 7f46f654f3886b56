import { assets } from '../assets/assets.ts';
import type { Bundle } from '../assets/bundle.ts';
import { app } from '../scene/app.ts';
import { clamp } from '../scene/clamp.ts';
import { warn } from '../scene/log.ts';
import { everyFrame, whenClosed } from '../scene/phases.ts';
import { Playing, type SoundState } from './Playing.ts';
import type { SoundClip } from './SoundClip.ts';
import { samplesLater, samplesOf, samplesSoon } from './samples.ts';

export interface EffectPlay {
  loop?: boolean;
  /** Volume of this play alone, in place of that of all effects. */
  volume?: number;
}

/** The same sound twice in this many seconds is only louder, not richer. */
const TOO_CLOSE = 0.035;
/** Seconds after which music that was broken off begins anew. */
const FORGOTTEN = 90;
/** Seconds of a sound that is made before anybody asks for it. */
const SHORT = 3;

/** One music, any number of effects. Sounds are named by full paths: bundle, folders, name. */
class Sound {
  #effects = new Map<number, Playing>();
  #lastId = 0;
  #music: Playing | null = null;
  /** Music that is heard until the next one is made. */
  #outgoing: Playing | null = null;
  /** Where other music took its place, and when: it goes on from there, or only its beginning would ever be heard. */
  #brokenOff = new WeakMap<SoundClip, { place: number; at: number }>();
  #musicVolume = 1;
  #effectsVolume = 1;
  #lastPlay = new WeakMap<SoundClip, number>();
  #missed = new Set<string>();
  /** What begins meanwhile waits too. */
  #paused = false;
  #madeAhead = new WeakSet<Bundle>();

  constructor() {
    whenClosed(() => {
      this.stopAll();
      this.#paused = false;
    });
  }

  // ------------------------------------------------------------ effects

  /** Returns an id, 0 when there is no such sound. */
  effect(path: string, { loop = false, volume = this.#effectsVolume }: EffectPlay = {}): number {
    const clip = this.#find(path);
    if (!clip) return 0;
    const id = ++this.#lastId;
    const playing = new Playing(clip, loop, volume);
    if (this.#paused) playing.pause();
    this.#effects.set(id, playing);
    playing.onEnd(() => void this.#effects.delete(id));
    const isEcho = app.since(this.#lastPlay.get(clip) ?? -Infinity) < TOO_CLOSE;
    if (app.host.sound.unlocked && (loop || !isEcho)) {
      this.#lastPlay.set(clip, app.host.now());
      playing.speak(samplesOf(clip));
    }
    return id;
  }
  /** A stopped sound tells no end. */
  stop(id: number): void {
    this.#effects.get(id)?.stop();
    this.#effects.delete(id);
  }
  /** `older`: only those that began at least so many seconds ago. */
  stopEffects(older = 0): void {
    for (const [id, { begun }] of [...this.#effects]) if (app.since(begun) >= older) this.stop(id);
  }
  pauseEffects(): void {
    for (const playing of this.#effects.values()) playing.pause();
  }
  resumeEffects(): void {
    for (const playing of this.#effects.values()) playing.resume();
  }
  state(id: number): SoundState {
    return this.#effects.get(id)?.state ?? 'stopped';
  }
  /** Resolves once the sound has played out, never if it is stopped before; at once for a sound that isn't there any more. */
  ended(id: number): Promise<void> {
    return new Promise((resolve) => {
      const playing = this.#effects.get(id);
      if (playing) playing.onEnd(resolve);
      else resolve();
    });
  }
  /** Seconds: of a clip by its path, or of a sound that is playing by its id. Others have none: 0. */
  length(what: string | number): number {
    if (typeof what === 'number') return this.#effects.get(what)?.clip.seconds ?? 0;
    return this.#find(what)?.seconds ?? 0;
  }
  has(path: string): boolean {
    return !!this.#search(path);
  }

  // ------------------------------------------------------------ music

  /** Takes the place of the music before, as soon as it is made. */
  music(path: string, loop = true): void {
    const clip = this.#find(path);
    if (!clip) return this.stopMusic();
    if (this.#music?.isHeard) this.#outgoing = this.#music;
    else this.#music?.stop();
    this.#music = new Playing(clip, loop, this.#musicVolume);
    if (this.#paused) this.#music.pause();
  }
  stopMusic(): void {
    this.#breakOff(this.#outgoing);
    this.#breakOff(this.#music);
    this.#outgoing = this.#music = null;
  }
  #breakOff(music: Playing | null): void {
    if (music?.isHeard) this.#brokenOff.set(music.clip, { place: music.place, at: app.host.now() });
    music?.stop();
  }
  pauseMusic(): void {
    this.#outgoing?.pause();
    this.#music?.pause();
  }
  resumeMusic(): void {
    this.#outgoing?.resume();
    this.#music?.resume();
  }
  get musicPlaying(): boolean {
    return this.#music?.state === 'playing';
  }

  // ------------------------------------------------------------ both

  get musicVolume(): number {
    return this.#musicVolume;
  }
  set musicVolume(value: number) {
    this.#musicVolume = clamp(value, 0, 1);
    for (const music of [this.#outgoing, this.#music]) if (music) music.volume = this.#musicVolume;
  }
  get effectsVolume(): number {
    return this.#effectsVolume;
  }
  set effectsVolume(value: number) {
    this.#effectsVolume = clamp(value, 0, 1);
    for (const playing of this.#effects.values()) playing.volume = this.#effectsVolume;
  }
  pauseAll(): void {
    this.#paused = true;
    this.pauseMusic();
    this.pauseEffects();
  }
  resumeAll(): void {
    this.#paused = false;
    this.resumeMusic();
    this.resumeEffects();
  }
  stopAll(): void {
    this.stopMusic();
    this.stopEffects();
  }

  /** Lets music and loops be heard that began before sounds were allowed or made. */
  speakUp(): void {
    if (app.host.sound.silent) return;
    const { unlocked } = app.host.sound;
    const music = this.#music;
    // made before the first touch, so that it can begin with it
    const samples = music && !music.isHeard && samplesSoon(music.clip);
    if (samples && unlocked) {
      this.#breakOff(this.#outgoing);
      this.#outgoing = null;
      music.speak(samples, this.#placeOf(music.clip));
    }
    for (const playing of this.#effects.values())
      if (unlocked && playing.loop && !playing.isHeard) playing.speak(samplesOf(playing.clip));
    this.#makeAhead();
  }
  #placeOf(music: SoundClip): number {
    const { place, at } = this.#brokenOff.get(music) ?? { place: 0, at: 0 };
    return app.since(at) < FORGOTTEN ? place : 0;
  }
  /** Makes the short sounds of new bundles ahead, so that none holds up the game when it is first played. */
  #makeAhead(): void {
    for (const bundle of assets.bundles()) {
      if (this.#madeAhead.has(bundle)) continue;
      this.#madeAhead.add(bundle);
      for (const clip of bundle.sounds as SoundClip[]) if (clip.seconds < SHORT) samplesLater(clip);
    }
  }

  #search(path: string): SoundClip | null {
    return assets.loaded(path)?.sound<SoundClip>(path.slice(path.indexOf('/') + 1)) ?? null;
  }
  #find(path: string): SoundClip | null {
    const clip = this.#search(path);
    if (!clip && !this.#missed.has(path)) warn(`no sound "${path}"`);
    if (!clip) this.#missed.add(path);
    return clip;
  }
}
export const sound = new Sound();

everyFrame('afterUpdate', () => sound.speakUp());
