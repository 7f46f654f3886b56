import {
  app,
  ClipPlayer,
  type Component,
  clamp,
  type Ease,
  failed,
  type Goals,
  misnamed,
  Node,
  type Point,
  Skeleton,
  sound,
  tween,
  warn,
} from '#engine';
import { AudioManager } from '../common/AudioManager.ts';
import { PanelDef } from '../PanelDef.ts';
import { NodeManager } from '../panels/NodeManager.ts';
import { UIManager } from '../panels/UIManager.ts';
import { overlap } from '../touch/boxes.ts';
import { bustBox } from './dialogueBox.ts';
import type { eRole } from './eRole.ts';
import type { HintHand } from './HintHand.ts';
import { bodyBox } from './heads.ts';
import { PlotManager } from './PlotManager.ts';
import type { eImportantEventId } from './PlotTask.ts';
import type { PrologueChatAdapt } from './PrologueChatAdapt.ts';

/** Whatever a scene plays on: a panel, or a level of the chapter mode. */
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
/** A node, or a component on it: figures can be named as they are kept. */
export type Actor = Node | Component;
/** Who speaks in which role. One role may have several figures, of which one is shown. */
type Cast = readonly (readonly [speaker: eRole, Actor])[];

/** How long a line can be read when it cannot be heard. */
const SILENT_LINE = 3;
/** How far the clip "walk" carries a figure in a second. */
const WALK_SPEED = 225;
/** Seconds: the click of the tap that brings a line is heard with it. */
const CLICK_LENGTH = 0.1;
/** At this distance a listener turns his whole face to the speaker. */
const FULL_TURN_AT = 160;
/** Share of a figure that its portrait may cover before the figure is hidden. */
const TOLERATED_OVERLAP = 0.1;
/** Seconds for which a new line can't be ended by a touch. */
export const SHORTEST_READING = 0.8;
/** Seconds in which a figure fades behind its portrait, and that it waits before it comes back. */
const FADE = 0.15;
const RETURN_DELAY = 0.1;

const nodeOf = (actor: Actor): Node => (actor instanceof Node ? actor : actor.node);
const figureOf = (actor: Actor): Skeleton | null => nodeOf(actor).get(Skeleton);

/**
 * What scenes are written with. Each call waits until it is done, so that a script reads from top to bottom. When the
 * panel closes, its scripts stop at the `await` that they have reached.
 */
export class Stage {
  #panel: ScenePanel;
  #hand: HintHand | null;
  #cast: Cast;
  /** The figure that is hidden while its portrait speaks. */
  #hiddenFigure: Node | null = null;
  /** Goes up with each `cut`: scripts that began before stop. */
  #generation = 0;
  #awaitedTaps = new Map<string, () => void>();
  /** A new line in a bubble stops all other sounds. */
  linesCutOff = true;
  #spokenAt = 0;
  #endCurrentLine: (() => void) | null = null;

  /** `cast`: who of those that speak in the dialogue box stands on the stage. */
  constructor(panel: ScenePanel, hand: HintHand | null = null, cast: Cast = []) {
    this.#panel = panel;
    this.#hand = hand;
    this.#cast = cast;
  }

