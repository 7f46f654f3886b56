import { app, type Component, type Label, type Node, nextFrame, type RichText } from '#engine';
import { GameStorage } from '#game/data/GameStorage';
import { Mouth } from '#game/plot/Mouth';
import { eBubbleType, PrologueChatAdapt, type Speaking } from '#game/plot/PrologueChatAdapt';
import { SHORTEST_READING } from '#game/plot/Stage';
import type { LevelLines } from './lines.ts';
import type { Speaker } from './speaker.ts';

/** How a level speaks: what differs from one kind of level to the next. */
export interface SpeechRules {
  /** Seconds from the end of the voice clip to the end of the line. */
  tail: number;
  /** Least seconds of a line while sound is off; null: as long as with sound. */
  muted: number | null;
  /** Seconds for which the bubble stays after its line; in most levels only with sound on. */
  linger: number;
  /** A new line ends all others, or only those of its speaker. */
  ends: 'all' | 'own';
}
const USUAL: SpeechRules = { tail: 2, muted: 2, linger: 0, ends: 'all' };
/** The level goes on soon after the voice, while the words can still be read. */
export const BRISK: Partial<SpeechRules> = { tail: 0.5, linger: 1.5 };

/** Seconds for a line without a voice clip. */
export const SILENT_SECONDS = 2;
/** Height of the main view's title and clock. */
const HEAD = 170;
/** Seconds after a skipping tap in which the next tap isn't meant for what it touches. */
const SKIP_PAUSE = 0.5;
/** Seconds after a skipped line from which every tap counts again, however fast they come. */
const SKIP_LIMIT = 2;

export type Bubble = Label | RichText;
/** What speech needs of its level. */
interface Talking extends Component {
  readonly lines: LevelLines;
  readonly speakers: Record<string, Speaker>;
  playSound(voice: string): unknown;
  stopAudio(voice: string): void;
  soundLength(voice: string): number;
}

/** Speaks the lines of a level in bubbles. */
export class Speech {
  readonly rules: SpeechRules;
  protected readonly mouth: Mouth;
  /** When the latest line began. */
  spokenAt = 0;
  /** What the next line is about: its bubble leaves this thing uncovered. */
  about: Node | null = null;

  constructor(
    readonly level: Talking,
    rules: Partial<SpeechRules> = {},
  ) {
    this.rules = { ...USUAL, ...rules };
    this.mouth = new Mouth(level);
  }

  /** Resolves when the line is over or a newer one takes its place. */
  say(voice: string): Promise<void> {
    const { lines, speakers } = this.level;
    const [who, text] = lines[voice];
    const { figure } = speakers[who];
    this.spokenAt = app.time;
    return new Promise((resolve) => {
      const done = () => {
        this.mouth.stop();
        resolve();
      };
      this.speak(voice, text, Object.keys(speakers).indexOf(who), done);
      if (figure) this.mouth.talk(figure);
    });
  }
  /** What a bubble needs to find its place. */
  speaking(speaker?: Pick<Speaker, 'figure' | 'thing'>): Speaking {
    const { about } = this;
    this.about = null;
    const who = () => speaker?.thing ?? speaker?.figure?.node;
    return { who, about, scene: this.level.node.parent!, top: HEAD };
  }
  /** Seconds of a line. With sound off they are enough to read it. */
  protected lengthOf(voice: string): number {
    const { tail, muted } = this.rules;
    const voiced = this.level.soundLength(voice);
    const length = (voiced || SILENT_SECONDS) + tail;
    return GameStorage.Instance.getSoundSwitchState() ? length : Math.max(muted ?? length, voiced);
  }

  // ------------------------------------------------------------ bubbles

  /** By bubble: what to call at the end of each open line, and how many there are. */
  arrCalls: (() => void)[][] = [];
  get sayNum(): number[] {
    return this.arrCalls.map(({ length }) => length);
  }
  /** By voice clip: how to end the line that is heard now. */
  #heard = new Map<string, { end: () => void; since: number; bubble: number }>();

