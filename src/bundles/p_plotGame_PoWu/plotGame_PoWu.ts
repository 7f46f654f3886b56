import { Button, type Label, type Node, type Skeleton, type Sprite } from '#engine';
import { askForVideo } from '#game/actions/videos';
import { GameStep, GameStorage } from '#game/data/GameStorage';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { offer } from '#game/kit/offer';
import { appear } from '#game/motion/appear';
import { PanelDef } from '#game/PanelDef';
import { UIManager } from '#game/panels/UIManager';
import { GameEvent } from '#game/platform/GameEvent';
import { BaseUIPlotView } from '#game/plot/BaseUIPlotView';
import { eRole } from '#game/plot/eRole';
import { HintHand } from '#game/plot/HintHand';
import { Stage } from '#game/plot/Stage';
import { Global } from '#game/run/Global';
import { AudioManager } from '#game/sound/AudioManager';
import { clickSound } from '#game/sound/clickSound';
import { OUTCOMES } from './outcomes.ts';
import {
  CHOICES,
  type eRepairItem,
  eRepairSpot,
  REPAIRS_TO_WIN,
  type RepairItem,
  repairItemTable,
  type ThingTap,
} from './repairs.ts';

const HERE = PanelDef.P_plotGame_PoWu;
const HINT_AFTER = 3;
/** A line of the girl's and two of the hero's. */
const FIRST_TRY = [
  '这就是我们的新家？怎么屋里比外面还冷……',
  '别慌！这叫……烛光晚餐，就差蜡烛和晚餐。',
  '给我十分钟，修得它亲妈都不认识！',
];
const SECOND_TRY = ['老板说了，从你工资里扣。这回先想好！', '这灯泡真不是我弄的！', '放心，这回我听你的！'];
const LOOPING_SOUNDS = ['西北风', '拖地', '擦地'];

/** The first home: six broken things, each with a good and a bad repair. */
export class plotGame_PoWu extends BaseUIPlotView {
  // ------------------------------------------------------------ the room
  /** By `eRepairSpot`. */
  itemNodeList: Node[] = [];
  /** What some items leave over the room. */
  useItemNode: Partial<Record<eRepairItem, Node>> = {};
  girlSp!: Skeleton;
  boySp!: Skeleton;
  mouseSp!: Skeleton;
  baozhi!: Skeleton;
  windowMuban!: Skeleton;
  dengBao!: Skeleton;
  boom!: Node;
  boom2!: Node;
  mouseFly!: Node;
  peng2!: Node;
  snowNode!: Node;
  greenPeng!: Node;
  zhandankeng!: Node;
  gunlunNode!: Node;

  // ------------------------------------------------------------ over the room
  uiNode!: Node;
  winNode!: Node;
  loseNode!: Node;
  completeLabel!: Label;
  levelHomeBtn!: Node;
  levelHomeMove!: Node;
  jumpBtn!: Node;
  hand!: Node;
  tipNode!: Node;
  /** Tick or cross over a thing that was just treated. */
  verdict!: Sprite;

  currClickItem = eRepairSpot.Null;
  selectNode: Button | null = null;
  useItemInfo1: RepairItem | null = null;
  useItemInfo2: RepairItem | null = null;
  useItemList: eRepairSpot[] = [];
  completeCount = 0;
  trueCount = 0;
  failCount = 0;
  /** False while an item does its work. */
  isItemClick = true;
  girlClick = false;
  /** The last try went wrong. */
  isAgain = false;
  /** Repairs begin after the introduction. */
  #begun = false;

