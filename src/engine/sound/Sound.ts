import { assets } from '../assets/assets.ts';
import type { Bundle } from '../assets/bundle.ts';
import { app } from '../scene/app.ts';
import { clamp } from '../scene/clamp.ts';
import { reportMissing } from '../scene/log.ts';
import { onClose } from '../scene/perRun.ts';
import { everyFrame } from '../scene/phases.ts';
import { PlayingSound, type SoundState } from './PlayingSound.ts';
import type { SoundClip } from './SoundClip.ts';
import { keepSamples, samplesLater, samplesOf, samplesSoon } from './samples.ts';

export interface EffectPlay {
  loop?: boolean;
  /** Volume in place of that of all effects. */
  volume?: number;
}

/** Seconds in which the same sound isn't played twice: that would only be louder. */
const ECHO_TIME = 0.035;
/** Music that is played again within so many seconds goes on where it was. */
const RESUME_WITHIN = 90;
/** Sounds shorter than this are rendered before they are needed. */
const PRERENDER_BELOW = 3;
/** Sounds longer than this are music. */
const MUSIC_ABOVE = 20;

/** Plays one piece of music and any number of effects, named by full paths: bundle, folders, name. */
class Sound {
  #effects = new Map<number, PlayingSound>();
  #lastId = 0;
  #music: PlayingSound | null = null;
  /** The music before, which plays until the next one is rendered. */
  #previousMusic: PlayingSound | null = null;
  /**
   * Position and time at which music was replaced. It goes on from there, or only its beginning would ever be heard.
   */
  #interrupted = new WeakMap<SoundClip, { position: number; at: number }>();
  #musicVolume = 1;
  #effectsVolume = 1;
  #lastPlay = new WeakMap<SoundClip, number>();
  /** New sounds are paused, too. */
  #paused = false;
  #prerendered = new WeakSet<Bundle>();

  // ------------------------------------------------------------ effects

  /** Returns an id, 0 when there is no such sound. */
  effect(path: string, { loop = false, volume = this.#effectsVolume }: EffectPlay = {}): number {
    const clip = this.#find(path);
    if (!clip) return 0;
    const id = ++this.#lastId;
    const playing = new PlayingSound(clip, loop, volume);
    if (this.#paused) playing.pause();
    this.#effects.set(id, playing);
    playing.onEnd(() => void this.#effects.delete(id));
    const isEcho = app.since(this.#lastPlay.get(clip) ?? -Infinity) < ECHO_TIME;
    if (app.host.sound.unlocked && (loop || !isEcho)) {
      this.#lastPlay.set(clip, app.host.now());
      playing.start(samplesOf(clip));
    }
    return id;
  }
  /** Stops a sound. `ended` doesn't resolve. */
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
  /** Resolves when the sound has ended, never if it is stopped; at once for an unknown id. */
  ended(id: number): Promise<void> {
    return new Promise((resolve) => {
      const playing = this.#effects.get(id);
      if (playing) playing.onEnd(resolve);
      else resolve();
    });
  }
  /** Length in seconds, of a clip by its path or of a playing sound by its id; 0 if there is none. */
  length(what: string | number): number {
    if (typeof what === 'number') return this.#effects.get(what)?.clip.seconds ?? 0;
    return this.#find(what)?.seconds ?? 0;
  }
  has(path: string): boolean {
    return !!this.#search(path);
  }

  // ------------------------------------------------------------ music

  /** Replaces the music as soon as the new one is rendered. */
  music(path: string, loop = true): void {
    const clip = this.#find(path);
    if (!clip) return this.stopMusic();
    if (this.#music?.isStarted) this.#previousMusic = this.#music;
    else this.#music?.stop();
    this.#music = new PlayingSound(clip, loop, this.#musicVolume);
    if (this.#paused) this.#music.pause();
  }
  stopMusic(): void {
    this.#interrupt(this.#previousMusic);
    this.#interrupt(this.#music);
    this.#previousMusic = this.#music = null;
  }
  #interrupt(music: PlayingSound | null): void {
    if (music?.isStarted) {
      this.#interrupted.set(music.clip, { position: music.position, at: app.host.now() });
      keepSamples(music.clip);
    }
    music?.stop();
  }
  pauseMusic(): void {
    this.#previousMusic?.pause();
    this.#music?.pause();
  }
  resumeMusic(): void {
    this.#previousMusic?.resume();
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
    for (const music of [this.#previousMusic, this.#music]) if (music) music.volume = this.#musicVolume;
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

  /** Starts music and loops that had to wait, until sounds were allowed or rendered. */
  startWaiting(): void {
    if (app.host.sound.silent) return;
    const { unlocked } = app.host.sound;
    const music = this.#music;
    // rendered before the first touch, so that it can start with it
    const samples = music && !music.isStarted && samplesSoon(music.clip);
    if (samples && unlocked) {
      this.#interrupt(this.#previousMusic);
      this.#previousMusic = null;
      music.start(samples, this.#positionOf(music.clip));
    }
    for (const playing of this.#effects.values())
      if (unlocked && playing.loop && !playing.isStarted) playing.start(samplesOf(playing.clip));
    this.#prerender();
  }
  #positionOf(music: SoundClip): number {
    const { position, at } = this.#interrupted.get(music) ?? { position: 0, at: 0 };
    return app.since(at) < RESUME_WITHIN ? position : 0;
  }
  /**
   * Renders the short sounds of new bundles, so that their first use doesn't hold up the game, then their first music: the
   * next scene is loaded during the current one, and would else begin in silence.
   */
  #prerender(): void {
    for (const bundle of assets.bundles()) {
      if (this.#prerendered.has(bundle)) continue;
      this.#prerendered.add(bundle);
      const clips = bundle.sounds as SoundClip[];
      for (const clip of clips) if (clip.seconds < PRERENDER_BELOW) samplesLater(clip);
      const music = clips.find(({ seconds }) => seconds > MUSIC_ABOVE);
      // silence now means that the player has switched music off
      if (music && this.#music) samplesLater(music);
    }
  }

  #search(path: string): SoundClip | null {
    return assets.loaded(path)?.sound<SoundClip>(path.slice(path.indexOf('/') + 1)) ?? null;
  }
  #find(path: string): SoundClip | null {
    const clip = this.#search(path);
    if (!clip) reportMissing(`no sound "${path}"`);
    return clip;
  }
}
export let sound = new Sound();
onClose(() => {
  sound.stopAll();
  sound = new Sound();
});

everyFrame('afterUpdate', () => sound.startWaiting());
