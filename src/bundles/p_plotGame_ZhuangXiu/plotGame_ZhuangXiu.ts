import { type Node, perRun, type Skeleton, type TouchEvent } from '#engine';
import { DataCtrl } from '#game/actions/DataCtrl';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlotDataMgr } from '#game/data/PlotDataMgr';
import { PropertyDataMgr } from '#game/data/PropertyDataMgr';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { ButtonFace } from '#game/kit/ButtonFace';
import { offer } from '#game/kit/offer';
import { sparkle } from '#game/kit/sparkle';
import { appear } from '#game/motion/appear';
import { PanelDef } from '#game/PanelDef';
import { BaseUIFreeView } from '#game/panels/BaseUIFreeView';
import { UIHelp } from '#game/panels/UIHelp';
import { UIManager } from '#game/panels/UIManager';
import { eRole } from '#game/plot/eRole';
import { HintHand } from '#game/plot/HintHand';
import { HOME, partMiddle, ROOM_PARTS } from '#game/plot/homeRoom';
import { PlotManager } from '#game/plot/PlotManager';
import { Stage } from '#game/plot/Stage';
import { clickSound } from '#game/sound/clickSound';
import { eEventNum, eImportantEventId } from '#game/tables/PlotTask';
import { eRenovationPart, PRICES } from './renovation.ts';

const { wall, ground } = eRenovationPart;
/** The first talk plays once, not again when the player returns. */
const welcome = perRun(() => ({ isOver: false }));

/** The old house is theirs now: eight parts to renovate, one after the other, as the money comes in. */
export class plotGame_ZhuangXiu extends BaseUIFreeView {
  /** By `eRenovationPart`, like the next two. */
  old: Node[] = [];
  new: Node[] = [];
  valueBtn: Node[] = [];
  constValue = PRICES;
  levelHomeBtn!: Node;
  uiNode!: Node;
  hand!: Node;
  kongtiao!: Node;
  girl!: Skeleton;
  weixiuEffect!: Node;
  /** Confetti for the finished house. */
  paper!: Node;

  declare stage: Stage;
  /** A renovation or the last talk is on. */
  touchClick = false;
  /** The last part was done during this visit. */
  isOver = false;
  /** Something was done already when the scene opened. */
  isBuild = false;

