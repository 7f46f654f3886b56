import {
  app,
  ClipPlayer,
  type Component,
  clamp,
  type Ease,
  Node,
  type Point,
  reportError,
  reportMissing,
  Skeleton,
  sound,
  type TweenValues,
  tween,
  warn,
} from '#engine';
import { PanelDef } from '../PanelDef.ts';
import { NodeManager } from '../panels/NodeManager.ts';
import { UIManager } from '../panels/UIManager.ts';
import { AudioManager } from '../sound/AudioManager.ts';
import type { eImportantEventId } from '../tables/PlotTask.ts';
import { overlap } from '../touch/boxes.ts';
import { bustBox } from './dialogueBox.ts';
import type { eRole } from './eRole.ts';
import type { HintHand } from './HintHand.ts';
import { bodyBox } from './heads.ts';
import { PlotManager } from './PlotManager.ts';
import type { PrologueChatAdapt } from './PrologueChatAdapt.ts';

/** The panel or puzzle level in which a scene plays. */
interface ScenePanel extends Component {
  BundleName: string;
  playSound(clip: string): Promise<unknown> | undefined;
  backToLobby?(): void;
  /** A replay; popups keep their opening motion under this name. */
  openType?: boolean | number;
  syncTalk?(text: string, speaker: number, done: () => void, soundName?: string, soundDir?: string): void;
  showzui?(figure: Skeleton): void;
  stopzui?(): void;
}
/** A node, or any component on it, so that scenes can pass the fields that they have. */
export type Actor = Node | Component;
/** Who speaks in which role. One role may have several figures, of which one is shown. */
type Cast = readonly (readonly [speaker: eRole, Actor])[];

/** The shortest time in seconds for which a line is shown when sound is off. */
const SILENT_LINE = 3;
/** Units per second at which the clip "walk" moves a figure. */
const WALK_SPEED = 225;
/** Seconds for which the click of a tap is still heard when it starts a new line. */
const CLICK_LENGTH = 0.1;
/** At this distance a listener turns his whole face to the speaker. */
const FULL_TURN_AT = 160;
/** Share of a figure that its portrait may cover before the figure is hidden. */
const TOLERATED_OVERLAP = 0.1;
/** Seconds for which a new line can't be ended by a touch. */
export const SHORTEST_READING = 0.8;
/** Seconds in which a figure fades, and after which it comes back when its portrait has spoken. */
const FADE = 0.15;
const RETURN_DELAY = 0.1;

const nodeOf = (actor: Actor): Node => (actor instanceof Node ? actor : actor.node);
const figureOf = (actor: Actor): Skeleton | null => nodeOf(actor).tryGet(Skeleton);

/**
 * The commands of scripted scenes. Each returns a promise, so that a script reads from top to bottom. When the panel
 * closes, its scripts stop at their current `await`. `Tap` names the taps that its scripts wait for.
 */
export class Stage<Tap extends string = never> {
  #panel: ScenePanel;
  #hand: HintHand | null;
  #cast: Cast;
  /** The figure that is hidden while its portrait speaks. */
  #hiddenFigure: Node | null = null;
  /** Number of `cut` calls. Scripts that began before the last one don't go on. */
  #generation = 0;
  #awaitedTaps = new Map<string, () => void>();
  /** A new line in a bubble stops all other sounds. */
  linesCutOff = true;
  #spokenAt = 0;
  #endCurrentLine: (() => void) | null = null;

  /** `cast`: figures of the scene that also speak in the dialogue box. */
  constructor(panel: ScenePanel, hand: HintHand | null = null, cast: Cast = []) {
    this.#panel = panel;
    this.#hand = hand;
    this.#cast = cast;
  }

