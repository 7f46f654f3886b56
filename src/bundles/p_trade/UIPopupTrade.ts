import { type Label, type Node, type Prefab, ScrollView } from '#engine';
import { AudioManager } from '#game/common/AudioManager';
import { clickSound } from '#game/common/Decorator';
import { askForVideo } from '#game/common/videos';
import { DataCtrl } from '#game/data/DataCtrl';
import { GlobalData } from '#game/data/GlobalData';
import { IncomeSecondManager } from '#game/data/IncomeSecondManager';
import { PlayerDataMgr } from '#game/data/PlayerDataMgr';
import { PlayerFormula } from '#game/data/PlayerFormula';
import { PropertyDataMgr } from '#game/data/PropertyDataMgr';
import { eTaskLoopType, TaskLoopManager } from '#game/data/TaskLoopManager';
import { EventCenter } from '#game/events/EventCenter';
import { EventController } from '#game/events/EventController';
import { ButtonFace } from '#game/kit/ButtonFace';
import { confetti, setOff } from '#game/kit/celebration';
import { BaseUIPopup } from '#game/panels/BaseUIPopup';
import { UIHelp } from '#game/panels/UIHelp';
import { GameEvent } from '#game/platform/GameEvent';
import { EaseType, OpenType } from '#game/TypeManager';
import { ConfigMgr } from '#game/tables/ConfigMgr';
import { unitConversion } from '#game/tables/units';
import { coinsInto } from '#game/widgets/coinsInto';
import { eTradePart, TradeItem } from './TradeItem.ts';

const DOUBLE_TIME = 300;

/** A tab's list and the sums under it. */
export interface TradePage {
  tab: Node;
  scroll: Node;
  summary: Node;
  /** Texts of the summary, from top to bottom. */
  labels: Label[];
}

/** Turns cash into things that earn by themselves: industries, equipment, and whole companies. */
export class UIPopupTrade extends BaseUIPopup {
  override openType = OpenType.FromBottom;
  override easeType = EaseType.EasebackOut;

  tradeItemPref!: Prefab;
  /** By `eTradePart`. */
  pages: TradePage[] = [];
  purse!: Node;
  incomeBtn!: Node;
  doubleBtn!: Node;
  doubleDes!: Node;
  doubleCd!: Node;
  doubleCdLabel!: Label;

  part = eTradePart.dishang;
  diShangItemList: TradeItem[] = [];
  sheBeiItemList: TradeItem[] = [];

  override onLoad(): void {
    super.onLoad();
    EventCenter.regisEvent(EventController.GAME_DATA_CLICK_ONCE_EARNINGS, this.refreshDiShang, this);
    EventCenter.regisEvent(EventController.GAME_DATA_CLICK_ONCE_EARNINGS, this.refreshSheBei, this);
    EventCenter.regisEvent(EventController.GAME_DATA_CLICK_ONCE_EARNINGS, this.refreshDiXia, this);
    EventCenter.regisEvent(EventController.GAME_MAIN_GEM_UPDATE, this.syncPayable, this);
    this.clickDiShang();
  }
  override onShow(): void {
    super.onShow();
    this.syncPayable();
  }
  override onDestroy(): void {
    EventCenter.removeEventWithStarget(this);
  }

  // ------------------------------------------------------------ tabs

