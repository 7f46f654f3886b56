import { app, Component, type Node, sound } from '#engine';
import { GameStorage } from '#game/data/GameStorage';
import { Mouth } from '#game/plot/Mouth';
import type { Speaking } from '#game/plot/PrologueChatAdapt';
import { AudioManager, type SharedSound } from '#game/sound/AudioManager';
import type { LevelLines, LineOf } from './lines.ts';
import type { Speaker } from './speaker.ts';
import { type Bubble, SILENT_SECONDS, type SpeechRules, speak, USUAL_SPEECH } from './speech.ts';

/** Height of the main view's title and clock. */
const HEAD = 170;

/** Sounds of a level, and the lines that its figures speak in bubbles. */
export abstract class SpeakingLevel extends Component {
  /** Name of the level and of its bundle. */
  bundleName = '';
  get BundleName(): string {
    return this.bundleName;
  }
  lines: LevelLines = {};
  speech: SpeechRules = { ...USUAL_SPEECH };

  override onDisable(): void {
    this.stopAudioAll();
  }
  /** Wall-clock time, which goes on behind popups. `stage.wait` stands still with the game. */
  override wait(seconds: number): Promise<void> {
    return new Promise((resolve) => void app.host.setTimer(() => this.isValid && resolve(), seconds));
  }

  // ------------------------------------------------------------ speaking

  /** The text of each bubble. Its parent is the bubble. */
  shuohuaStrArrs: Bubble[] = [];
  /** By bubble: how many of its lines are open, and what to call at their end. */
  sayNum: number[] = [];
  arrCalls: (() => void)[][] = [];
  /** By voice clip: how to end the line that is heard now. */
  readonly lineEnds = new Map<string, { end: () => void; since: number; bubble: number }>();

  #mouth = new Mouth(this);
  #speakers: Record<string, Speaker> = {};
  /** Figures and their bubbles, by the names that `lines` uses. */
  get speakers(): Record<string, Speaker> {
    return this.#speakers;
  }
  set speakers(speakers: Record<string, Speaker>) {
    this.#speakers = speakers;
    this.shuohuaStrArrs = Object.values(speakers).map(({ bubble }) => bubble);
  }
  #about: Node | null = null;
  /** Speaks a line whose bubble leaves this thing uncovered. */
  sayOf(thing: Node, voice: LineOf<this>): Promise<void> {
    this.#about = thing;
    return this.say(voice);
  }
  /** What a bubble needs to find its place. */
  speaking(speaker?: Pick<Speaker, 'figure' | 'thing'>): Speaking {
    const about = this.#about;
    this.#about = null;
    const who = () => speaker?.thing ?? speaker?.figure?.node;
    return { who, about, scene: this.node.parent!, top: HEAD };
  }
  /** When the latest line began. */
  protected spokenAt = 0;
  /** Speaks a line of `lines`. Resolves when the line is over or a newer one takes its place. */
  say(voice: LineOf<this>): Promise<void> {
    const [who, text] = this.lines[voice];
    this.spokenAt = app.time;
    const figure = this.speakers[who].figure;
    return new Promise((resolve) => {
      const done = () => {
        this.#mouth.stop();
        resolve();
      };
      speak(this, voice, text, Object.keys(this.speakers).indexOf(who), done, this.speech);
      if (figure) this.#mouth.talk(figure);
    });
  }

  /** Hides all bubbles, also those that stay for a while after their lines. */
  closeBubbles(): void {
    for (const { node } of this.shuohuaStrArrs) node.parent!.active = false;
  }

  // ------------------------------------------------------------ sound

  /** The last sound id of each name. */
  protected soundIds = new Map<string, number>();
  #path(name: string): string {
    return `${this.bundleName}/audio/${name}`;
  }
  /** Seconds of a clip of this level; 0 when there is none. */
  soundLength(name: string): number {
    return sound.has(this.#path(name)) ? sound.length(this.#path(name)) : 0;
  }
  /** Resolves with the sound's id when it has played out, never if it was stopped; with sound off after two seconds. */
  playSound(name: string, loop = false, volume?: number): Promise<number | undefined> {
    if (!GameStorage.Instance.getSoundSwitchState()) return this.wait(SILENT_SECONDS).then(() => undefined);
    if (loop && this.soundIds.has(name)) return new Promise(() => {});
    const id = sound.effect(this.#path(name), { loop, volume });
    if (!id) return new Promise((resolve) => this.scheduleOnce(() => resolve(undefined), SILENT_SECONDS));
    this.soundIds.set(name, id);
    return new Promise(
      (resolve) => void sound.ended(id).then(() => this.node.isValid && this.node.parent && resolve(id)),
    );
  }
  /** A sound that all levels share. */
  sharedSound(name: SharedSound): void {
    void AudioManager.Instance.playSoundHanzi(name);
  }
  stopAudio(name: string): void {
    const id = this.soundIds.get(name);
    if (id === undefined) return;
    this.soundIds.delete(name);
    const isHeard = sound.state(id) !== 'stopped';
    sound.stop(id);
    // the bubble of a stopped line stays readable for a moment, then code that awaits the line goes on
    const line = this.lineEnds.get(name);
    if (!line || !isHeard) return;
    this.unschedule(line.end);
    this.scheduleOnce(line.end, Math.max(0, SILENT_SECONDS - (app.time - line.since)));
  }
  stopAudioAll(): void {
    for (const name of [...this.soundIds.keys()]) this.stopAudio(name);
  }
}
