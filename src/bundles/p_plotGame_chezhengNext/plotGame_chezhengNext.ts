import { type Node, type Skeleton, stopTweens, tween } from '#engine';
import { askForVideo, videoComesFirst } from '#game/actions/videos';
import { randomInt } from '#game/common/chance';
import { sparkle } from '#game/kit/sparkle';
import { pulse } from '#game/motion/pulse';
import { shake } from '#game/motion/shake';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import { BaseUIPlotView } from '#game/plot/BaseUIPlotView';
import { eRole } from '#game/plot/eRole';
import { HintHand } from '#game/plot/HintHand';
import { PlotManager } from '#game/plot/PlotManager';
import { Stage } from '#game/plot/Stage';
import { clickSound } from '#game/sound/clickSound';
import { eImportantEventId } from '#game/tables/PlotTask';
import { ePadKey, KEYS } from './keys.ts';
import { LINES } from './lines.ts';

/** Seconds without a right key after which the hand shows the next one. */
const HINT_AFTER = 3;
const NORMAL = 4;
const BIG = 6;
/** Seconds for which the pad is dimmed and ignores taps after each key. */
const KEY_PAUSE = 0.5;
const DIMMED = 130;
/** Where the hero stands at the end of the special move. */
const END_OF_MOVE = { x: 0, y: -9 };

/** The hero washes the roadster with a special move, whose keys the player enters on a pad. */
export class plotGame_chezhengNext extends BaseUIPlotView {
  /** The owner in her car again. */
  girlHead!: Node;
  carNode!: Node;
  /** Offers two special moves. */
  uiNode!: Node;
  joyStickNode!: Node;
  /** The row of keys to press. */
  layout!: Node;
  girlSp!: Skeleton;
  boySp!: Skeleton;
  /** The normal and the big special move. */
  bg1Sp!: Skeleton;
  bg2Sp!: Skeleton;
  effectSp!: Skeleton;
  /** By `ePadKey`; each with a "light". */
  selectList: Node[] = [];
  cheNi!: Node;
  /** Sparkles where the mud was. */
  shine!: Node;
  goose!: Skeleton;
  /** The names of the two moves on the banner. */
  titles: Node[] = [];
  /** Darkens the scene while the keys are entered. */
  dusk!: Node;
  keys: Node[] = [];
  hand!: Node;

  trueList: ePadKey[] = [];
  selectIndex = 0;
  readyBig = false;

  override onLoad(): void {
    super.onLoad();
    this.stage = new Stage(this, this.hand.get(HintHand), [
      [eRole.me, this.boySp],
      [eRole.mqx, this.girlSp],
    ]);
    for (const who of [this.girlSp, this.boySp]) who.setSlot('zui', 0);
    const { uiNode } = this;
    const { y } = uiNode;
    uiNode.y = y - 500;
    tween(uiNode).to(0.35, { y }, 'backOut').start();
  }

  // ------------------------------------------------------------ choosing the move