  /** The text of each bubble. Its parent is the bubble. */
  get shuohuaStrArrs(): Bubble[] {
    return Object.values(this.level.speakers).map(({ bubble }) => bubble);
  }
  #bubble(i: number): Node | null {
    return this.shuohuaStrArrs[i]?.node.parent ?? null;
  }
  closeBubbles(): void {
    for (const { node } of this.shuohuaStrArrs) node.parent!.active = false;
  }

  /** Speaks a text in bubble `i`. `done` runs once, at the line's end or when a newer line takes its place. */
  speak(voice: string, text: string, i: number, done: () => void): void {
    if (text === '') return done();
    const { level, arrCalls } = this;
    const { muted, linger, ends } = this.rules;
    const heard = GameStorage.Instance.getSoundSwitchState();
    while (arrCalls.length <= i) arrCalls.push([]);
    this.#endLines(ends === 'own' ? i : null);
    if (ends === 'all') this.closeBubbles();

    const call = () => done();
    arrCalls[i].push(call);
    this.#show(i, text);

    const end = () => {
      // the same words may be heard again by now
      if (this.#heard.get(voice)?.end === end) this.#heard.delete(voice);
      const place = arrCalls[i].indexOf(call);
      if (place < 0) return; // it was ended early
      arrCalls[i].splice(place, 1);
      call();
      if (!arrCalls[i].length) this.#hide(i, heard || muted === null ? linger : 0);
    };
    level.after(this.lengthOf(voice), end);
    if (!heard) return;
    void level.playSound(voice);
    this.#heard.set(voice, { end, since: app.time, bubble: i });
  }
  #show(i: number, text: string): void {
    const node = this.#bubble(i);
    if (!node) return;
    const box = node.tryGet(PrologueChatAdapt);
    if (box) box.setChatText(text, eBubbleType.One, this.speaking(Object.values(this.level.speakers)[i]));
    else this.shuohuaStrArrs[i].text = text;
    node.active = true;
    // a script that waited for the line before may close all bubbles or cut this line short in the same frame
    nextFrame(() => {
      if (this.arrCalls[i].length) node.active = true;
    });
  }
  #hide(i: number, linger: number): void {
    const bubble = this.#bubble(i);
    // several speakers may share a bubble
    const isOpen = () => this.arrCalls.some((lines, j) => lines.length && this.#bubble(j) === bubble);
    const close = () => {
      if (bubble && !isOpen()) bubble.active = false;
    };
    if (linger) this.level.after(linger, close);
    else close();
  }

  // ------------------------------------------------------------ ending lines early

  /** Ends all lines or those of one bubble. Other sounds go on: many belong to the next line. */
  #endLines(only: number | null): void {
    const { arrCalls } = this;
    for (const [voice, { bubble }] of [...this.#heard])
      if (only === null || only === bubble) this.level.stopAudio(voice);
    for (let i = 0; i < arrCalls.length; i++) {
      if (only !== null && only !== i) continue;
      while (arrCalls[i]?.length) {
        arrCalls[i].shift()!();
        if (!arrCalls[i].length) this.#hide(i, 0);
      }
    }
  }
  /** The bubble of a stopped voice stays readable for a moment, then code that awaits the line goes on. */
  voiceStopped(voice: string): void {
    const line = this.#heard.get(voice);
    if (!line) return;
    this.level.endTimer(line.end);
    this.level.after(Math.max(0, SILENT_SECONDS - (app.time - line.since)), line.end);
  }

  #skippedAt = Number.NEGATIVE_INFINITY;
  #lastSkipTap = Number.NEGATIVE_INFINITY;
  /** A tap ends the line, once it could be read. */
  skip(): void {
    if (app.time - this.spokenAt < SHORTEST_READING) return;
    this.#skippedAt = this.#lastSkipTap = app.time;
    this.end();
  }
  /** Ends all lines at once. */
  end(): void {
    this.#endLines(null);
  }
  /** The player is still skipping lines, so this tap isn't meant for the thing that it touches. */
  isStillSkipping(): boolean {
    if (app.time - this.#lastSkipTap > SKIP_PAUSE || app.time - this.#skippedAt > SKIP_LIMIT) return false;
    this.#lastSkipTap = app.time;
    return true;
  }
}
