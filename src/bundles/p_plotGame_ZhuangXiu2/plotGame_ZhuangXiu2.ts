import { type Node, type Skeleton, type TouchEvent, tween } from '#engine';
import { askForHints } from '#game/actions/hints';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { sparkle } from '#game/kit/sparkle';
import { appear } from '#game/motion/appear';
import { PanelDef } from '#game/PanelDef';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import { BaseUIPlotView } from '#game/plot/BaseUIPlotView';
import { eRole } from '#game/plot/eRole';
import { HOME } from '#game/plot/homeRoom';
import { eBubbleType, type PrologueChatAdapt } from '#game/plot/PrologueChatAdapt';
import { Stage } from '#game/plot/Stage';
import { clickSound } from '#game/sound/clickSound';
import { eOtherPlot } from '#game/tables/PlotTask';
import { drag } from '#game/touch/drag';
import { SceneUtil } from '#game/touch/SceneUtil';
import { MOUSE_HOLE, shu1Target, shu2Target, spotName, THANKS } from './places.ts';

const QUICKLY = { from: 0.6, seconds: 0.25 };
const FIRST_COINS = 6;
const ALL_COINS = 8;
/** How far the hat must be dragged before it flies away. */
const TOSS = 100;
/** Spots whose repair fills the room. */
const LARGE = [spotName('wall'), spotName('ground')];

/** A pair of mice repair the wrecked home; the player brings the coins to where they are needed. */
export class plotGame_ZhuangXiu2 extends BaseUIPlotView {
  /** "1a" and "1b" to "8a" and "8b": before and after. */
  itemList!: Node;
  clickParent!: Node;
  moneyParent!: Node;
  zhuangxiu!: Skeleton;
  yun!: Skeleton;
  yunNode!: Node;
  shu1!: Skeleton;
  shu2!: Skeleton;
  tipNode!: Node;
  tipVideo!: Node;
  cheese!: Node;
  maozi!: Node;
  flyMoney!: Node;
  qipao!: PrologueChatAdapt;
  yan!: Skeleton;
  girl!: Skeleton;
  girl1!: Skeleton;
  tip!: Node;
  tishiBtn!: Node;
  /** Shown while the player may leave. */
  backBtn!: Node;

  /** Nothing can be moved now. */
  isOpen = true;
  /** Repaired spots. */
  getziIndex = 0;
  isVideo = false;
  /** Where the touch began. */
  initPos = { x: 0, y: 0 };

