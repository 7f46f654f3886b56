import type { Node, TouchEvent } from '#engine';
import { videoPending } from '#game/actions/videos';
import { sparkle } from '#game/kit/sparkle';
import { AudioManager, type SharedSound } from '#game/sound/AudioManager';
import { EarlyThings } from '../../common/EarlyThings.ts';
import { levelbase } from '../../common/levelbase.ts';
import type { LineOf } from '../../common/lines.ts';
import { Speech, type SpeechRules } from '../../common/Speech.ts';
import type { StepBar } from './StepBar.ts';

const GLITTER = 0.5;
/** Seconds that a hint or a phone call leaves at least of the last chance. */
const FINGER_BACK = 2;

/** Two figures can speak at once, and each line is followed by a pause in seconds. */
export const paused = (pause: number): Partial<SpeechRules> => ({
  tail: 2 + pause,
  muted: 2 + pause,
  ends: 'own',
});

/**
 * The player helps somebody by dropping things on them. Each right one is a step with a line and a scene of its own; a
 * wrong one loses.
 */
export abstract class ToolLevel extends levelbase {
  override speech = new Speech(this, paused(0.1));
  override won: levelbase['won'] = { toast: '游戏胜利', after: 1.5 };
  override lost: levelbase['lost'] = { toast: '游戏失败', sound: '失败', after: 1.5 };

  /** The scene. */
  target!: Node;
  /** Where tools can be dropped: "1", "2" … */
  contact!: Node;
  loading: StepBar | null = null;

  /** Steps of the whole level, and those that are done. */
  abstract max_lv: number;
  comp_num = 0;
  /** Tools are accepted. */
  cantouch = false;
  /** Things that answer even while an ending plays, though they decide nothing any more. */
  protected anytime: readonly string[] = [];
  protected abstract music: SharedSound;

  override onLoad(): void {
    super.onLoad();
    AudioManager.Instance.playBGM(this.music);
    this.stage.run(() => this.opening());
  }
  protected abstract opening(): Promise<void>;

  // ------------------------------------------------------------ the place

  protected override get holder(): Node {
    return this.target;
  }
  /** An effect of the level itself; none for ''. */
  protected effect(name: string): void {
    if (name) void this.playSound(name);
  }

  // ------------------------------------------------------------ things in the player's hand

  override onTouchStartEvent({ currentTarget: thing }: TouchEvent): void {
    if (!thing) return;
    this.#early.takenUp(thing);
    if (!this.isClosing) this.lifted(thing);
  }
  override onTouchEndEvent({ currentTarget: thing }: TouchEvent): void {
    if (!thing || this.IsGameOver) return;
    if (!this.IsEnding || this.anytime.includes(thing.name)) this.released(thing);
  }
  protected override get acceptsTools(): boolean {
    return this.cantouch && !this.#chance;
  }
  protected lifted(_thing: Node): void {}
  protected abstract released(thing: Node): void;

  protected zonesExcept(names: readonly string[]): Node[] {
    return this.contact.children.filter(({ name }) => !names.includes(name));
  }
  /** Unused things glitter, as a hint for the next attempt. */
  protected async sparkleUnused(things: readonly Node[], seconds: number): Promise<void> {
    for (let left = seconds; left > 0; left -= GLITTER) {
      for (const thing of things) sparkle(thing);
      await this.stage.wait(GLITTER);
    }
  }
  protected stepDone(): void {
    this.comp_num++;
    this.loading?.show(this.comp_num);
  }

  // ------------------------------------------------------------ a queue

  /** Those who wait behind the first one. */
  protected get others(): readonly Node[] {
    return [];
  }
  /** The first one speaks. */
  protected meFirst(): void {}
  /**
   * For a right tool that nobody can take now: it would seem useless if it merely went back. While somebody leaves it lies
   * ready for the next one. If it is offered to somebody further back, the first one says that it is his turn.
   */
  protected keepOrder(tool: Node, isOnFirst: boolean): void {
    const isOnOthers = this.others.some((one) => this.isOn(tool, one));
    if (this.#isChanging && (isOnFirst || isOnOthers)) this.#early.keep(tool);
    else if (this.acceptsTools && isOnOthers) this.meFirst();
  }
  /** Somebody leaves, and the next one isn't there yet. */
  #isChanging = false;
  #early = new EarlyThings();
  /** Nobody comes after the last one. */
  protected leaves(): void {
    this.#isChanging = !this.isDecided;
  }
  /** Returns the tool that lies ready. */
  protected comes(): Node | undefined {
    this.#isChanging = false;
    return this.#early.next();
  }

  // ------------------------------------------------------------ speaking

  /** Speaks a line during play, perhaps about something. Once an ending has begun, it never resolves. */
  protected async tell(voice: LineOf<this>, about?: Node): Promise<void> {
    if (!this.isClosing) await (about ? this.sayOf(about, voice) : this.say(voice));
    if (this.isClosing) await new Promise(() => {});
  }

  // ------------------------------------------------------------ the last moment

  #chance: { left: number; hand: Node; missed: () => void } | null = null;

  /**
   * Shows a hand that the player has to pull within some seconds, else `missed` runs. The time stands still while a video
   * loads.
   */
  protected openChance(seconds: number, hand: Node, missed: () => void): void {
    hand.active = true;
    this.#chance = { left: seconds, hand, missed };
  }
  protected takeChance(): void {
    this.#chance = null;
  }
  protected get hasChance(): boolean {
    return !!this.#chance;
  }
  override levelUpdate(dt: number): void {
    super.levelUpdate(dt);
    const chance = this.#chance;
    if (!chance || videoPending() || this.isClosing) return;
    if (this.isResumed) chance.left = Math.max(chance.left, FINGER_BACK);
    chance.left -= dt;
    if (chance.left > 0) return;
    this.released(chance.hand); // a finger may have pulled it far enough, and still hold it
    if (!this.#chance || this.isClosing) return;
    this.#chance = null;
    chance.missed();
  }
}
