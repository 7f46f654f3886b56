import { type Label, type Node, type Point, Sprite, stopTweens, type TouchEvent, tween } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { askForHints } from '#game/actions/hints';
import { BundleDef } from '#game/BundleDef';
import { oneOf } from '#game/common/chance';
import { sparkle } from '#game/kit/sparkle';
import { PanelDef } from '#game/PanelDef';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import { BaseUIPlotView } from '#game/plot/BaseUIPlotView';
import { eRole } from '#game/plot/eRole';
import { CLUE } from '#game/plot/PrologueItem';
import { Stage } from '#game/plot/Stage';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { eImportantEventId } from '#game/tables/PlotTask';
import { SceneUtil } from '#game/touch/SceneUtil';
import { CAMERA, CLOSING, LYING, OPENING, PAGES } from './clues.ts';

/** How far the air conditioner must be lifted. */
const LIFT = 30;
/** After so many seconds without a find, clues begin to glint. */
const HINT_AFTER = 30;

/** The hero's home is in ruins and his girl is gone: five clues tell what happened. */
export class plotGame_DestroyHome extends BaseUIPlotView {
  declare stage: Stage<'closeUi'>;
  /** By clue: picture, caption, and what the hero says. */
  answerSp: string[] = [];
  answerName: string[] = [];
  answerStr: string[] = [];
  itemListNode!: Node;
  answers!: Node;
  kongtiaoNode!: Node;
  kongtiaozhengNode!: Node;
  yun!: Node;
  moveNode!: Node;
  /** The comic: "m1" to "m7" and where they come to rest. */
  uiNode!: Node;
  manhua: Node[] = [];
  donghuaPos: Point[] = [];
  closeUiBtn!: Node;
  tipNode!: Node;
  tipVideo!: Node;
  tip!: Node;
  tishiBtn!: Node;
  /** Around a tap that found nothing. */
  ripple!: Node;
  glint!: Node;

  /** Number of clues found. */
  getziIndex = 0;
  isVideo = false;
  initPos: Point = { x: 0, y: 0 };
  itemList: Node[] = [];
  answerList: Node[] = [];
  answerSpList: Sprite[] = [];
  answerLabelList: Label[] = [];
  /** No clue can be found now: the hero speaks, or the last clue is on its way to its slot. */
  #busy = true;
  #lobbyMusic = '';