  override onLoad(): void {
    super.onLoad();
    this.stage = new Stage(this, null, [
      [eRole.lry, this.girl1],
      [eRole.xs, this.girl],
      [eRole.xsAtWork, this.girl],
    ]);
    this.stage.music('房间修好后bgm', HOME);
    for (const coin of this.moneyParent.children) this.#bind(coin, () => this.#pay(coin));
    for (const spot of this.clickParent.children)
      spot.on('touch-start', () => this.#mustWait() || this.#explain(), this);
    this.#bind(this.cheese, () => this.#feed());
    this.#bind(this.maozi, (event) => this.#toss(event));
    this.after(5, () => this.stage.loop(this.tishiBtn, 'call'));
  }
  override start(): void {
    this.tip.active = true;
    this.stage.run(() => this.#firstMouse());
  }
  #bind(piece: Node, dropped: (event: TouchEvent) => void): void {
    piece.on('touch-start', ({ location }: TouchEvent) => (this.initPos = location), this);
    const ended = (event: TouchEvent) => {
      if (event.interrupted || this.#mustWait()) return; // a phone call drops nothing
      this.drop(() => dropped(event));
    };
    for (const end of ['touch-end', 'touch-cancel']) piece.on(end, ended, this);
  }
  /** A coin that is dropped during a repair goes back; a tip says why, or its place would seem wrong. */
  #mustWait(): boolean {
    if (this.zhuangxiu.node.active) UIHelp.showTip('正在装修，马上就好');
    return this.isOpen;
  }
  @clickSound()
  drop(act: () => void): void {
    act();
  }

  // ------------------------------------------------------------ the mice

  async #firstMouse(): Promise<void> {
    const { stage: s, shu1 } = this;
    await s.wait(1);
    await this.#comeOut(shu1, 1);
    this.#thank();
    appear(this.cheese, QUICKLY);
    await this.#throwCoins(shu1, 0, FIRST_COINS);
    this.isOpen = false;
    appear(this.backBtn, QUICKLY);
  }
  /** He also says where the cheese belongs. */
  #thank(): void {
    this.stage.sound(THANKS);
    this.qipao.setChatText(THANKS, eBubbleType.One, { who: () => this.shu1.node, scene: this.node });
    this.endTimer(this.#endThanks);
    this.after(5, this.#endThanks);
  }
  #endThanks = (): void => this.qipao.hideChat();
  /** For touches that bring nothing to its place. */
  #explain(): void {
    const isInSight = ({ active, name }: Node) => active && !(this.maozi.active && name === spotName('ground'));
    const hasSpots = this.clickParent.children.some(isInSight);
    if (this.#hasCoins) UIHelp.showTip(hasSpots ? '把硬币拖到圆圈上' : '帽子挡住了最后一处，甩开它');
    else if (this.cheese.active) this.#thank();
  }
  get #hasCoins(): boolean {
    return this.moneyParent.children.some(({ active }) => active);
  }
  /** Out of the hole in the wall. */
  async #comeOut(mouse: Skeleton, scale: number): Promise<void> {
    mouse.node.set({ position: MOUSE_HOLE, scale: 0.4 });
    this.stage.loop(mouse, 'walk');
    await this.stage.move(mouse, { ...shu2Target, scale }, 1);
    this.stage.loop(mouse, 'idle');
  }
  async #throwCoins(mouse: Skeleton, from: number, to: number): Promise<void> {
    const { stage: s, flyMoney } = this;
    for (const coin of this.moneyParent.children.slice(from, to)) {
      s.sound('扔钱');
      mouse.play('throw', false);
      mouse.queue('idle', true);
      flyMoney.position = { x: mouse.node.x, y: mouse.node.y + 130 * mouse.node.scaleY };
      s.show(flyMoney);
      await s.move(flyMoney, coin.placeUnder(flyMoney.parent!), 0.5, 'quadIn');
      s.hide(flyMoney);
      appear(coin, QUICKLY);
    }
  }

  // ------------------------------------------------------------ what the player brings

  #feed(): void {
    if (!SceneUtil.checkWorldBox(this.cheese, this.clickParent.child(spotName('laoshudong')))) return this.#thank();
    this.stage.hide(this.cheese);
    this.stage.run(() => this.#secondMouse());
  }
  async #secondMouse(): Promise<void> {
    const { stage: s, shu1, shu2 } = this;
    s.sound('打嗝');
    void s.move(shu1, shu1Target, 0.5);
    await this.#comeOut(shu2, 1.5);
    await this.#throwCoins(shu2, FIRST_COINS, ALL_COINS);
  }
  #toss({ location }: TouchEvent): void {
    const { maozi: hat } = this;
    const [dx, dy] = [location.x - this.initPos.x, location.y - this.initPos.y];
    if (Math.hypot(dx, dy) <= TOSS) {
      tween(hat).to(0.08, { angle: 14 }).to(0.12, { angle: -10 }).to(0.1, { angle: 0 }).start();
      return;
    }
    hat.get(drag).isback = false;
    this.stage.sound('飞走');
    this.stage.run(async () => {
      await this.stage.move(hat, { x: hat.x + dx * 4, y: hat.y + dy * 4, angle: dx < 0 ? 400 : -400 }, 0.4);
      this.stage.hide(hat);
    });
  }
  #pay(coin: Node): void {
    const spot = this.clickParent.children.find((one) => one.active && SceneUtil.checkWorldBox(coin, one));
    if (spot) this.stage.run(() => this.#repair(coin, spot));
    else this.#explain();
  }
  async #repair(coin: Node, spot: Node): Promise<void> {
    const { stage: s, zhuangxiu } = this;
    const works = zhuangxiu.node.parent!;
    s.sound('常用大锤音效');
    this.isOpen = true;
    s.hide(coin, spot);
    works.position = spot.position;
    works.scale = LARGE.includes(spot.name) ? 1.6 : 1.1;
    await s.play(zhuangxiu, 'go');
    s.hide(zhuangxiu, this.itemList.child(`${spot.name}a`));
    s.show(this.itemList.child(`${spot.name}b`));
    sparkle(works);
    for (const mouse of [this.shu1, this.shu2]) {
      if (mouse.current !== 'idle') continue; // busy
      mouse.play('cheer', false);
      mouse.queue('idle');
    }
    this.getziIndex++;
    if (this.getziIndex < this.clickParent.children.length) {
      this.isOpen = false;
      if (!this.#hasCoins) this.#explain();
    }
    // the player can't leave any more and lose the progress
    else s.run(() => this.#farewell());
  }

  // ------------------------------------------------------------ the end

  async #farewell(): Promise<void> {
    const { stage: s, yan, yun, yunNode } = this;
    s.hide(this.backBtn, this.tishiBtn, this.tip, this.maozi, this.cheese);
    this.qipao.hideChat();
    s.sound('烟雾');
    await s.play(yan, 'go', {
      attack: () => {
        s.show(yun);
        s.hide(this.shu1, this.shu2);
      },
    });
    s.hide(yan);
    s.sound('悟空离场');
    await s.move(yunNode, { scale: 1 }, 0.5, 'backOut');
    await s.play(yun, 'go');
    s.hide(yun);
    PlotDataMgr.Instance.setOtherStoryFinishedState(eOtherPlot.other_2, true);
    await this.#housemates();
  }
  async #housemates(): Promise<void> {
    const { stage: s, girl, girl1 } = this;
    for (const one of [girl, girl1]) s.loop(one, 'walk');
    girl.node.scaleX *= -1;
    await Promise.all([s.move(girl, { x: 152 }, 1), s.move(girl1, { x: -133 }, 1)]);
    girl.node.scaleX *= -1;
    s.loop(girl, 'stand');
    s.loop(girl1, 'surprise');
    await s.talk('门修好了，灯也亮了？昨天还像被龙卷风洗过！', eRole.lry);
    s.loop(girl1, 'idle');
    await s.talk('那个……我能进来吗？以前都是我不好，我来道歉。', eRole.xs);
    await s.talk('连老鼠都记得回来报恩，人还能比老鼠小气？', eRole.me);
    s.loop(girl, 'idle_wm2');
    await s.talk('别哭别哭！地板刚修好，泡坏了要重铺的！', eRole.me);
    await s.talk('洗车行正好缺人手。接着，你的工作服！', eRole.lry);
    await new Promise<void>((thrown) => {
      s.run(async () => {
        await s.play(girl1, 'attack', { attack: thrown });
        s.loop(girl1, 'idle');
      });
    });
    s.run(async () => {
      await s.play(girl, 'change');
      s.loop(girl, 'idle');
    });
    await s.talk('谢谢老板！从今天起，我洗的车比脸还干净！', eRole.xsAtWork);
    EventCenter.postEvent(EventController.GAME_LEAVE_FOR_LOBBY_STATE);
    void UIManager.Instance.showUI(PanelDef.V_MainSceneHome, false, () => this.close());
  }

  // ------------------------------------------------------------ buttons

  override click(_event: unknown, name: 'tip' | 'closeTip' | 'levelHome'): void {
    if (name === 'tip') askForHints(this, 'video_zhuangxiu2_tip');
    else if (name === 'closeTip') this.stage.hide(this.tipNode);
    else if (name === 'levelHome' && !this.#mustWait()) this.stage.end();
  }
}