  clickDiShang(): void {
    this.syncScrollViewState('1');
    GameEvent.sendEvent('click_dishangCount');
    this.#fill(ConfigMgr.Instance.IndustryList, (item, row) => {
      item.dealt = () => this.refreshDiShang();
      item.syncDiShangData(row);
      this.diShangItemList.push(item);
    });
    this.refreshDiShang();
  }
  clickSheBei(): void {
    this.syncScrollViewState('2');
    GameEvent.sendEvent('click_shebeiCount');
    this.#fill(ConfigMgr.Instance.InvestList, (item, row) => {
      item.dealt = () => this.refreshSheBei();
      item.syncSheBeiData(row);
      this.sheBeiItemList.push(item);
    });
    this.refreshSheBei();
  }
  clickDiXia(): void {
    this.syncScrollViewState('3');
    GameEvent.sendEvent('click_dixiaCount');
    this.#fill(ConfigMgr.Instance.TakeoverList, (item, row) => {
      item.dealt = () => this.#celebrate();
      item.syncDiXiaData(row);
    });
    this.refreshDiXia();
  }
  syncScrollViewState(tab: string): void {
    this.part = Number(tab) - 1;
    this.pages.forEach(({ scroll, summary }, part) => {
      scroll.active = summary.active = part === this.part;
    });
    this.doubleBtn.active = this.part === eTradePart.dixia;
    this.incomeBtn.active = !this.doubleBtn.active;
  }
  get #content(): Node {
    return this.pages[this.part].scroll.get(ScrollView)!.content;
  }
  #fill<T extends { id: number }>(rows: Map<number, T>, show: (item: TradeItem, row: T) => void): void {
    if (this.#content.children.length) return this.syncPayable();
    for (const row of rows.values()) {
      const made = this.tradeItemPref();
      const item = made.get(TradeItem)!;
      made.name = `item${row.id}`;
      item.purse = this.purse;
      this.#content.addChild(made);
      show(item, row);
    }
  }
  syncPayable(): void {
    if (!this.node.active) return;
    for (const row of this.#content.children) row.get(TradeItem)!.syncPayable();
  }

  // ------------------------------------------------------------ every second

  refreshDiShang(): void {
    this.#sumUp(eTradePart.dishang, this.diShangItemList);
  }
  refreshSheBei(): void {
    this.#sumUp(eTradePart.shebei, this.sheBeiItemList);
  }
  #sumUp(part: eTradePart, items: TradeItem[]): void {
    let [paid, income] = [0, 0];
    for (const item of items) {
      income += item.refreshDiShangPerSecond();
      paid += item.getDiShangCountValue();
    }
    this.#write(part, unitConversion(paid), unitConversion(paid + income), unitConversion(income));
    if (part === this.part) this.#promise(income);
  }
  refreshDiXia(): void {
    const { AcquisitionIncome, AllSecondCount } = IncomeSecondManager.Instance;
    const total = AllSecondCount * PlayerFormula.mulitipleEarnings();
    this.#write(eTradePart.dixia, `${unitConversion(AcquisitionIncome)}元/秒`, `${unitConversion(total)}元/秒`);
    this.syncDoubleCd();
  }
  /** Green only when there is something to take. */
  #promise(income: number): void {
    this.incomeBtn.get(ButtonFace)!.setTone(income > 0 ? 'green' : 'grey');
  }
  #write(part: eTradePart, ...texts: string[]): void {
    texts.forEach((text, i) => {
      this.pages[part].labels[i].text = text;
    });
  }
  syncDoubleCd(): void {
    const left = PlayerDataMgr.Instance.getAcIncomeCdState();
    this.doubleCd.active = left > 0;
    this.doubleDes.active = left <= 0;
    if (left > 0) this.doubleCdLabel.text = DataCtrl.formatMinutesAndSeconds(left);
  }

  /** A whole company has become the player's. */
  #celebrate(): void {
    setOff(this.node, confetti('paper', { y: -160 }));
  }

  // ------------------------------------------------------------ buttons

  @clickSound()
  override click(_event: unknown, name: string): void {
    if (name === 'getIncome') this.#collect();
    else if (name === 'double') this.#double();
    else if (name === 'close') this.hide();
  }
  #collect(): void {
    if (this.part === eTradePart.dixia) return;
    const items = this.part === eTradePart.dishang ? this.diShangItemList : this.sheBeiItemList;
    let [paid, income] = [0, 0];
    for (const item of items) {
      income += item.refreshDiShangPerSecond();
      paid += item.getDiShangCountValue();
    }
    PlayerDataMgr.Instance.setGemCount(income);
    for (const item of items) item.getDiShangIncome();
    this.#write(this.part, unitConversion(paid), unitConversion(paid), '0');
    this.#promise(0);
    if (income <= 0) return UIHelp.showTip('暂时没有可领取收益');
    void AudioManager.Instance.playCommunalSound('升级音效');
    TaskLoopManager.Instance.syncLTaskState(eTaskLoopType.Type10);
    coinsInto(this.purse, this.incomeBtn);
  }
  #double(): void {
    const level = PropertyDataMgr.Instance.getAcquisitionListLevelById;
    const owns = [...ConfigMgr.Instance.TakeoverList.keys()].some((id) => level(id) > 0);
    if (!owns) return UIHelp.showTip('还没有公司，先收购一家吧');
    askForVideo('video_dixiaDouble', () => {
      GlobalData.AcIncomeMultiple = 2;
      PlayerDataMgr.Instance.setAcIncomeCdState(DOUBLE_TIME);
      if (this.isValid) this.syncDoubleCd();
    });
  }
}
