import { assets, perRun, reportMissing, sound, warn } from '#engine';
import { BundleDef } from '../BundleDef.ts';
import { ConstValue } from '../data/ConstValue.ts';
import { GameStorage } from '../data/GameStorage.ts';

const COMMON = 'communal2';
const CHAPTERS = BundleDef.V_HanziChapter;

/** Sounds that all puzzle levels share: their bundle lists them, so that a missing one doesn't compile. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by the bundle
export interface SharedSounds {}
export type SharedSound = keyof SharedSounds;

/** Plays music and effects by name, unless the player has switched them off. */
export class AudioManager {
  static #instance = perRun(() => new AudioManager());
  static get Instance(): AudioManager {
    return AudioManager.#instance.get();
  }

  /** The music that was asked for last, even while music is off. */
  bgmName = '';
  #bgmBundle = '';
  hanziBgm = '';
  /** Id of each effect's latest playback, by name. */
  audioIdMap = new Map<string, number>();

  constructor() {
    this.refreshBgmVolume(GameStorage.Instance.getMusicVolumeState());
    this.refreshSoundVolume(GameStorage.Instance.getSoundVolumeState());
  }

  get #musicOn(): boolean {
    return GameStorage.Instance.getMusicSwitchState();
  }
  get #soundOn(): boolean {
    return GameStorage.Instance.getSoundSwitchState();
  }

  // ------------------------------------------------------------ music

  async playBgm(name: string, bundle: string, _volume = 0.8, loop = true): Promise<void> {
    if (name === this.bgmName) return;
    this.bgmName = name;
    // within one bundle the old music plays on until the new one is ready
    if (bundle !== this.#bgmBundle) sound.stopMusic();
    this.#bgmBundle = bundle;
    if (!(await assets.load(bundle))) return warn('播放bgm: bundle获取失败！');
    if (this.#musicOn && this.bgmName === name) sound.music(`${bundle}/audio/${name}`, loop);
  }
  /** Plays music of the puzzle levels, whose name is kept apart in `hanziBgm`. */
  playBGM(name: SharedSound): void {
    if (name === this.hanziBgm && this.musicPlaying()) return;
    this.hanziBgm = name;
    if (!this.#musicOn) return;
    sound.stopMusic();
    if (!assets.loaded(CHAPTERS)) return;
    sound.music(`${CHAPTERS}/audio/${name}`, true);
  }
  stopBgm(): void {
    this.bgmName = '';
    sound.stopMusic();
  }
  resumeBgm(): void {
    sound.resumeMusic();
  }
  musicPlaying(): boolean {
    return sound.musicPlaying;
  }
  refreshBgmVolume(volume: number): void {
    sound.musicVolume = volume;
  }
  refreshSoundVolume(volume: number): void {
    sound.effectsVolume = volume;
  }

  // ------------------------------------------------------------ effects

  /**
   * Directories are "bundle/NAME/audio/" or "hanzi_chapters/…", both of loaded bundles, else folders of the built-in
   * resources. The callback gets the id, or nothing when there is no such sound. It isn't called with sound off, before
   * the bundle is loaded, or when the sound loops already.
   */
  playSound(
    name: string,
    directory: string = ConstValue.AUDIO_DIR,
    _volume = 0.8,
    loop = false,
    callback?: (id?: number) => void,
  ): void {
    if (!name) return warn(`播放的音效为空：${name}`);
    const path = directory.startsWith('bundle/')
      ? directory.slice('bundle/'.length) + name
      : (directory.startsWith(`${CHAPTERS}/`) ? '' : 'resources/') + directory + name;
    if (!assets.loaded(path)) return;
    if (!sound.has(path)) {
      reportMissing(`no sound "${path}"`);
      callback?.();
      return;
    }
    if (!this.#soundOn || (loop && this.audioIdMap.has(name))) return;
    const id = sound.effect(path, { loop });
    this.audioIdMap.set(name, id);
    callback?.(id);
  }
  async playCommunalSound(name: string, loop = false): Promise<void> {
    await this.#playFrom(COMMON, name, { loop }, true);
  }
  async playSoundHanzi(name: SharedSound, loop = false, volume = 1): Promise<void> {
    await this.#playFrom(CHAPTERS, name, { loop, volume }, false);
  }
  async #playFrom(
    bundle: string,
    name: string,
    options: { loop: boolean; volume?: number },
    keep: boolean,
  ): Promise<void> {
    // an `await` would delay the sound of a tap, even if the bundle is loaded
    if (!assets.loaded(bundle) && !(await assets.load(bundle))) return;
    if (!this.#soundOn) return;
    const id = sound.effect(`${bundle}/audio/${name}`, options);
    if (keep) this.audioIdMap.set(name, id);
  }
  /** Tells the length in seconds, also with sound off, and plays the clip once at full volume. */
  playSoundAsyncDuration(name: string, directory: string, callback: (seconds?: number) => void): void {
    if (!name) {
      warn(`播放的音效为空：${name}`);
      return callback();
    }
    const path = directory.slice(directory.indexOf('/') + 1) + name;
    if (!assets.loaded(path)) return callback();
    if (!sound.has(path)) {
      reportMissing(`no sound "${path}"`);
      return callback();
    }
    callback(sound.length(path));
    if (this.#soundOn) this.audioIdMap.set(name, sound.effect(path, { volume: 1 }));
  }

  stopSoundByName(name: string): void {
    const id = this.audioIdMap.get(name);
    if (id !== undefined) sound.stop(id);
    this.audioIdMap.delete(name);
  }
  /** Resolves when the sound has played out. */
  ended(id: number): Promise<void> {
    return sound.ended(id);
  }
  stop(id: number): void {
    sound.stop(id);
  }
  stopAllSound(): void {
    sound.stopEffects();
  }
  stopAll(): void {
    sound.stopAll();
  }
  pauseAll(): void {
    sound.pauseAll();
  }
  resumeAll(): void {
    sound.resumeAll();
  }

  // ------------------------------------------------------------ no screen uses these at present

  getState(id: number) {
    return sound.state(id);
  }
  stopSound(id: number): void {
    sound.stop(id);
  }
  resumeSound(): void {
    sound.resumeEffects();
  }
}
