import { app, Component, type Node, type Point, Skeleton, sound, type TouchEvent, tween, wallClock } from '#engine';
import { videoPending } from '#game/actions/videos';
import { GameStorage } from '#game/data/GameStorage';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { offer } from '#game/kit/offer';
import { UIHelp } from '#game/panels/UIHelp';
import { PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import { Stage } from '#game/plot/Stage';
import { AudioManager, type SharedSound } from '#game/sound/AudioManager';
import { drag } from '#game/touch/drag';
import { SceneUtil } from '#game/touch/SceneUtil';
import type { LevelLines, LineOf } from './lines.ts';
import { SlidingDoor } from './SlidingDoor.ts';
import { SILENT_SECONDS, Speech } from './Speech.ts';
import { shangyehua } from './shangyehua.ts';
import type { Speaker } from './speaker.ts';
import { isTap, shakeRefused, TouchFeedback } from './touchFeedback.ts';
import type { zidonghua } from './zidonghua.ts';

/** The countdown ticks from this second on. */
const TICKS_FROM = 5;
/** Seconds for which a level stands still at least if a hint or a phone call has come. */
const PAUSE = 0.5;
export const START_AGAIN = '你已经选错答案，请重新开始\n';

/** What happens between the end of a level and its report. */
export interface Ending {
  toast?: string;
  sound?: SharedSound;
  /** Seconds until the report. */
  after: number;
  /** All visible figures jump for joy. */
  cheers?: boolean;
}

/**
 * The component on the root of every chapter level. `ChapterMainView` reads its switches, runs its countdown and waits
 * for its end. The rest is for levels. See README.md for the shortest one.
 */
export abstract class levelbase extends Component {
  // ------------------------------------------------------------ what the main view shows

  /** A button that hands the work in: `tijiao`. */
  IsHadTiJiao = false;
  IsHadAddTime = true;
  /** A countdown. */
  IsHadTime = true;
  IsHadTip = true;
  /** A button that starts the level again. */
  IsHadRefresh = false;
  /** Seconds that a video adds. */
  addTime = 120;
  /** What a video is offered for now; 0: none is offered. */
  get LevelAddTime(): number {
    return this.addTime;
  }

  /** Seconds left. */
  timeFrm = 120;
  /** The main view sets this when the player asks for a hint or for the way out, until a popup closes. */
  hanziGamePause = false;
  lastSecond = -1;

  // ------------------------------------------------------------ what a level fills in

  /** Plays scenes: play, loop, move, show, wait … */
  readonly stage = new Stage(this);
  lines: LevelLines = {};
  /** Figures and their bubbles, by the names that `lines` uses. */
  speakers: Record<string, Speaker> = {};
  /** How the figures speak. */
  speech = new Speech(this);
  /** Hints, one a step. */
  daans: string[] = [];
  won: Ending = { after: 1 };
  lost: Ending = { toast: '游戏失败', after: 1 };
  /** Tools that are hidden until `revealTools`, because they can't be used during the opening lines. */
  hiddenTools: readonly Node[] = [];
  #sizes: Point[] = [];

  /** Won or lost. Nothing counts any more. */
  IsGameOver = false;
  /** The closing scene plays: the clock stands still, and only that scene goes on. */
  IsEnding = false;

  /** Name of the level and of its bundle. */
  bundleName = '';
  get BundleName(): string {
    return this.bundleName;
  }

  override onLoad(): void {
    this.bundleName = this.node.name;
    this.node.add(new TouchFeedback());
    this.node.on('touch-end', this.#touched, this);
    this.#sizes = this.hiddenTools.map(({ scaleX, scaleY }) => ({ x: scaleX, y: scaleY }));
    for (const tool of this.hiddenTools) tool.scale = 0;
    if (this.#hints) this.setStartShangyehua();
  }
  override start(): void {}
  override onDisable(): void {
    this.stopAudioAll();
  }
  /** Hands the work in. */
  tijiao(): void {}

  // ------------------------------------------------------------ time

  #wentOnAt = Number.POSITIVE_INFINITY;
  /** True in the first update after a hint or a phone call: the player's finger has to come back. */
  protected isResumed = false;
  levelUpdate(dt: number): void {
    if (!videoPending()) {
      this.isResumed = app.since(this.#wentOnAt) > PAUSE;
      this.#wentOnAt = app.host.now();
    }
    if (!this.IsHadTime || this.hanziGamePause || this.isDecided) return;
    const second = Math.floor(this.timeFrm);
    this.timeFrm -= dt;
    if (this.timeFrm > TICKS_FROM || second === this.lastSecond) return;
    this.lastSecond = second;
    this.sharedSound('读秒');
  }
  /** The last step is done. The clock stops, so that nobody loses while the closing scene plays. */
  get isDone(): boolean {
    const hints = this.activeHints;
    return !!hints?.tips.length && hints.getshowId2() === hints.tips.length;
  }
  addTimeByAd(): void {
    this.timeFrm += this.addTime;
  }

  // ------------------------------------------------------------ beginning and end

  /** Shows the hidden tools one after another, in half a second. */
  protected async revealTools(): Promise<void> {
    const step = Math.min(0.06, 0.3 / this.hiddenTools.length);
    for (const [i, tool] of this.hiddenTools.entries()) {
      const { x: scaleX, y: scaleY } = this.#sizes[i];
      tween(tool)
        .delay(i * step)
        .call(() => this.sharedSound('消除'))
        .to(0.2, { scaleX, scaleY }, 'backOut')
        .start();
    }
    await this.stage.wait(0.5);
  }
  /** Who jumps at a win: all figures with a face. */
  protected get everybody(): readonly Node[] {
    return this.node
      .getAllBelow(Skeleton)
      .filter((figure) => figure.slot('eyes') !== null)
      .map(({ node }) => node);
  }
  #cheer(): void {
    for (const [i, one] of this.everybody.filter((one) => one.activeInHierarchy).entries()) {
      const jump = tween(one).delay((i % 3) * 0.05);
      for (let n = 0; n < 2; n++) jump.by(0.1, { y: 30 }, 'quadOut').by(0.1, { y: -30 }, 'quadIn');
      jump.start();
    }
  }

  get isClosing(): boolean {
    return this.IsEnding || this.IsGameOver;
  }
  /** Nothing is left to do for the player: the clock stops, and no hints are offered. */
  get isDecided(): boolean {
    return this.isDone || this.#isFixed;
  }
  #isFixed = false;
  /** Fixes the outcome. Call it with the player's last move if lines follow before the end. */
  protected decide(won: boolean): void {
    this.#isFixed = true;
    this.node.dispatch({ type: 'level_decided', bubbles: true });
    if (won) this.node.dispatch({ type: 'level_save_win', bubbles: true }); // the main view pays now
  }
  /**
   * Ends the level, unless it is ending already. A win is saved before its closing scene, since the player may leave
   * during the scene. The end is reported after it. Without a scene call `setGameOver`.
   */
  end(won: boolean, scene: () => Promise<unknown>): void {
    if (this.isClosing) return;
    this.IsEnding = true;
    this.decide(won);
    this.endingBegins();
    this.stage.run(async () => {
      await scene();
      this.setGameOver(won);
    });
  }
  protected endingBegins(): void {}
  /** Reports the end, once, after the toast, the sound and the jumps of `won` or `lost`. */
  setGameOver(won: boolean): void {
    if (this.IsGameOver) return;
    this.IsGameOver = true;
    this.decide(won);
    this.stopAudioAll();
    console.log(won ? '游戏胜利' : '游戏失败');
    const { toast, sound: shared, after, cheers } = won ? this.won : this.lost;
    if (cheers) this.#cheer();
    if (toast) UIHelp.showTip(toast);
    if (shared) this.sharedSound(shared);
    this.after(after, () => (won ? this.gamevictory() : this.gamefail()));
  }
  gamevictory(): void {
    console.log('游戏成功');
    EventCenter.postEvent(EventController.GAME_MAIN_MINIGAME_SUCCESS_UPDATE, this);
    this.sharedSound('成功');
    this.report('level_game_win');
  }
  gamefail(): void {
    this.report('level_game_fail');
  }
  protected report(type: 'level_game_win' | 'level_game_fail'): void {
    this.node.dispatch({ type, bubbles: true });
  }

  // ------------------------------------------------------------ hints

  get #hints(): shangyehua | null {
    return this.node.find('shangyehuond')?.tryGet(shangyehua) ?? null;
  }
  protected get activeHints(): shangyehua | null {
    return this.node.find('shangyehuond')?.active ? this.#hints : null;
  }
  setStartShangyehua(): void {
    const hints = this.activeHints;
    if (!hints) return;
    hints.tips = this.daans;
    hints.setShowId();
  }
  /** Marks a step as done, by its number or its hint. */
  addShangYeHuaId(step: number | string): void {
    const hints = this.activeHints;
    hints?.hadUsedIds.push(typeof step === 'string' ? hints.tips.indexOf(step) : step);
    hints?.setShowId();
    if (this.isDone) this.node.dispatch({ type: 'level_decided', bubbles: true });
  }
  /** Marks a step as done. The last one saves the win: the player may leave during the lines that follow. */
  protected completeStep(step: number | string): void {
    this.addShangYeHuaId(step);
    if (this.isDone && !this.isUnwinnable) this.decide(true);
  }
  /** After a wrong choice this attempt can't be won any more. */
  protected get isUnwinnable(): boolean {
    return false;
  }
  getAnswer(): { type: string; str: string | undefined } {
    const hint = this.#hints?.getAnswer() ?? { type: 'text', str: '暂无答案' };
    return this.isUnwinnable ? { ...hint, str: START_AGAIN + hint.str } : hint;
  }

  // ------------------------------------------------------------ the scene

  /** The node below which things are found by name. */
  protected get holder(): Node {
    return this.node;
  }
  /** The thing of this name or path, such as `door/key`. */
  protected at(name: string): Node {
    return this.holder.child(name);
  }
  /** Shows or hides the thing of this name. A level that closes in the same frame has none any more. */
  view_target(name: string, shown = true): Node | null {
    const thing = this.isValid ? this.at(name) : null;
    if (thing) thing.active = shown;
    return thing;
  }
  /** Whether the thing lies over the place. A hidden place accepts nothing. */
  protected isOn(thing: Node, place: Node | string): boolean {
    const there = typeof place === 'string' ? this.at(place) : place;
    return there.activeInHierarchy && SceneUtil.checkWorldBox(thing, there);
  }

  // ------------------------------------------------------------ touches

  /** Gets the touches of all things with a `click` or `drag`. */
  touchEvent(event: TouchEvent): void {
    const thing = event.currentTarget;
    const piece = thing?.tryGet(drag);
    if (event.type === 'touch-start') {
      if (piece?.isback) this.sharedSound('物品拖动音效');
      this.onTouchStartEvent(event);
    } else if (event.type === 'touch-move') this.onTouchMoveEvent(event);
    else {
      const carried = piece?.moveDistance() ?? 0;
      this.onTouchEndEvent(event);
      if (event.interrupted) return; // a phone call refuses no thing and skips no line
      if (thing?.active && piece?.isback && !(piece instanceof SlidingDoor)) this.decline(thing, carried);
      this.skipLine();
    }
  }
  /** False while no tool can be used. */
  protected get acceptsTools(): boolean {
    return true;
  }
  /** True for a tool that is needed later: it is refused, but without the sound for useless things. */
  protected isEarly(_thing: Node): boolean {
    return !this.acceptsTools || this.isClosing;
  }
  /** A refused tool shakes. If it is only too early and somebody speaks, the speech bubble jumps instead. */
  protected decline(thing: Node, carried: number): void {
    const saysWhy = this.speech.spokenAt === app.time;
    if (!this.isEarly(thing)) return shakeRefused(thing, saysWhy ? 0 : carried);
    const open = this.node.getAllBelow(PrologueChatAdapt).filter(({ node }) => node.activeInHierarchy);
    if (!open.length) shakeRefused(thing, 0);
    for (const bubble of open) tween(bubble).to(0.08, { grown: 1.15 }).to(0.16, { grown: 1 }).start();
  }
  /** Call it in `onTouchMoveEvent` if the scene is scaled: the thing then stays under the finger. */
  protected followIn({ scale }: Node, { currentTarget: thing, delta }: TouchEvent): void {
    // the thing has moved by `delta` already
    thing?.setPosition(thing.x + delta.x / scale - delta.x, thing.y + delta.y / scale - delta.y);
  }
  /** Fixes the thing where it was dropped. */
  protected settle(thing: Node): void {
    const piece = thing.tryGet(drag);
    if (!piece) return;
    piece.isback = false;
    piece.destroy();
  }
  /** Removes a thing that was used. */
  protected useUp(thing: Node): void {
    this.settle(thing);
    thing.active = false;
  }
  onTouchStartEvent(_event: TouchEvent): void {}
  onTouchMoveEvent(_event: TouchEvent): void {}
  onTouchEndEvent(_event: TouchEvent): void {}

  /** Call it as choices come up. An earlier tap was meant to end a line, and must not choose what nobody has seen. */
  protected offer(choices: readonly Node[]): Promise<void> {
    return offer(this, choices);
  }

  // ------------------------------------------------------------ speaking

  /** Speaks a line of `lines`. Resolves when the line is over or a newer one takes its place. */
  say(voice: LineOf<this>): Promise<void> {
    return this.speech.say(voice);
  }
  /** Speaks a line whose bubble leaves this thing uncovered. */
  sayOf(thing: Node, voice: LineOf<this>): Promise<void> {
    this.speech.about = thing;
    return this.say(voice);
  }
  /** Hides all bubbles, also those that stay for a while after their lines. */
  closeBubbles(): void {
    this.speech.closeBubbles();
  }
  /** The player can only wait for the line to end, so a tap may skip it. */
  protected get canSkipLine(): boolean {
    return !this.acceptsTools;
  }
  /** Moving the map doesn't skip the line. */
  #touched(event: TouchEvent): void {
    if (isTap(event)) this.skipLine();
  }
  /** Ends the line if it can be skipped. */
  protected skipLine(): void {
    if (this.canSkipLine && !this.isClosing) this.speech.skip();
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
    if (!GameStorage.Instance.getSoundSwitchState())
      return new Promise((resolve) => void wallClock.after(SILENT_SECONDS, () => this.isValid && resolve(undefined)));
    if (loop && this.soundIds.has(name)) return new Promise(() => {});
    const id = sound.effect(this.#path(name), { loop, volume });
    if (!id) return new Promise((resolve) => this.after(SILENT_SECONDS, () => resolve(undefined)));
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
    if (isHeard) this.speech.voiceStopped(name);
  }
  stopAudioAll(): void {
    for (const name of [...this.soundIds.keys()]) this.stopAudio(name);
  }

  // ------------------------------------------------------------ autoplay

  /** Makes the next move when nobody touches the level. Most levels have none. */
  autoplay: zidonghua | null = null;
  /** Always true: lets autoplay act at any time. */
  canclickbtn = true;
  /** Called whenever the level waits for the player. */
  randomChoose(): void {
    this.autoplay?.randomChoose();
  }

  // ------------------------------------------------------------ no screen uses these at present

  complete(): void {
    this.gamevictory();
  }
}
