import { assets, gameClock, type Label, type Node, pace, type RichText, type Sprite, stopTweens, tween } from '#engine';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { balanceLines } from '#game/kit/balanceLines';
import { BaseUI } from '#game/panels/BaseUI';
import { GameEvent } from '#game/platform/GameEvent';
import { BOX } from '#game/plot/dialogueBox';
import { CHARACTERS, eRole } from '#game/plot/eRole';
import { PlotManager } from '#game/plot/PlotManager';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { LayerType } from '#game/TypeManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { typedFrames } from './typewriter.ts';

const LETTER_TIME = 0.05;
const LINE_WIDTH = 400;
const MAX_LINES = 3;
const LOCK_TIME = 1;
const PORTRAITS = 'r_gameHead/roleIcon/';
const ME = 'p_plotInteract/texture/me';
/** Lines with "……" get the uneasy portrait if there is one. */
const moodOf = (text: string) => (text.includes('……') ? 'Uneasy' : '');
const PORTRAIT_HEIGHT = 440;

/** One row of the story's lines. */
interface PlotTalk {
  id: number;
  talkId: eRole;
  content: string;
  sound: string;
}

/**
 * The dialogue box: one line at a time, typed out beside its speaker, until the player goes on. Lines of the story come
 * by their id, any other text with `setString`.
 */
export class p_PlotInteract extends BaseUI {
  static override layertype = LayerType.Popup;
  override letsFinish = true;

  /** Takes touches away from what lies below; a tap there goes on. */
  mask!: Node;
  richText!: RichText;
  mainBodyNode!: Node;
  mainBodySp!: Sprite;
  otherBodyNode!: Node;
  otherBodySp!: Sprite;
  otherBodyLabel!: Label;
  duihuakuangNode!: Node;
  goonBtn!: Node;
  /** The speaker above the box. A tap on him goes on, too. */
  face!: Node;
  /** In place of the button while the player is led to another one. */
  guideGoon!: Node;
  /** Frames of the name plates: for men, for women. */
  idBoxFrames: string[] = [];
  mainBoxFrame!: Sprite;
  otherBoxFrame!: Sprite;
  /** Appears once the text is complete. */
  arrow!: Node;

  currMsg: PlotTalk | null = null;
  callback: (() => void) | null = null;
  isClickedGoon = false;
  stringId = -1;
  /** The voice clip of the line. */
  lastSound = '';
  #type: ((dt: number) => void) | null = null;

  override onLoad(): void {
    super.onLoad();
    void assets.preload('p_plotInteract/texture/').then(() => assets.preload(PORTRAITS));
    EventCenter.regisEvent(EventController.GAME_PLOT_CONTINUE_INFORM, this.forceContinueTalk, this);
  }
  override onDisable(): void {
    this.currMsg = null;
    this.#speak();
  }
  override onDestroy(): void {
    EventCenter.removeEvent(EventController.GAME_PLOT_CONTINUE_INFORM, this.forceContinueTalk, this);
  }

  // ------------------------------------------------------------ lines

  /** A line of the story. */
  async setData(id: number): Promise<void> {
    const before = this.currMsg;
    if (before?.id === id) return;
    const line = ConfigMgr.Instance.GetPlotTalkById(id) as PlotTalk | undefined;
    if (!line?.content) return;
    // the story's lady stands in the hall while she speaks her first line
    if (id === 1) EventCenter.postEvent(EventController.GAME_LOBBY_LADY_SHOW_UPDATE, true);
    else if (before?.id === 1) EventCenter.postEvent(EventController.GAME_LOBBY_LADY_SHOW_UPDATE, false);
    // a player who is still washing quickly must not tap the line away
    if (!before) pace.pauseUntilCalm(this.node);
    if (before?.talkId !== line.talkId) this.showKuang();
    this.#speak(line.sound, 'bundle/p_plotInteract/audio/');
    this.currMsg = line;
    this.stringId = -1;
    // the mask blocks the game behind; a guided line may have hidden the button
    this.mask.active = this.goonBtn.active = true;
    this.guideGoon.active = false;
    this.syncBody(line.talkId);
    await this.#typeLine(line.content, line.talkId);
  }

  /** Any text of any speaker. `callback` runs when the player goes on. */
  async setString(
    text: string,
    speaker: eRole,
    callback: (() => void) | null = null,
    withMask = true,
    soundName = '',
    soundDir = '',
  ): Promise<void> {
    this.mask.active = withMask;
    this.goonBtn.active = withMask;
    this.guideGoon.active = !withMask;
    if (speaker !== this.stringId) {
      this.showKuang();
      this.syncBody(speaker);
    }
    this.#speak(soundDir && soundName, soundDir);
    // a line of the story that was here comes again when the player is back in its scene
    this.currMsg = null;
    this.stringId = speaker;
    this.callback = callback;
    await this.#typeLine(text, speaker);
    this.mask.active = false;
  }