  override onLoad(): void {
    super.onLoad();
    this.stage = new Stage(this, this.hand.get(HintHand), [[eRole.xs, this.girl]]);
    this.stage.music('房间修好后bgm', HOME);
    this.node.on('touch-start', ({ target }: TouchEvent) => target === this.node && this.stage.goOn(), this);
  }
  override start(): void {
    for (const part of this.#done) this.#showNew(part);
    this.isBuild = this.#done.length > 0;
    this.kongtiao.active = this.#done.includes(wall);
    this.every(0.5, this.#showAffordable);
    // the game was closed while the last part was being repaired
    if (this.#allDone && PlotDataMgr.Instance.CurrEvent === eEventNum.Task2_4) this.#complete();
    else if (this.isBuild || welcome.get().isOver) this.#showPrices();
    else this.stage.run(() => this.#firstVisit());
  }

  syncTalk(text: string, role: eRole, done: () => void): void {
    void UIManager.Instance.showUI(PanelDef.P_PlotInteract, false, (panel) => panel.setString(text, role, done, true));
  }
  async #firstVisit(): Promise<void> {
    const s = this.stage;
    PlotManager.Instance.showCurrTaskInfo();
    await s.talk('房本到手！从今天起，这破房子归咱们了！', eRole.me);
    await s.talk('你上次修的全散架了！墙在掉皮，就数老鼠洞最气派……', eRole.xs);
    await s.talk('你负责挑，我负责洗车赚钱，一样一样全换成新的！', eRole.me);
    welcome.get().isOver = true;
    this.#showPrices();
    // who taps on through the talk would buy something, or leave
    void offer(this, [...this.valueBtn, this.levelHomeBtn]);
  }

  // ------------------------------------------------------------ buying

  get #done(): eRenovationPart[] {
    return ROOM_PARTS.map((_, part) => part).filter((part) => PropertyDataMgr.Instance.getHouseRenovation(part) >= 0);
  }
  get #allDone(): boolean {
    return this.#done.length === ROOM_PARTS.length;
  }
  #showPrices(): void {
    this.uiNode.active = true;
    this.#showAffordable();
    for (const [i, button] of this.valueBtn.entries())
      if (button.active) appear(button, { seconds: 0.25, delay: i * 0.05 });
  }
  #showAffordable = (): void => {
    const cash = PlayerDataMgr.Instance.getGemCount();
    for (const [part, button] of this.valueBtn.entries())
      button.get(ButtonFace).setTone(cash > this.constValue[part] ? 'yellow' : 'grey');
  };

  /** During a renovation the player can neither buy nor leave; a tip says why. */
  #mustWait(): boolean {
    if (this.weixiuEffect.active) UIHelp.showTip('正在装修，马上就好');
    return this.touchClick;
  }
  @clickSound()
  clickItem({ target }: { target: Node }): void {
    if (this.#mustWait()) return;
    const part: eRenovationPart = this.valueBtn.indexOf(target);
    DataCtrl.useGemGetClaim(this.constValue[part], (paid) => {
      if (paid) this.stage.run(() => this.#renovate(part));
    });
  }
  async #renovate(part: eRenovationPart): Promise<void> {
    const { stage: s, weixiuEffect: effect } = this;
    const spot = effect.parent!;
    this.touchClick = true;
    PropertyDataMgr.Instance.setHouseRenovation(part);
    this.#showAffordable();
    s.sound('zhuangxiu');
    s.hide(this.valueBtn[part]);
    spot.position = partMiddle[ROOM_PARTS[part]];
    spot.scale = part === wall || part === ground ? 1.7 : 1.1;
    await s.play(effect, 'go');
    s.hide(effect);
    this.#showNew(part);
    sparkle(spot);
    this.girl.play('idle7', false);
    this.girl.queue('idle');
    if (part !== wall && part !== ground) appear(this.new[part], { from: 0.8, seconds: 0.35 });
    this.touchClick = false;
    if (this.#allDone) this.#complete();
  }
  #showNew(part: eRenovationPart): void {
    this.stage.hide(this.valueBtn[part], this.old[part]);
    this.stage.show(this.new[part]);
  }

  // ------------------------------------------------------------ done

  #complete(): void {
    this.touchClick = true;
    this.stage.show(this.kongtiao, this.paper);
    this.stage.sound('完工');
    PlotManager.Instance.completeActivity(eImportantEventId.zhuangxiu);
    this.stage.run(() => this.#lastTalk());
  }
  async #lastTalk(): Promise<void> {
    const s = this.stage;
    await s.talk('天哪，这还是原来那间屋子吗？', eRole.xs);
    await s.talk('连老鼠都有自己的大门了，还带门铃呢。', eRole.me);
    await s.talk('一共一千九百四十万！房子热了，钱包凉了……', eRole.me);
    s.loop(this.girl, 'idle7');
    await s.talk('钱包凉没关系，家里有暖气呀！', eRole.xs);
    await s.talk('咦？楼下有辆车，喇叭声是“嘎嘎嘎”？我去看看！', eRole.me);
    this.isOver = true;
    this.touchClick = false;
    this.levelHomeBtn.get(ButtonFace).text = '下楼看看';
    await offer(this, [this.levelHomeBtn]); // who taps on through the talk would miss the new house
    const { x, y } = this.levelHomeBtn;
    s.point({ x: x + 96, y: y - 24 }); // the words stay in sight
  }

  @clickSound()
  override click(_event: unknown, name: 'levelHome'): void {
    if (name !== 'levelHome' || this.#mustWait()) return;
    if (!this.isOver) return this.stage.end();
    EventCenter.postEvent(EventController.GAME_BACK_TO_LOBBY_STATE);
    void UIManager.Instance.showUI(PanelDef.V_plotGame_chezheng, false, () => this.close());
  }
}