  override onLoad(): void {
    super.onLoad();
    this.stage = new Stage(this, this.hand.get(HintHand), [
      [eRole.xs, this.girlSp],
      [eRole.xsInWool, this.girlSp],
    ]);
    // repaired things take no touches, but people still speak
    for (const node of this.itemNodeList)
      node.on('touch-start', () => node.get(Button).interactable || this.stage.goOn(), this);
    void UIManager.Instance.showUI(PanelDef.T_TaskTip, false);
    for (const figure of [this.girlSp, this.mouseSp]) figure.setSlot('guang', 0);
    this.stage.music('破屋bgm');
    this.stage.sound('西北风', true);
  }
  override onDestroy(): void {
    for (const name of LOOPING_SOUNDS) AudioManager.Instance.stopSoundByName(name);
  }

  override start(): void {
    GameStorage.Instance.setGameStep(GameStep.House);
    GameEvent.sendEvent('enter_powu');
    this.itemNodeList[eRepairSpot.girl].setPosition(1750, -22);
    this.stage.run(async () => {
      await this.stage.untilVisible();
      this.stage.run(() => this.#girlComes());
      await this.#intro();
    });
  }
  async #girlComes(): Promise<void> {
    const girl = this.itemNodeList[eRepairSpot.girl];
    this.stage.loop(this.girlSp, 'walk');
    await this.stage.move(girl, { x: 0 }, 1, 'sineOut');
    this.stage.loop(this.girlSp, 'idle4');
  }
  async #intro(): Promise<void> {
    const s = this.stage;
    const [hers, his, promise] = this.isAgain ? SECOND_TRY : FIRST_TRY;
    await s.talk(hers, eRole.xs);
    s.sound('灯泡破裂');
    this.girlReacts('gasp');
    await s.play(this.dengBao, 'go');
    s.loop(this.dengBao, 'dark');
    await s.talk(his, eRole.me);
    await s.talk(promise, eRole.me);
    EventCenter.postEvent(EventController.GAME_HUD_TASKBAR_SHOW_INFORM, { title: '任务1', des: '修理破屋' });
    this.tipNode.active = true;
    this.#begun = true;
    this.#showMarks();
  }

  // ------------------------------------------------------------ choosing

  @clickSound()
  itemClick(_event: unknown, name: ThingTap): void {
    if (!this.#begun) return this.stage.goOn();
    if (!this.isItemClick) return;
    const spot = CHOICES.findIndex(({ tap }) => tap === name) as eRepairSpot;
    if (this.currClickItem === eRepairSpot.Null) this.#choose(spot);
    else if (this.currClickItem === spot) {
      this.#closeBox();
      this.#hintLater();
    }
  }
  #choose(spot: eRepairSpot): void {
    this.selectNode = this.itemNodeList[spot].tryGet(Button);
    this.currClickItem = spot;
    this.#openBox(repairItemTable[spot * 2], repairItemTable[spot * 2 + 1]);
    this.#highlight(spot, true);
    this.#showMarks();
  }
  #openBox(first: RepairItem, second: RepairItem): void {
    this.useItemInfo1 = first;
    this.useItemInfo2 = second;
    this.#stopHint();
    for (const [i, { icon, name }] of [first, second].entries()) {
      this.setSprite(this.uiNode.childDeep(`icon${i + 1}`), `${this.BundleName}/texture/icon/${icon}`);
      this.setLabel(this.uiNode.childDeep(`label${i + 1}`), name);
    }
    const { box, pointer } = CHOICES[this.currClickItem];
    const frame = this.uiNode.child('kuang');
    const arrow = frame.child('fxjt');
    frame.setPosition(...box);
    arrow.setPosition(pointer.x, pointer.y);
    [arrow.scaleX, arrow.scaleY] = pointer.scale;
    this.uiNode.active = true;
    appear(frame, { from: 0.7, seconds: 0.2 });
    // the box may cover the thing, where a second tap would choose
    void offer(this, [frame.child('click1'), frame.child('click2')]);
  }
  #closeBox(): void {
    this.uiNode.active = false;
    this.#highlight(this.currClickItem, false);
    this.currClickItem = eRepairSpot.Null;
    this.#showMarks();
  }
  #highlight(spot: eRepairSpot, on: boolean): void {
    if (spot === eRepairSpot.girl) this.girlSp.setSlot('guang', on ? 1 : 0);
    else if (spot === eRepairSpot.mouse) this.mouseSp.setSlot('guang', on ? 1 : 0);
    else this.itemNodeList[spot].child('light').active = on;
  }
  /** Marks everything that can be tapped now. */
  #showMarks(): void {
    const free =
      this.#begun && this.isItemClick && this.currClickItem === eRepairSpot.Null && this.completeCount < CHOICES.length;
    for (const [spot, node] of this.itemNodeList.entries())
      node.child('mark').active = free && !this.useItemList.includes(spot);
  }

  // ------------------------------------------------------------ repairing

  #use(item: RepairItem | null): void {
    if (!item || !this.isItemClick || this.currClickItem === eRepairSpot.Null) return;
    const spot = this.currClickItem;
    this.isItemClick = false;
    this.completeCount++;
    this.#showProgress();
    this.useItemList.push(spot);
    this.#closeBox();
    this.selectNode!.interactable = false;
    if (spot === eRepairSpot.mouse) this.itemNodeList[spot].scale = 1;
    this.stage.run(() => this.#apply(item.id, spot));
  }
  #showProgress(): void {
    this.completeLabel.text = `修复破旧的房屋:${this.completeCount}/${CHOICES.length}`;
  }
  async #apply(item: eRepairItem, spot: eRepairSpot): Promise<void> {
    const { right, late, play } = OUTCOMES[item];
    if (!late) this.#count(right);
    await play(this);
    if (late) this.#count(right);
    this.#judge(spot, right);
    if (spot !== eRepairSpot.girl) this.girlReacts(right ? 'cheer' : 'sigh');
    this.gameOver();
  }
  /** Does nothing while the girl is away. `lasting`: until her next reaction. */
  girlReacts(how: 'cheer' | 'sigh' | 'gasp', lasting = false): void {
    const { girlSp: girl, girlClick: isWarm, snowNode: snow } = this;
    if (!girl.node.active) return;
    girl.play(isWarm ? `${how}5` : how, lasting);
    if (!lasting) girl.queue(isWarm ? 'idle5' : snow.active ? 'idle4' : 'idle4_1');
  }
  #count(right: boolean): void {
    if (right) this.trueCount++;
    else this.failCount++;
  }
  #judge(spot: eRepairSpot, right: boolean): void {
    const { verdict } = this;
    this.stage.sound(right ? '修好了' : '搞砸了');
    verdict.picture = right ? 'communal2/texture/tick' : `${this.BundleName}/texture/cross`;
    const { node } = verdict;
    node.set({ position: this.itemNodeList[spot].child('mark').placeUnder(node.parent!), opacity: 255 });
    appear(node, { to: 1.3, seconds: 0.25 })
      .delay(0.7)
      .to(0.25, { opacity: 0 })
      .call(() => (node.active = false));
  }

  /** After every repair: the game goes on, is won or lost. */
  gameOver(): void {
    this.loseNode.active = false;
    this.isItemClick = true;
    this.#showMarks();
    if (this.completeCount < CHOICES.length) this.#hintLater();
    else if (this.trueCount >= REPAIRS_TO_WIN) this.#win();
    else {
      this.stage.sound('失败');
      this.#popUp(this.loseNode);
      GameEvent.sendEvent('enter_powu_lose');
    }
  }
  #popUp(node: Node): void {
    node.active = true;
    appear(node.child('content'), { from: 0.6 });
  }

  // ------------------------------------------------------------ the hint

  #hintLater(): void {
    this.every(HINT_AFTER, this.#hint);
  }
  #stopHint(): void {
    this.endTimer(this.#hint);
    this.hand.active = false;
  }
  #hint = (): void => {
    if (!this.useItemList.length) return;
    this.endTimer(this.#hint);
    const spot = this.itemNodeList.findIndex((_, i) => !this.useItemList.includes(i));
    if (spot >= 0) this.stage.point(this.itemNodeList[spot].child('mark'));
  };

  // ------------------------------------------------------------ the end

  #win(): void {
    GameStorage.Instance.setGameStep(GameStep.Lobby);
    this.#stopHint();
    this.stage.hide(this.uiNode, this.jumpBtn, this.tipNode);
    AudioManager.Instance.stopBgm();
    for (const name of LOOPING_SOUNDS) this.stage.stopSound(name);
    for (const node of this.itemNodeList) node.get(Button).interactable = false;
    this.#showAllRepaired();
    this.stage.run(() => this.#happyEnd());
  }
  /** Shows the room fully repaired. */
  #showAllRepaired(): void {
    const s = this.stage;
    const { window, girl, bed, wc, water, mouse } = eRepairSpot;
    const part = (spot: eRepairSpot, name: string) => this.itemNodeList[spot].child(name);
    s.hide(this.snowNode, this.boySp, this.boom, this.boom2, this.mouseFly, this.peng2);
    s.hide(...Object.values(this.useItemNode));
    s.hide(part(bed, 'bed'), part(bed, 'bed_hei'), part(bed, 'jiaoyin'));
    s.show(part(bed, 'bed2'));
    s.hide(part(window, 'chuanghu'));
    s.loop(this.windowMuban, 'idle');
    s.hide(part(girl, 'ice'), part(girl, 'note'));
    s.loop(this.girlSp, 'idle5');
    s.hide(this.zhandankeng, this.greenPeng, this.itemNodeList[water]);
    s.show(part(wc, 'bg'));
    s.hide(this.mouseSp, this.itemNodeList[mouse]);
    s.show(this.gunlunNode);
    s.loop(this.dengBao, 'idle');
  }
  async #happyEnd(): Promise<void> {
    const s = this.stage;
    await s.talk('哇，风停了，灯亮了，连老鼠都有工作了！', eRole.xsInWool);
    await s.talk('这才哪到哪！总有一天，我让你住上<color=#e8453c>海景大别墅</color>！', eRole.me);
    await s.talk('好呀！那大老板，明天先去洗车行上班吧。', eRole.xsInWool);
    s.sound('胜利');
    this.#popUp(this.winNode);
    GameEvent.sendEvent('enter_powu_win');
  }

  @clickSound()
  override click(_event: unknown, name: 'click1' | 'click2' | 'jump' | 'reset' | 'winClose' | 'levelHome'): void {
    if (name === 'click1') this.#use(this.useItemInfo1);
    else if (name === 'click2') this.#use(this.useItemInfo2);
    else if (name === 'jump') this.#skip();
    else if (name === 'reset') this.#restart();
    else if (name === 'winClose') this.stage.run(() => this.#offerWork());
    else if (name === 'levelHome') this.#toLobby();
  }
  #skip(): void {
    askForVideo('powu_jump', () => {
      if (!this.isValid || !this.jumpBtn.active) return false;
      this.stage.cut();
      if (this.currClickItem !== eRepairSpot.Null) this.#closeBox();
      this.completeCount = this.trueCount = CHOICES.length;
      this.#showProgress();
      this.gameOver();
    });
  }
  #restart(): void {
    this.close();
    void UIManager.Instance.showUI(HERE, false, (scene) => {
      scene.isAgain = true;
    });
  }
  async #offerWork(): Promise<void> {
    const { levelHomeBtn: button, levelHomeMove: flying, stage: s } = this;
    s.hide(this.winNode);
    s.show(flying);
    await s.move(flying, { x: button.x, y: button.y }, 1, 'backOut');
    s.show(button);
    s.hide(flying);
  }
  #toLobby(): void {
    if (this.openType) return this.stage.end();
    GameEvent.sendEvent('enter_powu_levelHome');
    this.close();
    Global.Instance?.gotoGameLobby(true);
  }
}
