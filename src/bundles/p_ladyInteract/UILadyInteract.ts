import {
  type Label,
  type Node,
  type Prefab,
  type ProgressBar,
  type ScrollView,
  sound,
  stopTweens,
  tween,
} from '#engine';
import { BundleDef } from '#game/BundleDef';
import { DATE_LEVEL, eIntimacy, HaremDataMgr } from '#game/data/HaremDataMgr';
import { sparkle } from '#game/kit/sparkle';
import { pulse } from '#game/motion/pulse';
import { PanelDef } from '#game/PanelDef';
import { BaseUIView } from '#game/panels/BaseUIView';
import { NodeManager } from '#game/panels/NodeManager';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import type { PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import type { Lady } from '#game/tables/rows';
import type { LadyBg } from '#game/widgets/LadyBg';
import type { Affection } from './Affection.ts';
import type { DateFigure } from './DateFigure.ts';
import { eDownPanel } from './eDownPanel.ts';
import { Interactions } from './Interactions.ts';
import { gainIntimacy, IntimacyConfig, intimacyOf } from './intimacy.ts';
import { LadyPicker } from './LadyPicker.ts';
import { NOT_YET } from './notYet.ts';
import { Presents } from './Presents.ts';
import { Wardrobe } from './Wardrobe.ts';

const PANEL_SLIDE = { hidden: -500, seconds: 0.3 };
const OFFSCREEN_X = 2000;
/** The only lady with a live show. */
const LIVE_LADY = 1;
/** Seconds that a line without a voice stays. */
const SILENT_LINE_TIME = 2;
const KISS_TIME = 3;
/** Three lines of text, which tell what has become of a present that was paid for. */
const REFUSAL_TIME = 6;
/** Seconds of joy over a present or a dress. */
const JOY_TIME = 1.8;

/** The date room, where the player visits one lady at a time. */
export class UILadyInteract extends BaseUIView {
  ladyBg!: LadyBg;
  figure!: DateFigure;
  affection!: Affection;
  chat!: PrologueChatAdapt;
  lockNode!: Node;

  ladyName!: Label;
  /** One for each level. */
  intimacyLevelNodeList: Node[] = [];
  intimacyLabel!: Label;
  intimacyBar!: ProgressBar;
  /** Offers a token for a video. */
  tokenTip!: Node;

  leftColumn!: Node;
  rightColumn!: Node;
  /** A tap beside the panels closes them. */
  selectControler!: Node;
  /** By `eDownPanel`. */
  downList: Node[] = [];
  giftList!: ScrollView;
  giftItem!: Prefab;
  skinList!: ScrollView;
  skinItem!: Prefab;
  ladyList!: ScrollView;
  ladyItem!: Prefab;
  /** Lines of facts about the lady. */
  infoCard!: Node;
  currBtnState = eDownPanel.btn;

  declare lady: Lady;
  readonly interactions = new Interactions(this);
  readonly presents = new Presents(this);
  readonly wardrobe = new Wardrobe(this);
  readonly picker = new LadyPicker(this);
  #line = '';
  /** Her live show is open, and the player hasn't seen it yet. */
  #mayGoLive = false;

  get isLock(): boolean {
    return HaremDataMgr.Instance.getSecretaryListStateById(this.lady.group) < DATE_LEVEL;
  }

  // ------------------------------------------------------------ opening

  override onLoad(): void {
    super.onLoad();
    HaremDataMgr.Instance.setLikeLockListState(1, true);
    void AudioManager.Instance.playBgm('房间修好后bgm', BundleDef.V_MainSceneHome);
    this.presents.fill();
    this.picker.fill();
    this.interactions.draw();
  }
  override start(): void {
    if (!this.lady) this.setData(ConfigMgr.Instance.getLadyInfoById(1)!);
  }

  setData(lady: Lady): void {
    this.lady = lady;
    const { isLock } = this;
    void this.ladyBg.setBgData(`Interact_${lady.group}`);
    this.ladyName.text = lady.name;
    this.affection.clear();
    this.drawIntimacy(false);
    void this.figure.show(lady, isLock);
    this.lockNode.active = isLock;
    this.showTilk();
    if (!isLock) this.#greet();
    this.presents.mark();
    for (const name of ['weChatBtn', 'strokeBtn', 'kissBtn', 'button_gift', 'button_change']) this.#dim(name, isLock);
    this.#dim('button_assignation', true);
  }
  /** Greys out a button. */
  #dim(button: string, isEmpty: boolean): void {
    this.node.childDeep(button).opacity = isEmpty ? 130 : 255;
  }
  /** Waits for the end of the loading screen, and for her figure: the lady before her would say her words. */
  #greet = () => {
    if (NodeManager.Instance.isCovered || this.figure.isAwaited) return this.after(0.1, this.#greet);
    const { taici1, taici2, taici3, taici4, group } = this.lady;
    this.showTilk([taici1, taici2, taici3, taici4][intimacyOf(group).level].split('|')[0]);
  };

  // ------------------------------------------------------------ intimacy

  drawIntimacy(moves = true): void {
    const { level, intimacy } = intimacyOf(this.lady.group);
    const { max } = IntimacyConfig[level];
    this.intimacyLabel.text = `${intimacy}/${max}`;
    stopTweens(this.intimacyBar);
    const progress = Math.min(1, intimacy / max);
    if (moves) tween(this.intimacyBar).to(0.4, { progress }, 'quadOut').start();
    else this.intimacyBar.progress = progress;
    // the new level appears when the heart bursts
    if (!this.affection.isSwelling) this.#drawLevel();
  }
  #drawLevel(): void {
    const { level } = intimacyOf(this.lady.group);
    for (const [i, node] of this.intimacyLevelNodeList.entries()) node.active = i === level;
    const mayLive = this.lady.group === LIVE_LADY && level >= eIntimacy.together;
    this.#dim('button_live', !mayLive);
  }
  #reachLevel(): void {
    const { level } = intimacyOf(this.lady.group);
    this.#drawLevel();
    this.affection.beat();
    this.affection.burst(40);
    this.figure.hop(90);
    if (level !== eIntimacy.together || this.lady.group !== LIVE_LADY) return;
    this.#mayGoLive = true;
    this.#announceLive();
  }
  /** The button is off the screen while presents are given. */
  #announceLive = () => {
    if (!this.#mayGoLive || this.currBtnState !== eDownPanel.btn || this.lady.group !== LIVE_LADY) return;
    this.#mayGoLive = false;
    const live = this.node.childDeep('button_live');
    sparkle(live);
    pulse(live, 1.25, 0.14);
  };
  /** Returns the gain. `_giftId` is 0 for interactions. */
  addIntimacy(_giftId: number, base: number, multiple: number): number {
    const gain = base * multiple;
    if (!gainIntimacy(this.lady.group, gain)) return gain;
    const { affection } = this;
    const { name } = IntimacyConfig[intimacyOf(this.lady.group).level];
    this.sound('升级');
    // a heart that beats already names this level instead: quick presents would restart it for ever
    if (affection.isSwelling) affection.levelName.text = name;
    else affection.showNewLevel(name, () => this.#reachLevel());
    return gain;
  }
  sound(name: string): void {
    AudioManager.Instance.playSound(name, `bundle/${BundleDef.P_LadyInteract}/audio/`);
  }

  // ------------------------------------------------------------ her words

  /** Shows her line. Without one the bubble closes. */
  showTilk(line = '', animation = 'idle1'): void {
    AudioManager.Instance.stopSoundByName(this.#line);
    this.endTimer(this.#hush);
    this.endTimer(this.#greet);
    this.#line = line;
    if (!line) return this.#hush();
    const folder = `${BundleDef.R_GameHead}/ladySound/${this.lady.group}/`;
    AudioManager.Instance.playSound(line, `bundle/${folder}`);
    const seconds = animation === 'idle3' ? KISS_TIME : sound.length(folder + line) || SILENT_LINE_TIME;
    this.#say(line, animation, seconds);
  }
  /** She refuses a present but gives a kiss. */
  decline(line: string): void {
    this.showTilk();
    this.affection.kiss(() => this.node.toWorld({ x: -214, y: 20 }), 0.8);
    this.#say(line, 'idle3', REFUSAL_TIME);
  }
  /** She is happy about a present. */
  rejoice(isLoved: boolean): void {
    this.beam();
    this.figure.hop(isLoved ? 110 : 44);
    if (isLoved) this.affection.burst(30);
  }
  beam(): void {
    // her words stay until they are read
    if (this.chat.node.active) return;
    this.endTimer(this.#hush);
    this.figure.act('idle2');
    this.after(JOY_TIME, this.#hush);
  }
  #say(text: string, animation: string, seconds: number): void {
    this.figure.act(animation);
    this.chat.node.y = this.figure.top + 8;
    this.chat.setChatText(text);
    this.after(seconds, this.#hush);
  }
  #hush = () => {
    this.figure.act('idle');
    this.chat.hideChat();
  };

  // ------------------------------------------------------------ the lower edge

  showDownBtnList(target: eDownPanel): void {
    const before = this.downList.find((panel) => panel.active)!;
    const next = this.downList[target];
    this.currBtnState = target;
    for (const panel of this.downList) stopTweens(panel);
    const slideIn = () => {
      for (const panel of this.downList) panel.active = panel === next;
      next.y = PANEL_SLIDE.hidden;
      tween(next).to(PANEL_SLIDE.seconds, { y: 0 }, 'quadOut').start();
    };
    tween(before).to(PANEL_SLIDE.seconds, { y: PANEL_SLIDE.hidden }, 'quadIn').call(slideIn).start();

    const isHome = target === eDownPanel.btn;
    this.#moveColumn(this.leftColumn, isHome ? 0 : -OFFSCREEN_X);
    this.#moveColumn(this.rightColumn, isHome ? 0 : OFFSCREEN_X);
    this.selectControler.active = !isHome;
    this.figure.makeRoomFor(target);
    this.showTilk();
  }
  #moveColumn(column: Node, x: number): void {
    stopTweens(column);
    tween(column)
      .to(0.5, { x }, x ? 'quadIn' : 'quadOut')
      .start();
  }

  @clickSound()
  override click({ target: { name } }: { target: Node }): void {
    const interact = () => this.#unlocked(() => this.interactions.do(name));
    const actions: Record<string, () => void> = {
      closeBtn: () => this.#leave(),
      ladyInfoBtn: () => this.picker.open(),
      weChatBtn: interact,
      strokeBtn: interact,
      kissBtn: interact,
      button_gift: () => this.#unlocked(() => this.presents.open()),
      button_change: () => this.#unlocked(() => this.wardrobe.open()),
      button_live: () => this.#unlocked(() => this.#goLive(), NOT_YET.live),
      button_assignation: () => this.#unlocked(() => this.#goOut()),
      selectControler: () => this.#back(),
      closeTip: () => (this.tokenTip.active = false),
      hudongVideoBtn: () => this.interactions.refill(),
    };
    actions[name]?.();
  }
  #unlocked(act: () => void, otherwise = NOT_YET.date): void {
    if (this.isLock) UIHelp.showTip(otherwise);
    else act();
  }
  #back(): void {
    if (this.currBtnState === eDownPanel.btn) return;
    this.showDownBtnList(eDownPanel.btn);
    this.picker.hide();
    this.after(0.5, this.#announceLive);
  }
  #goLive(): void {
    const { lady } = this;
    if (intimacyOf(lady.group).level < eIntimacy.together) UIHelp.showTip(NOT_YET.together);
    else if (lady.group !== LIVE_LADY) UIHelp.showTip(NOT_YET.dressing);
    else
      void UIManager.Instance.showUI(PanelDef.P_LadyInteract_Live, false, (live) => {
        this.showTilk();
        live.setData(lady);
      });
  }
  #goOut(): void {
    const isClose = intimacyOf(this.lady.group).level === eIntimacy.highest;
    UIHelp.showTip(isClose ? NOT_YET.dressing : NOT_YET.closest);
  }
  #leave(): void {
    this.showTilk();
    this.figure.home();
    AudioManager.Instance.stopBgm();
    this.backToLobby();
  }
}