  #choose(count: number): void {
    this.stage.hide(this.uiNode);
    this.stage.show(this.joyStickNode);
    this.#setUp(count);
  }
  #askForBig(): void {
    askForVideo('joyStick_video', () => {
      if (!this.isValid || !this.uiNode.active) return false;
      this.readyBig = true;
      this.#choose(BIG);
    });
  }
  #setUp(count: number): void {
    const s = this.stage;
    this.trueList = [];
    this.selectIndex = 0;
    s.hide(this.girlSp, this.boySp);
    s.loop(this.bg1Sp, 'idle');
    s.sound('大招预备', true);
    this.dusk.opacity = 0;
    s.show(this.dusk);
    void s.move(this.dusk, { opacity: 150 }, 0.4);
    while (this.trueList.length < count) {
      const key = randomInt(ePadKey.up, ePadKey.b);
      if (!this.trueList.includes(key)) this.trueList.push(key);
    }
    for (const key of this.trueList) {
      const icon = this.selectList[key];
      this.layout.addChild(icon);
      icon.setPosition(0, 0);
      icon.active = true;
    }
    this.#hint();
  }
  #hint = (): void => this.stage.point(this.keys[this.trueList[this.selectIndex]]);

  // ------------------------------------------------------------ the keys

  #press(key: ePadKey): void {
    if (this.selectIndex >= this.trueList.length) return;
    this.#dimKeys();
    const wanted = this.selectList[this.trueList[this.selectIndex]];
    stopTweens(wanted);
    wanted.set({ scale: 1, angle: 0 });
    if (key !== this.trueList[this.selectIndex]) return this.#refuse(wanted);
    this.hand.active = false;
    wanted.child('light').active = true;
    pulse(wanted, 1.3);
    sparkle(wanted);
    this.selectIndex++;
    this.endTimer(this.#hint);
    if (this.selectIndex === this.trueList.length) this.stage.run(() => this.#wash());
    else this.after(HINT_AFTER, this.#hint);
  }
  #refuse(wanted: Node): void {
    this.stage.sound('错误');
    shake(wanted);
  }
  #dimKeys(): void {
    for (const key of this.keys) {
      const face = key.child('face');
      stopTweens(face);
      face.opacity = DIMMED;
      tween(face).to(KEY_PAUSE, { opacity: 255 }, 'quadIn').start();
    }
  }

  // ------------------------------------------------------------ the move

  async #wash(): Promise<void> {
    const s = this.stage;
    await s.wait(1);
    s.stopSound('大招预备');
    s.hide(this.joyStickNode);
    s.sound('横幅');
    for (const [i, title] of this.titles.entries()) title.active = !!i === this.readyBig;
    await s.play(this.effectSp, this.readyBig ? 'go2' : 'go1');
    s.hide(this.effectSp);
    const move = this.readyBig ? this.bg2Sp : this.bg1Sp;
    if (this.readyBig) s.hide(this.bg1Sp);
    s.sound(this.readyBig ? '神水天征' : '双龙取水');
    await s.play(move, this.readyBig ? 'big2' : 'big1', { attack: () => this.#clean() });
    s.hide(move);
    await this.#thank();
  }
  #clean(): void {
    this.stage.hide(this.cheNi);
    void this.stage.move(this.dusk, { opacity: 0 }, 0.5);
    this.stage.loop(this.goose, 'honk');
    this.stage.show(this.shine);
  }

  // ------------------------------------------------------------ a happy customer

  async #thank(): Promise<void> {
    const s = this.stage;
    const { girlSp, boySp } = this;
    const { position: place } = boySp.node;
    boySp.node.position = END_OF_MOVE;
    s.show(girlSp, boySp);
    void s.move(boySp, place, 0.35, 'quadOut');
    s.loop(this.goose, 'idle');
    await s.talk(LINES[4][1], eRole.mqx, '4');
    await s.talk(LINES[7][1], eRole.me, '7');
    await s.talk(LINES[8][1], eRole.mqx, '8');
    s.loop(boySp, 'idle2');
    tween(this.goose.node).to(0.4, { x: 226 }, 'quadOut').start();
    await s.move(girlSp, { x: 0, y: 0, scale: 0 }, 0.5, 'backIn');
    s.hide(girlSp);
    s.show(this.girlHead);
    await s.wait(0.5);
    s.sound('跑车开走');
    await s.move(this.carNode, { x: 2000 }, 0.5, 'quadIn');
    this.#end();
  }
  #end(): void {
    if (this.openType) return this.stage.end();
    PlotManager.Instance.completeActivity(eImportantEventId.chezhengOver);
    void UIManager.Instance.showUI(PanelDef.V_plotGame_YueDing, false, () => this.close());
  }

  // ------------------------------------------------------------ buttons

  @clickSound()
  override click(_event: unknown, name: 'nomal' | 'good' | (typeof KEYS)[number]): void {
    if (videoComesFirst()) return;
    if (name === 'nomal') this.#choose(NORMAL);
    else if (name === 'good') this.#askForBig();
    else this.#press(KEYS.indexOf(name));
  }
}