  /** Starts a script; several can run side by side. */
  run(script: () => Promise<unknown>): void {
    // a script that goes on while its panel closes may miss nodes: that is only worth a warning
    script().catch((error) => (this.#panel.isValid ? reportError : warn)(`scene "${this.#panel.node.name}"`, error));
  }
  /** Stops all running scripts, for skip buttons. A script must not call it. */
  cut(): void {
    this.#generation++;
    this.#awaitedTaps.clear();
    this.#panel.stopzui?.();
    this.#showHiddenFigure();
    this.#lookAtSpeaker(null);
    this.#hand?.hide();
  }
  #until(begin: (done: () => void) => void): Promise<void> {
    const generation = this.#generation;
    return new Promise((resolve) => begin(() => generation === this.#generation && this.#panel.isValid && resolve()));
  }

  wait(seconds: number): Promise<void> {
    return this.#until((done) => this.#panel.after(seconds, () => done()));
  }

  /** Waits until no loading screen hides the scene. */
  untilVisible(): Promise<void> {
    return this.#until((done) => NodeManager.Instance.whenSeen(this.#panel, done));
  }

  /** Waits until the task's banner has disappeared. */
  async untilBannerGone(): Promise<void> {
    while (UIManager.Instance.getUIByName(PanelDef.T_TaskTip)?.taskShowing) await this.wait(0.05);
  }

  // ------------------------------------------------------------ speaking

  /**
   * Shows a line in a speech bubble for as long as its voice clip, with sound off for three seconds at least. Without
   * `text` the bubble shows the one it was built with.
   */
  async say(who: Actor, bubble: PrologueChatAdapt, clip: string, text?: string): Promise<void> {
    const figure = figureOf(who);
    if (this.linesCutOff) sound.stopEffects(CLICK_LENGTH);
    const speaking = { who: () => nodeOf(who), scene: this.#panel.node };
    bubble.setChatText(text ?? bubble.text, bubble.bubbleType, speaking);
    if (figure) this.#panel.showzui?.(figure);
    this.#lookAtSpeaker(nodeOf(who).toWorld().x, figure);
    await this.read(this.voice(clip), clip);
    this.#lookAtSpeaker(null);
    this.stopTalking(bubble);
  }
  /**
   * Waits for `over`, or until the player has had time to read the line and touches the screen, which stops the voice,
   * too.
   */
  async read(over: Promise<unknown>, clip: string): Promise<void> {
    this.#spokenAt = app.time;
    await this.#until((done) => {
      this.#endCurrentLine = () => {
        this.stopSound(clip);
        done();
      };
      void over.then(done);
    });
    this.#endCurrentLine = null;
  }
  /** For touches that hit nothing: ends the current line, and lets the hand show again where to tap. */
  goOn(): void {
    if (app.time - this.#spokenAt > SHORTEST_READING) this.#endCurrentLine?.();
    UIManager.Instance.getUIByName(PanelDef.P_PlotInteract)?.touchedBeside();
    this.#hand?.beckon();
  }
  /** Turns all other faces to the speaker, who is at `x` in the world; null if nobody speaks. */
  #lookAtSpeaker(x: number | null, speaker: Skeleton | null = null): void {
    for (const one of this.#panel.node.getAllBelow(Skeleton)) {
      const { a: facing } = one.node.worldMatrix();
      const way = x === null || one === speaker ? 0 : ((x - one.node.toWorld().x) / FULL_TURN_AT) * Math.sign(facing);
      one.lookAside(clamp(way, -1, 1));
    }
  }
  /** Closes the mouths and the bubbles. */
  stopTalking(...bubbles: PrologueChatAdapt[]): void {
    this.#panel.stopzui?.();
    for (const bubble of bubbles) bubble.hideChat();
  }
  /** Plays a voice clip of the scene's bundle, or waits as long. */
  voice(clip: string): Promise<void> {
    const heard = this.#panel.playSound(clip);
    const length = sound.length(`${this.#panel.BundleName}/audio/${clip}`);
    if (!heard) return this.wait(Math.max(length, SILENT_LINE));
    // a clip that is stopped sends no end
    const longest = Math.max(length, 2) + 0.5;
    return this.#until((done) => {
      void heard.then(done);
      this.#panel.after(longest, () => done());
    });
  }
  /** Shows a line in the dialogue box until the player taps. */
  async talk(text: string, speaker: number, clip = ''): Promise<void> {
    const folder = clip && `bundle/${this.#panel.BundleName}/audio/`;
    const actor = this.#cast.find(([role, who]) => role === speaker && nodeOf(who).activeInHierarchy)?.[1];
    const figure = actor ? nodeOf(actor) : null;
    // the portrait would lie over the figure of the same person
    const isDouble = !!figure && overlap(bodyBox(figure), bustBox(speaker), TOLERATED_OVERLAP);
    this.#hideFigure(isDouble ? figure : null);
    if (figure?.tryGet(Skeleton)) this.#panel.showzui?.(figure.get(Skeleton));
    const { x, width } = bustBox(speaker);
    this.#lookAtSpeaker(figure && !isDouble ? figure.toWorld().x : x + width / 2, figure?.tryGet(Skeleton));
    await this.#until((done) => this.#panel.syncTalk?.(text, speaker, done, clip, folder));
    this.#lookAtSpeaker(null);
    this.#panel.stopzui?.();
    // with a delay, because the next line may be by the same speaker
    if (isDouble) this.#panel.after(RETURN_DELAY, this.#showHiddenFigure);
  }
  #hideFigure(figure: Node | null): void {
    this.#panel.endTimer(this.#showHiddenFigure);
    if (figure !== this.#hiddenFigure) this.#showHiddenFigure();
    this.#hiddenFigure = figure;
    if (figure) tween(figure).to(FADE, { opacity: 0 }).start();
  }
  #showHiddenFigure = (): void => {
    if (this.#hiddenFigure?.isValid) tween(this.#hiddenFigure).to(FADE, { opacity: 255 }).start();
    this.#hiddenFigure = null;
  };

  // ------------------------------------------------------------ acting

  /** Shows a figure, or a node with clips, and plays an animation once. `on` handles the animation's events. */
  play(actor: Actor, animation: string, on: Record<string, () => void> = {}): Promise<void> {
    const node = nodeOf(actor);
    node.active = true;
    const figure = node.tryGet(Skeleton);
    const clips = node.tryGet(ClipPlayer);
    if (!figure?.isLoading && !figure?.has(animation) && !clips?.has(animation)) {
      if (node.isValid) reportMissing(`"${node.name}" has no animation "${animation}"`);
      return this.wait(0.5);
    }
    return this.#until((done) => {
      if (!figure) {
        const ended = (name: string) => {
          if (name !== animation) return;
          node.off('finished', ended);
          done();
        };
        node.on('finished', ended);
        clips!.play(animation, { loop: false });
        return;
      }
      const track = figure.play(animation, false).complete(done);
      for (const [event, answer] of Object.entries(on)) track.on(event, () => this.#panel.isValid && answer());
    });
  }
  /** Repeats an animation until another one is played. */
  loop(actor: Actor, animation: string): void {
    const node = nodeOf(actor);
    node.active = true;
    const figure = node.tryGet(Skeleton);
    if (figure) figure.play(animation, true);
    else node.tryGet(ClipPlayer)?.play(animation, { loop: true });
  }
  move(actor: Actor, goals: TweenValues<Node>, seconds: number, ease: Ease = 'linear'): Promise<void> {
    const node = nodeOf(actor);
    const figure = figureOf(actor);
    const way = Math.abs((goals.x ?? node.x) - node.x);
    const walker = way && figure?.current === 'walk' ? figure : null;
    // the feet move as fast as the figure
    if (walker) walker.speed = clamp(way / seconds / WALK_SPEED / Math.abs(node.scaleY), 0.8, 2.2);
    return this.#until((done) => {
      const arrived = () => {
        if (walker) walker.speed = 1;
        done();
      };
      tween(node).to(seconds, goals, ease).call(arrived).start();
    });
  }
  show(...actors: Actor[]): void {
    for (const actor of actors) nodeOf(actor).active = true;
  }
  hide(...actors: Actor[]): void {
    for (const actor of actors) nodeOf(actor).active = false;
  }

  // ------------------------------------------------------------ sound

  music(name: string, bundle: string = this.#panel.BundleName): void {
    void AudioManager.Instance.playBgm(name, bundle);
  }
  /** An effect of the scene's bundle. */
  sound(name: string, loop = false): void {
    AudioManager.Instance.playSound(name, `bundle/${this.#panel.BundleName}/audio/`, undefined, loop);
  }
  stopSound(name: string): void {
    AudioManager.Instance.stopSoundByName(name);
  }

  // ------------------------------------------------------------ the player's turn

  /**
   * Waits for one of these taps and returns its name. The panel's `click` reports all taps with `tapped`; others are
   * ignored.
   */
  async tap<Name extends Tap>(...names: Name[]): Promise<Name> {
    let chosen = names[0];
    await this.#until((done) => {
      for (const name of names)
        this.#awaitedTaps.set(name, () => {
          chosen = name;
          for (const other of names) this.#awaitedTaps.delete(other);
          done();
        });
    });
    return chosen;
  }
  /** Shows a tap target in the scene, and points at it until it is tapped. */
  async tapOn(name: Tap, target: Node, hint?: number): Promise<void> {
    target.active = true;
    this.point(target, hint);
    await this.tap(name);
    target.active = false;
    this.#hand?.hide();
  }
  /** Reports a tap. False if no script waits for it. */
  tapped(name: Tap): boolean {
    const go = this.#awaitedTaps.get(name);
    go?.();
    return !!go;
  }
  /** Points the hand at something, with one of its hints. */
  point(at: Node | Point, hint?: number): void {
    this.#hand?.pointAt(at, hint);
  }

  // ------------------------------------------------------------ the end

  /** Returns to the lobby. Before that it reports to the story what the player has achieved, but not in a replay. */
  end(achieved?: eImportantEventId): void {
    if (achieved !== undefined && this.#panel.openType !== true) PlotManager.Instance.completeActivity(achieved);
    this.#panel.backToLobby?.();
  }
}