  /** Starts a script; several can run side by side. */
  run(script: () => Promise<unknown>): void {
    // one that goes on in the frame in which its panel closes may miss what was there
    script().catch((error) => (this.#panel.isValid ? failed : warn)(`scene "${this.#panel.node.name}"`, error));
  }
  /** Ends all scripts that run: for buttons that skip, never called by a script itself. */
  cut(): void {
    this.#generation++;
    this.#awaitedTaps.clear();
    this.#panel.stopzui?.();
    this.#showDouble();
    this.#lookAtSpeaker(null);
    this.#hand?.hide();
  }
  #until(begin: (done: () => void) => void): Promise<void> {
    const take = this.#generation;
    return new Promise((resolve) => begin(() => take === this.#generation && this.#panel.isValid && resolve()));
  }

  wait(seconds: number): Promise<void> {
    return this.#until((done) => this.#panel.scheduleOnce(() => done(), seconds));
  }

  /** Until the loading picture is gone and the player can see the stage. */
  untilVisible(): Promise<void> {
    return this.#until((done) => NodeManager.Instance.whenSeen(this.#panel, done));
  }

  /** Until the banner of the task has left the stage. */
  async untilBannerGone(): Promise<void> {
    while (UIManager.Instance.getUIByName(PanelDef.T_TaskTip)?.taskShowing) await this.wait(0.05);
  }

  // ------------------------------------------------------------ speaking

  /**
   * A line in a speech bubble, as long as its voice clip; with sound off it can be read for three seconds. Without a
   * text the bubble shows the one it was built with.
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
    this.hush(bubble);
  }
  /** Waits until `over`, or until the player has read the words and touches the screen: that stops the voice, too. */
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
  /** For touches that meet nothing: they end the current line, or the hand shows once more where to tap. */
  goOn(): void {
    if (app.time - this.#spokenAt > SHORTEST_READING) this.#endCurrentLine?.();
    UIManager.Instance.getUIByName(PanelDef.P_PlotInteract)?.touchedBeside();
    this.#hand?.beckon();
  }
  /** Everybody else looks at the speaker, who is at `x` in the world; null: nobody speaks. */
  #lookAtSpeaker(x: number | null, speaker: Skeleton | null = null): void {
    for (const one of this.#panel.node.getAllBelow(Skeleton)) {
      const { a: facing } = one.node.worldMatrix();
      const way = x === null || one === speaker ? 0 : ((x - one.node.toWorld().x) / FULL_TURN_AT) * Math.sign(facing);
      one.lookAside(clamp(way, -1, 1));
    }
  }
  /** Closes the mouths and the bubbles. */
  hush(...bubbles: PrologueChatAdapt[]): void {
    this.#panel.stopzui?.();
    for (const bubble of bubbles) bubble.hideChat();
  }
  /** A voice clip of the scene's bundle. */
  voice(clip: string): Promise<void> {
    const heard = this.#panel.playSound(clip);
    if (!heard) return this.wait(SILENT_LINE);
    // a clip that is stopped never tells its end
    const longest = Math.max(sound.length(`${this.#panel.BundleName}/audio/${clip}`), 2) + 0.5;
    return this.#until((done) => {
      void heard.then(done);
      this.#panel.scheduleOnce(() => done(), longest);
    });
  }
  /** A line in the dialogue box; the player taps to go on. */
  async talk(text: string, speaker: number, clip = ''): Promise<void> {
    const folder = clip && `bundle/${this.#panel.BundleName}/audio/`;
    const actor = this.#cast.find(([role, who]) => role === speaker && nodeOf(who).activeInHierarchy)?.[1];
    const figure = actor ? nodeOf(actor) : null;
    // the portrait would lie over the figure of the same person
    const isDouble = !!figure && overlap(bodyBox(figure), bustBox(speaker), TOLERATED_OVERLAP);
    this.#hideDouble(isDouble ? figure : null);
    if (figure?.get(Skeleton)) this.#panel.showzui?.(figure.get(Skeleton)!);
    const { x, width } = bustBox(speaker);
    this.#lookAtSpeaker(figure && !isDouble ? figure.toWorld().x : x + width / 2, figure?.get(Skeleton));
    await this.#until((done) => this.#panel.syncTalk?.(text, speaker, done, clip, folder));
    this.#lookAtSpeaker(null);
    this.#panel.stopzui?.();
    // not at once: the next line may be his, too
    if (isDouble) this.#panel.scheduleOnce(this.#showDouble, RETURN_DELAY);
  }
  #hideDouble(figure: Node | null): void {
    this.#panel.unschedule(this.#showDouble);
    if (figure !== this.#hiddenFigure) this.#showDouble();
    this.#hiddenFigure = figure;
    if (figure) tween(figure).to(FADE, { opacity: 0 }).start();
  }
  #showDouble = (): void => {
    if (this.#hiddenFigure?.isValid) tween(this.#hiddenFigure).to(FADE, { opacity: 255 }).start();
    this.#hiddenFigure = null;
  };

  // ------------------------------------------------------------ acting

  /** Once, to its end; `on` hears the animation's events. Figures and nodes with clips alike; they are shown for it. */
  play(actor: Actor, animation: string, on: Record<string, () => void> = {}): Promise<void> {
    const node = nodeOf(actor);
    node.active = true;
    const figure = node.get(Skeleton);
    const clips = node.get(ClipPlayer);
    if (!figure?.isLate && !figure?.has(animation) && !clips?.has(animation)) {
      if (node.isValid) misnamed(`"${node.name}" has no animation "${animation}"`);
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
  /** Again and again, until something else is played. */
  loop(actor: Actor, animation: string): void {
    const node = nodeOf(actor);
    node.active = true;
    const figure = node.get(Skeleton);
    if (figure) figure.play(animation, true);
    else node.get(ClipPlayer)?.play(animation, { loop: true });
  }
  move(actor: Actor, goals: Goals<Node>, seconds: number, ease: Ease = 'linear'): Promise<void> {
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
   * Waits for one of these taps and tells which. The panel's `click` hands them on with `tapped`; any other tap changes
   * nothing.
   */
  async tap<Name extends string>(...names: Name[]): Promise<Name> {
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
  /** The same for a thing on the stage: shows its tap target and points at it until it is tapped. */
  async tapOn(name: string, target: Node, hint?: number): Promise<void> {
    target.active = true;
    this.point(target, hint);
    await this.tap(name);
    target.active = false;
    this.#hand?.hide();
  }
  /** False when nobody waited for it. */
  tapped(name: string): boolean {
    const go = this.#awaitedTaps.get(name);
    go?.();
    return !!go;
  }
  /** The hand, with one of its hints. */
  point(at: Node | Point, hint?: number): void {
    this.#hand?.pointAt(at, hint);
  }

  // ------------------------------------------------------------ the end

  /** Back to the lobby and its music. The story first hears what the player has achieved, but not in a replay. */
  end(achieved?: eImportantEventId): void {
    if (achieved !== undefined && this.#panel.openType !== true) PlotManager.Instance.completeActivity(achieved);
    this.#panel.backToLobby?.();
  }
}