  /** Plays a line's voice in place of the one before, which the player has read. */
  #speak(clip = '', folder = ''): void {
    AudioManager.Instance.stopSoundByName(this.lastSound);
    if (clip) AudioManager.Instance.playSound(clip, folder);
    this.lastSound = clip;
  }

  /** The box slides in. */
  showKuang(y = BOX.y): void {
    const box = this.duihuakuangNode;
    stopTweens(box);
    box.setPosition(-1000, y);
    tween(box).to(0.2, { x: 0 }, 'quadOut').start();
  }

  async #typeLine(text: string, speaker: eRole): Promise<void> {
    if (speaker === eRole.me) this.mainBodySp.picture = ME + moodOf(text);
    else if (CHARACTERS[speaker]) void this.#showPortrait(CHARACTERS[speaker].identity, moodOf(text));
    this.richText.node.x = speaker === eRole.me ? 146 : -130;
    const { node: portrait } = speaker === eRole.me ? this.mainBodySp : this.otherBodySp;
    this.#nod(portrait);
    this.isClickedGoon = true;
    this.arrow.opacity = 0;
    this.richText.text = text;
    balanceLines(this.richText, LINE_WIDTH, MAX_LINES);
    await this.makeRichTextTyper(text);
    stopTweens(portrait);
    tween(portrait).to(0.2, { angle: 0 }, 'sineOut').start();
    this.isClickedGoon = false;
    this.arrow.opacity = 255;
  }
  /** Resolves when the whole text shows; never when another one takes its place. */
  makeRichTextTyper(text: string): Promise<void> {
    if (this.#type) this.endTimer(this.#type);
    this.richText.text = '';
    const frames = typedFrames(text);
    return new Promise((resolve) => {
      let passed = 0;
      // a slow phone skips letters, or its lines would take longer
      this.#type = (dt) => {
        passed += dt;
        const letters = Math.min(Math.floor(passed / LETTER_TIME + 1e-6), frames.length);
        if (letters) this.richText.text = frames[letters - 1];
        if (letters < frames.length) return;
        this.endTimer(this.#type!);
        resolve();
      };
      this.every(0, this.#type);
    });
  }

  /** Shows the speaker, his name and its frame. */
  syncBody(speaker: eRole): void {
    const isMe = speaker === eRole.me;
    this.mainBodyNode.active = isMe;
    this.otherBodyNode.active = !isMe;
    this.face.x = (isMe ? this.mainBodySp : this.otherBodySp).node.x;
    if (isMe) {
      this.mainBoxFrame.picture = this.idBoxFrames[0];
      return;
    }
    const known = CHARACTERS[speaker];
    if (!known) return;
    this.otherBodyLabel.node.parent!.active = true;
    this.otherBodyLabel.text = known.name;
    this.otherBoxFrame.picture = this.idBoxFrames[known.sex === 'man' ? 0 : 1];
  }
  async #showPortrait(identity: string, mood: string): Promise<void> {
    const heads = assets.loaded(PORTRAITS) ?? (await assets.load(PORTRAITS));
    const usual = PORTRAITS + identity;
    const path = heads?.manifest.pictures[`roleIcon/${identity}${mood}`] ? usual + mood : usual;
    const portrait = heads && assets.picture(path);
    if (!portrait || !this.isValid) return;
    // shows no other face while his own loads
    if (!this.otherBodySp.picture?.startsWith(usual)) this.otherBodySp.picture = null;
    this.otherBodySp.picture = path;
    this.otherBodySp.node.scale = PORTRAIT_HEIGHT / portrait.h;
  }
  /** Until the text is complete. */
  #nod(portrait: Node): void {
    stopTweens(portrait);
    portrait.angle = 0;
    tween(portrait)
      .to(0.12, { angle: 2.5 }, 'sineOut')
      .to(0.24, { angle: -0.5 }, 'sineInOut')
      .to(0.2, { angle: 0 }, 'sineInOut')
      .forever()
      .start();
  }

  // ------------------------------------------------------------ going on

  @clickSound(100)
  override click(_event: unknown, name: 'goon' | 'jump'): void {
    if (name === 'goon') this.continueTalk();
    else if (name === 'jump') GameEvent.sendEvent('jump_talk');
  }
  /** A tap beside the box goes on, too. */
  touchedBeside(): void {
    if (this.node.active && this.goonBtn.active) this.click(null, 'goon');
  }
  continueTalk(): void {
    if (this.isClickedGoon) return;
    this.isClickedGoon = true;
    this.forceContinueTalk();
    gameClock.after(LOCK_TIME, () => (this.isClickedGoon = false));
  }
  forceContinueTalk(): void {
    if (this.currMsg) return PlotManager.Instance.completeSceneMsg();
    const { callback } = this;
    callback?.();
    this.hide();
  }
}