  override onLoad(): void {
    super.onLoad();
    this.stage = new Stage(this);
    this.itemList = [...this.itemListNode.children];
    this.#lobbyMusic = AudioManager.Instance.bgmName;
    this.stage.music('危机bgm');
  }
  override start(): void {
    for (const item of this.itemList) {
      this.#listen(item);
      item.active = false;
    }
    this.#listen(this.kongtiaoNode);
    this.tishiBtn.active = false;
    this.tip.active = true;
    this.stage.run(async () => {
      await this.stage.untilVisible();
      await this.#speak(...OPENING);
      this.#busy = false;
      this.stage.show(...this.itemList);
      this.#startHints();
    });
  }
  #listen(node: Node): void {
    node.on('touch-start', ({ location }: TouchEvent) => (this.initPos = location), this);
    const ended = (event: TouchEvent) => {
      if (!event.interrupted) this.touchEnd(event); // a phone call finds no clue
    };
    for (const end of ['touch-end', 'touch-cancel']) node.on(end, ended, this);
  }
  /** Hides the hint button, which would stick out below the dialogue box. */
  async #speak(...lines: string[]): Promise<void> {
    this.tishiBtn.active = false;
    for (const line of lines) await this.stage.talk(line, eRole.me);
    this.tishiBtn.active = true;
  }
  override syncTalk(text: string, speaker: number, done?: () => void): void {
    DataCtrl.syncTalk(text, speaker, done);
  }

  // ------------------------------------------------------------ looking for clues

  @clickSound()
  touchEnd({ currentTarget: touched, location }: TouchEvent): void {
    // the camera peeps out from under the air conditioner
    const isBuried = touched === this.itemList[CAMERA - 1] && this.kongtiaoNode.active;
    if (touched === this.kongtiaoNode || isBuried) this.#lift(location.y - this.initPos.y);
    else if (this.#busy) this.stage.goOn();
    else if (touched) this.#find(touched);
  }
  #lift(distance: number): void {
    const { kongtiaoNode: lying, kongtiaozhengNode: upright, yun } = this;
    stopTweens(lying);
    if (Math.abs(distance) <= LIFT) {
      tween(lying)
        .to(0.08, { y: LYING.y + 14 }, 'sineOut')
        .to(0.16, { y: LYING.y }, 'bounceOut')
        .start();
      // everything else here is tapped: who only taps would never find the last clue
      if (!this.#busy) UIHelp.showTip('下面压着东西，往上划！');
      return;
    }
    this.stage.hide(lying);
    this.stage.show(upright, yun);
    const place = upright.position;
    upright.position = lying.position;
    tween(upright).to(0.3, place, 'backOut').start();
    this.stage.sound('扶正');
  }
  #find(touched: Node): void {
    const found = this.itemList.findIndex((item) => SceneUtil.checkWorldBox(item, touched));
    if (found < 0) return;
    this.#busy = true;
    this.#stopHints();
    touched.active = false;
    this.itemList[found].offTarget(this);
    this.stage.hide(this.tip);
    this.stage.sound('找到线索');
    this.stage.run(() => this.#collect(found, touched));
  }
  async #collect(clue: number, from: Node): Promise<void> {
    const { stage: s, moveNode } = this;
    const place = this.answerSpList[this.getziIndex];
    moveNode.get(Sprite).picture = this.answerSp[clue];
    moveNode.position = from.placeUnder(moveNode.parent!);
    moveNode.scale = 1.5;
    s.show(moveNode);
    await s.move(moveNode, { ...place.node.placeUnder(moveNode.parent!), scale: CLUE.picture }, 0.5, 'quadIn');
    s.hide(moveNode);
    place.picture = this.answerSp[clue];
    place.node.parent!.child('wenhao').active = false;
    this.answerLabelList[this.getziIndex].text = this.answerName[clue];
    sparkle(place.node);
    this.getziIndex++;
    await this.#speak(this.answerStr[clue]);
    if (clue + 1 === CAMERA) await this.showManHua();
    this.gameOver();
  }

  /** A tap beside all clues. */
  miss({ location }: TouchEvent): void {
    if (UIManager.Instance.showingUIByName(PanelDef.P_PlotInteract)) return this.stage.goOn();
    const { ripple } = this;
    stopTweens(ripple);
    ripple.position = ripple.parent!.toLocal(location);
    ripple.set({ active: true, scale: 0.3, opacity: 220 });
    tween(ripple)
      .to(0.35, { scale: 1, opacity: 0 }, 'quadOut')
      .call(() => (ripple.active = false))
      .start();
    this.stage.sound('没有');
  }
  #startHints(): void {
    this.#stopHints();
    this.every(4, this.#glintAtClue, { delay: HINT_AFTER });
  }
  #stopHints(): void {
    this.endTimer(this.#glintAtClue);
  }
  #glintAtClue = (): void => {
    const hidden = [...this.itemList, this.kongtiaoNode].filter((item) => item.active);
    const { glint } = this;
    if (!hidden.length) return;
    const next = oneOf(hidden);
    glint.position = next.placeUnder(glint.parent!);
    glint.set({ active: true, scale: 0, angle: 0 });
    tween(glint).to(0.4, { scale: 1.4, angle: 60 }, 'backOut').to(0.4, { scale: 0, angle: 120 }, 'quadIn').start();
  };

  // ------------------------------------------------------------ the comic

  async showManHua(): Promise<void> {
    const { stage: s, uiNode, closeUiBtn } = this;
    s.show(uiNode);
    s.hide(closeUiBtn, ...this.manhua);
    for (const [i, page] of this.manhua.entries()) {
      const { x, y } = this.donghuaPos[i];
      page.position = { x: x < 0 ? -900 : 900, y };
      page.angle = PAGES[i].turn * 8;
      s.sound('翻页');
      s.show(page);
      await s.move(page, { x, y, angle: PAGES[i].turn }, 1, 'quintOut');
    }
    s.show(closeUiBtn);
    sparkle(closeUiBtn);
    await s.tap('closeUi');
    s.hide(uiNode);
  }

  // ------------------------------------------------------------ the end

  /** Ends the scene if all clues are found. */
  gameOver(): void {
    this.#busy = false;
    if (this.getziIndex < this.answerList.length) return this.#startHints();
    this.#busy = true;
    this.stage.run(async () => {
      await this.#speak(...CLOSING);
      if (this.openType) this.#endReplay();
      else this.stage.end(eImportantEventId.destroyHome);
    });
  }

  /** The lobby isn't told of a replay, so its music is started here. */
  #endReplay(): void {
    this.close();
    AudioManager.Instance.stopBgm();
    if (this.#lobbyMusic) void AudioManager.Instance.playBgm(this.#lobbyMusic, BundleDef.V_GameLobby);
  }

  @clickSound()
  override click(_event: unknown, name: 'tip' | 'closeTip' | 'close' | 'closeUi'): void {
    if (name === 'tip') askForHints(this, 'video_answer_findDieDie');
    else if (name === 'closeTip') this.stage.hide(this.tipNode);
    else if (name === 'close') this.stage.end();
    else this.stage.tapped(name);
  }
}
